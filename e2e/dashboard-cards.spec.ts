import type { Page } from '@playwright/test';
import { button, expect, openAt, people, signIn, test } from './harness';

/** Where each heading of the page stands. */
const headings = (page: Page) =>
  page
    .getByRole('heading')
    .filter({ visible: true })
    .evaluateAll((list) =>
      list.map((heading) => [heading.textContent, Math.round(heading.getBoundingClientRect().top)]),
    );

test('the plan opens at what is due, and follows the day', async ({ page, server }) => {
  await openAt(page, 13);
  await signIn(page, server, people.asha);
  await page.getByText("Today's Summary").scrollIntoViewIfNeeded();
  await expect(page.getByText('01:00 PM')).toBeInViewport({ ratio: 1 });
  await page.clock.fastForward('03:00:00');
  await expect(page.getByText('04:30 PM')).toBeInViewport({ ratio: 1 });
});

test('nothing moves and nothing is called missing while offers and figures are on their way', async ({
  page,
  server,
}) => {
  /** Answers wait until they are let go. */
  const hold = async (path: string) => {
    let letGo = () => {};
    const gone = new Promise<void>((resolve) => (letGo = resolve));
    await page.route(path, async (route) => {
      await gone;
      await route.continue();
    });
    return letGo;
  };
  const bringOffers = await hold('**/microservice_v3/dashboard/**');
  await signIn(page, server, people.asha);
  await expect(page.getByText('View your health summary')).toBeVisible();
  // So long it takes to make out what to tap.
  await page.waitForTimeout(2000);
  // Chromium holds what is in view by itself; phones and other browsers don't.
  await page.addStyleTag({ content: '* { overflow-anchor: none }' });
  const places = () =>
    Promise.all(
      ['View Progress', 'Update Health Summary', 'Add Food Item'].map((name) => button(page, name).boundingBox()),
    );
  const aimedAt = await places();
  bringOffers();
  await expect(page.getByText('Your plan ends in 12 days.')).toBeVisible();
  expect(await places()).toEqual(aimedAt);
  const kept = () => page.evaluate(() => localStorage.getItem('root') ?? '');
  await expect.poll(kept).toContain('Your plan ends in 12 days.');

  const bringFigures = await hold('**/data_capture_v2/**');
  await page.addInitScript(() => {
    const look = () => {
      if (document.body?.innerText.includes("couldn't be loaded")) document.documentElement.dataset.missing = 'said';
      requestAnimationFrame(look);
    };
    look();
  });
  await page.reload();
  await expect(button(page, 'Update Health Summary')).toBeVisible();
  await page.evaluate(() => document.fonts.ready);
  const before = await headings(page);
  bringFigures();
  await expect(page.getByText('View your health summary')).toBeVisible();
  expect(await headings(page)).toEqual(expect.arrayContaining(before));
  await expect(page.locator('html')).not.toHaveAttribute('data-missing');
});

test('a card whose figures fail says so in its place, and gets them at the next try', async ({ page, server }) => {
  const fail = () => page.route('**/data_capture_v2/**', (route) => route.fulfill({ status: 500 }));
  await fail();
  await signIn(page, server, people.asha);
  const failed = page.getByText("These figures couldn't be loaded.");
  await expect(failed).toHaveCount(3);
  await expect(page.getByText('of the target')).toHaveCount(0);
  await page.unrouteAll();
  await button(page, 'Try again').first().click();
  await expect(page.getByText('View your health summary')).toBeVisible();
  await expect(failed).toHaveCount(0);

  // Calories that may be those of before say so.
  await fail();
  for (const name of [/^Chat/, 'Dashboard']) await page.getByRole('tab', { name }).click();
  await expect(page.getByText("The newest figure couldn't be loaded.")).toBeVisible();
});
