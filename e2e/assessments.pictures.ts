import type { Page } from '@playwright/test';
import { button, people, signIn, test } from './harness';
import { onBothPhones } from './photographAll';

/** Taps the button of the page in front. */
const press = (page: Page, name: string | RegExp) => button(page, name).last().click();
const choose = (page: Page, name: string) => page.getByRole('radio', { name, exact: true }).click();
const toList = (page: Page) => press(page, /Health\s+Assessments/);

onBothPhones((photographOf) => {
  test.setTimeout(180_000);

  const camera = (page: Page) => (name: string) => photographOf(page, `assessments-${name}`);

  /** The basic questions, each photographed, up to what somebody knows of their diabetes. */
  async function tellBasics(page: Page, photograph: (name: string) => Promise<unknown>) {
    await photograph('city');
    await choose(page, 'Chennai');
    await page.getByRole('textbox', { name: 'First Name' }).fill('Annapoorneshwari Venkatanarasimha');
    await photograph('name');
    await press(page, 'Next');
    await photograph('birth');
    await press(page, 'Next');
    await photograph('gender');
    await choose(page, 'Trans');
    await photograph('at-birth');
    await choose(page, 'Female');
    for (const measure of ['weight', 'height', 'waist']) {
      await photograph(measure);
      await press(page, 'Next');
    }
    await photograph('exercise');
    await choose(page, 'No exercise');
    await photograph('parents');
    await choose(page, 'One of them');
    await photograph('known');
  }

  test('risk', async ({ page, server }) => {
    const photograph = camera(page);
    await signIn(page, server, people.asha);
    await toList(page);
    await photograph('list');
    await press(page, 'Take the Assessment: Diabetes Risk Assessment');
    await tellBasics(page, photograph);
    await server.fault({ path: '/microservice_v3/assessment/v4', hang: true });
    await choose(page, 'Yes, type 2');
    await photograph('thanks');
    await page.reload();
    await toList(page);
    // The answers given before are there.
    await press(page, /: Diabetes/);
    await choose(page, 'HbA1c');
    await page.getByRole('textbox', { name: 'Value' }).fill('11');
    await photograph('glucose');
    await press(page, 'Next');
    await photograph('since');
    await choose(page, '1 to 5 years');
    await photograph('conditions');
    await choose(page, 'None');
    await photograph('medicine');
    await press(page, 'Search Medicines');
    await page.getByRole('textbox', { name: 'Search Medicines' }).fill('met');
    await page.getByRole('checkbox', { name: /Metformin/ }).click();
    await photograph('medicine-search');
    await press(page, 'Next');
    await photograph('target');
    await press(page, 'Abort test');
    await photograph('abort');
  });

  test('score', async ({ page, server }) => {
    const photograph = camera(page);
    await signIn(page, server, people.asha);
    await toList(page);
    await press(page, 'Take the Assessment: Diabetes Risk Assessment');
    await tellBasics(page, async () => undefined);
    await choose(page, 'No');
    await photograph('score');
    await page.getByRole('button', { name: 'Talk to us' }).scrollIntoViewIfNeeded();
    await photograph('score-below');
    await press(page, 'About the risk score');
    await photograph('score-explained');
  });

  test('every other result', async ({ page, server }) => {
    test.setTimeout(400_000);
    const photograph = camera(page);
    await signIn(page, server, people.asha);
    await toList(page);
    const results = [
      ['prediabetes', 'I have prediabetes', 'HbA1c', '5.4'],
      ['prediabetes-above', 'I have prediabetes', 'HbA1c', '7'],
      ['doctor-first', 'Yes, type 2', 'HbA1c', '13'],
      ['target-without-medicine', 'Yes, type 2', 'HbA1c', '8.2'],
      ['target-reached', 'Yes, type 2', 'HbA1c', '6.2'],
      ['target-untested', 'Yes, type 2', 'I had none in the last three months', ''],
    ] as const;
    for (const [name, declared, tested, value] of results) {
      await press(page, /^(Take the Assessment|Retake): Diabetes/);
      await tellBasics(page, async () => undefined);
      await choose(page, declared);
      await choose(page, tested);
      if (value) await page.getByRole('textbox', { name: 'Value' }).fill(value);
      await press(page, 'Next');
      if (declared.startsWith('Yes')) {
        await choose(page, 'Less than a year');
        await choose(page, 'None');
        await press(page, "No, I don't use any medications");
      }
      await page.getByRole('button', { name: 'Back to Health Assessment' }).waitFor();
      await photograph(name);
      await press(page, 'Back to Health Assessment');
    }
    await press(page, 'Retake: Stress & Wellness Scale');
    for (let place = 1; place <= 14; place++) {
      await page.getByRole('progressbar', { name: `Question ${place} of 14` }).waitFor();
      await page.getByRole('radio').last().click();
    }
    await page.getByText('Overall stress level').waitFor();
    await photograph('stress-highest');
  });

  test('list, failed and empty', async ({ page, server }) => {
    const photograph = camera(page);
    await signIn(page, server, people.asha);
    await server.fault({ path: '/microservice_v3/userAssessment', status: 500 });
    await toList(page);
    await page.getByRole('button', { name: 'Try again' }).waitFor();
    await photograph('list-failed');
    await page.route('**/userAssessment/**', (route) => route.fulfill({ json: { assessmentList: [] } }));
    await press(page, 'Try again');
    await page.getByText('There are no assessments for you yet.').waitFor();
    await photograph('list-empty');
  });

  test('stress and nutrition', async ({ page, server }) => {
    const photograph = camera(page);
    await signIn(page, server, '9000000206');
    await toList(page);
    await photograph('list-completed');
    await press(page, 'Continue: Stress & Wellness Scale');
    await photograph('stress');
    await press(page, 'Abort test');
    await press(page, 'Yes');
    await press(page, 'See Result: Stress & Wellness Scale');
    await photograph('stress-result');
    await press(page, 'Back to Health Assessment');
    await press(page, 'See Result: Nutrition');
    await photograph('nutrition-result');
    await press(page, 'Back to Health Assessment');
    await press(page, 'Retake: Nutrition');
    for (let place = 0; place < 13; place++) await page.getByRole('radio').first().click();
    await photograph('nutrition-numbers');
  });
});
