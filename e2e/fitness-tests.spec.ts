import type { Page } from '@playwright/test';
import type { HealthCampRequest } from '@/services/records';
import { expect, openAt, people, signIn, test } from './harness';

const EXCHANGE = '/microservice_v3/healthCamp_v2';

const button = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).first();
const press = (page: Page, name: string) => button(page, name).click();

async function toHub(page: Page) {
  await page
    .getByRole('button', { name: /Health\s+Assessments/ })
    .first()
    .click();
  await expect(page.getByRole('heading', { name: 'Endurance' })).toBeVisible();
}

/** The values that a test hands in, once something is pressed. */
async function handedIn(page: Page, act: () => Promise<unknown>) {
  const [request] = await Promise.all([
    page.waitForRequest((one) => one.url().includes(EXCHANGE) && one.method() === 'POST'),
    act(),
  ]);
  return (request.postDataJSON() as HealthCampRequest).questions?.map(({ userAnswer }) => userAnswer);
}

test('a kilometre: the time is right behind a long absence, and a refused hand-in loses nothing', async ({
  page,
  server,
}) => {
  await openAt(page, 10);
  await signIn(page, server, people.asha);
  await toHub(page);
  await press(page, 'Take the Assessment: Endurance');
  await expect(page.getByRole('progressbar', { name: 'Step 1 of 4' })).toBeVisible();
  for (let step = 1; step < 4; step++) await press(page, 'Next');
  await press(page, 'Start Assessment');
  await press(page, 'Next');
  const clock = page.getByRole('timer');
  const place = await clock.boundingBox();
  await press(page, 'Start');
  await expect(button(page, 'End')).toBeVisible();
  expect(await clock.boundingBox()).toEqual(place);
  // The phone sleeps in a pocket: none of its timers run.
  await page.clock.fastForward('11:40');
  await expect(page.getByRole('timer')).toContainText(/^11:4\d/);
  await press(page, 'Abort test');
  await press(page, 'No');
  // Somebody writes and the phone lets the app go: the run still counts.
  await page.reload();
  await toHub(page);
  await press(page, 'Continue: Endurance');
  await expect(page.getByRole('timer')).toContainText(/^11:4\d/);
  await press(page, 'End');
  await expect(page.getByRole('heading', { name: 'Well done, Asha! How long did you take for 1 km?' })).toBeVisible();
  await page.getByRole('textbox', { name: 'Seconds' }).click();
  // A touch chooses what stands there, a moment later.
  await expect.poll(() => page.evaluate(() => String(getSelection()))).not.toBe('');
  await page.keyboard.type('40');
  await expect(page.getByRole('textbox', { name: 'Minutes' })).toHaveValue('11');

  await server.fault({ path: EXCHANGE, status: 503 });
  expect(await handedIn(page, () => press(page, 'Submit'))).toEqual(['11.40']);
  await expect(page.getByText('The server is having a bad moment.')).toBeVisible();
  await expect(button(page, 'Submit')).toHaveAttribute('aria-busy', 'false');
  expect(await handedIn(page, () => press(page, 'Submit'))).toEqual(['11.40']);
  await expect(page.getByText('Average', { exact: true })).toBeVisible();
  await page.goBack();
  await press(page, 'View Detailed Report');
  await expect(page.getByRole('heading', { name: 'Fitness report.pdf' })).toBeVisible();
  await page.goBack();
  await press(page, 'Meet your Doctor');
  await expect(page.getByText('Dev Patil').filter({ visible: true }).first()).toBeVisible();
  await page.goBack();
  await press(page, 'Back to Health Assessment');
  await expect(button(page, 'Retake: Endurance')).toBeVisible();
  await expect(button(page, 'See Result: Endurance')).toBeVisible();
});

test('sit-ups: the wheel comes by itself, also when the minute was over while nobody looked', async ({
  page,
  server,
}) => {
  await openAt(page, 10);
  await signIn(page, server, people.asha);
  await toHub(page);
  await press(page, 'Take the Assessment: Core Strength');
  await press(page, 'Skip');
  await press(page, 'Next');
  await press(page, 'Next');
  const clock = page.getByRole('timer').filter({ visible: true });
  const wheel = page.getByRole('slider', { name: 'How many' });
  await press(page, 'Start');
  await page.clock.runFor(58_000);
  await expect(clock).toContainText(/^(00:5[89]|01:00)/);
  await expect(wheel).toBeVisible();
  await press(page, 'Back');
  await expect(clock).toContainText('00:00');
  await press(page, 'Reset');
  await expect(button(page, 'Start')).toBeHidden();
  await page.clock.fastForward('05:00');
  await expect(button(page, 'Submit')).toBeDisabled();
  await wheel.press('ArrowRight');
  await wheel.press('ArrowRight');
  expect(await handedIn(page, () => press(page, 'Submit'))).toEqual(['3']);
  await expect(page.getByText('Low', { exact: true })).toBeVisible();
});

test('flexibility: a look at the film in full screen, an abort halfway, and on from there', async ({
  page,
  server,
}) => {
  await signIn(page, server, people.asha);
  await toHub(page);
  await press(page, 'Take the Assessment: Flexibility');
  await press(page, 'Skip');
  const title = (name: string) => page.getByRole('heading', { name, exact: true }).filter({ visible: true });
  await expect(title('Paschimottan Asana')).toBeVisible();
  await press(page, 'Next');
  await press(page, 'Next');
  await page.setViewportSize({ width: 320, height: 568 });
  await expect(page.getByRole('radio', { name: 'To my shins or knees' })).toBeInViewport({ ratio: 1 });
  await page.getByRole('radio', { name: 'To my toes' }).click();
  expect(
    await handedIn(page, async () => {
      await press(page, 'Abort test');
      await press(page, 'Yes');
    }),
  ).toEqual(['2']);
  await press(page, 'Continue: Flexibility');
  await expect(title('Chair Trunk Twist')).toBeVisible();
  await press(page, 'Next');
  await press(page, 'Play the demo video');
  // As an iPhone tells it; a browser that nobody touches refuses a full screen.
  await page.locator('video').dispatchEvent('webkitbeginfullscreen');
  await expect(title('Chair Trunk Twist')).toBeHidden();
  await page.goBack();
  await expect(button(page, 'Play the demo video')).toBeVisible();
  await press(page, 'Next');
  const answers = await handedIn(page, () => page.getByRole('radio', { name: 'Only a little' }).click());
  expect(answers).toEqual(['2', '3']);
  await expect(page.getByText('Average', { exact: true })).toBeVisible();
});

test('body composition: untouched measures are sent as they were; then inches and feet', async ({ page, server }) => {
  await signIn(page, server, people.asha);
  await toHub(page);
  await press(page, 'Take the Assessment: Body Composition');
  await press(page, 'Skip');
  const ruler = (name: string) => page.getByRole('slider', { name });
  await expect(ruler('Waist')).toHaveAttribute('aria-valuetext', '90');
  await press(page, 'Next');
  // What was taken back isn't handed in by leaving.
  await press(page, 'Back');
  await press(page, 'Back');
  await press(page, 'Back');
  await press(page, 'Take the Assessment: Body Composition');
  await press(page, 'Skip');
  await press(page, 'Next');
  await expect(ruler('Height')).toHaveAttribute('aria-valuetext', '162');
  expect(await handedIn(page, () => press(page, 'Submit'))).toEqual(['90', '162']);
  await press(page, 'Back to Health Assessment');
  await press(page, 'Retake: Body Composition');
  await press(page, 'Skip');
  await page.getByRole('radio', { name: 'in', exact: true }).click();
  await expect(page.getByText('35.4 in')).toBeVisible();
  await expect(ruler('Waist')).toHaveAttribute('aria-valuetext', '35.4');
  for (let tenth = 0; tenth < 6; tenth++) await ruler('Waist').press('ArrowRight');
  await expect(page.getByText('36.0 in')).toBeVisible();
  await press(page, 'Next');
  await page.getByRole('radio', { name: 'ft', exact: true }).click();
  await expect(ruler('Height')).toHaveAttribute('aria-valuetext', '5.4');
  await ruler('Height').press('ArrowRight');
  await expect(page.getByText('5 ft 5 in')).toBeVisible();
  expect(await handedIn(page, () => press(page, 'Submit'))).toEqual(['91', '165']);
});
