import type { Page } from '@playwright/test';
import { button, openAt, people, signIn, test } from './harness';
import { onBothPhones } from './photographAll';

/** Taps the button of the page in front. */
const press = (page: Page, name: string | RegExp) => button(page, name).last().click();

onBothPhones((photographOf) => {
  test.setTimeout(180_000);

  /** Signs in and goes to the list; hands back the camera. */
  async function begin(page: Page, server: Parameters<typeof signIn>[1], mobile: string = people.asha) {
    await openAt(page, 10);
    await signIn(page, server, mobile);
    await press(page, /Health\s+Assessments/);
    return (name: string) => photographOf(page, `fitness-tests-${name}`);
  }

  test('introduction and endurance', async ({ page, server }) => {
    const photograph = await begin(page, server);
    await press(page, 'Take the Assessment: Endurance');
    for (let step = 1; step <= 4; step++) {
      await photograph(`introduction-${step}`);
      await press(page, step < 4 ? 'Next' : 'Start Assessment');
    }
    await photograph('endurance');
    await press(page, 'Next');
    await photograph('endurance-ready');
    await press(page, 'Start');
    await page.clock.fastForward('11:39');
    await photograph('endurance-running');
    await press(page, 'Abort test');
    await photograph('abort');
    await press(page, 'No');
    await page.clock.fastForward('59:00');
    await page.clock.fastForward('40:00');
    await photograph('endurance-hours');
    await press(page, 'End');
    await photograph('endurance-time');
    await server.fault({ path: '/microservice_v3/healthCamp_v2', hang: true });
    await press(page, 'Submit');
    await photograph('waiting');
  });

  test('strength', async ({ page, server }) => {
    const photograph = await begin(page, server);
    await press(page, 'Retake: Upper Body Strength');
    await press(page, 'Skip');
    await photograph('push-ups');
    await press(page, 'Next');
    await photograph('push-ups-film');
    await press(page, 'Play the demo video');
    await photograph('push-ups-playing');
    await press(page, 'Next');
    for (let count = 1; count < 14; count++) await page.getByRole('slider', { name: 'How many' }).press('ArrowRight');
    await photograph('push-ups-count');
    await press(page, 'Submit');
    await photograph('result-average');
    await press(page, 'Back to Health Assessment');
    await photograph('list');
    await press(page, 'Take the Assessment: Lower Body Strength');
    await press(page, 'Skip');
    await photograph('chair');
    await press(page, 'Next');
    await press(page, 'Next');
    await photograph('chair-ready');
    await press(page, 'Start');
    await page.clock.runFor(12_000);
    await photograph('chair-running');
    await press(page, 'Abort test');
    await press(page, 'Yes');
    await press(page, 'Take the Assessment: Core Strength');
    await press(page, 'Skip');
    await photograph('sit-ups');
    await press(page, 'Next');
    await photograph('sit-ups-film');
  });

  test('flexibility', async ({ page, server }) => {
    await page.route('**/healthCamp_v2', async (route) => {
      const reply = await route.fetch();
      const text = (await reply.text()).replace(
        /"question":"How far (did|could)/g,
        '"question":"Please sit down on your mat with your legs stretched out, breathe out slowly and bend forward from your hips as far as it feels good, without any pain and without bending your knees. How far $1',
      );
      await route.fulfill({ response: reply, body: text });
    });
    const photograph = await begin(page, server);
    await press(page, 'Take the Assessment: Flexibility');
    await press(page, 'Skip');
    await photograph('stretch');
    await press(page, 'Next');
    await press(page, 'Next');
    await photograph('stretch-question');
    await page.getByRole('radio').first().click();
    await photograph('twist');
    await press(page, 'Next');
    await photograph('twist-film');
    await press(page, 'Next');
    await photograph('twist-question');
  });

  test('body composition', async ({ page, server }) => {
    const photograph = await begin(page, server);
    await press(page, 'Take the Assessment: Body Composition');
    await press(page, 'Skip');
    await photograph('waist');
    await page.getByRole('radio', { name: 'in', exact: true }).click();
    await photograph('waist-inches');
    await press(page, 'Next');
    await photograph('height');
    await page.getByRole('radio', { name: 'ft', exact: true }).click();
    await photograph('height-feet');
  });

  test('results', async ({ page, server }) => {
    await page.route('**/userAssessment/**', async (route) => {
      const reply = await route.fetch();
      const text = (await reply.text()).replace(
        /"fullTestMessage":"Your middle holds your back/,
        `"fullTestMessage":"${'A very long message goes on and on. '.repeat(20)}`,
      );
      await route.fulfill({ response: reply, body: text });
    });
    const photograph = await begin(page, server, '9000000206');
    for (const [test, name] of [
      ['Endurance', 'good'],
      ['Core Strength', 'low'],
    ] as const) {
      await press(page, `See Result: ${test}`);
      await photograph(`result-${name}`);
      await press(page, 'Back to Health Assessment');
    }
  });
});
