import type { Page } from '@playwright/test';
import { people, signIn } from '../e2e/harness';
import { framesOf, measureApp, slowDown } from './slowPhone';

/**
 * A coach with 2,000 participants, in a browser slowed down to a modest phone: how long a typed letter and
 * "Select All" take until they show, and how evenly the lists scroll.
 */

const MANY = 2000;
const names = ['Asha', 'Kiran', 'Devi', 'Meenakshi', 'Rajalakshmi', 'Om', 'Grace', 'Venkataraman'];

const participants = Array.from({ length: MANY }, (_, place) => {
  const [firstName, lastName] = [names[place % 8] ?? '', `${names[(place >> 3) % 8]} ${place}`];
  const email = `${firstName}.${place}@tavo.example`.toLowerCase();
  return { id: `participant-${place}`, firstName, lastName, email, age: 20 + (place % 60), mobile: `90${place}` };
});
const recipients = participants.map(({ id, firstName, lastName }) => ({
  userId: id,
  userName: `${firstName} ${lastName}`,
  planId: 'yearly',
  subscribedPlan: 'Yearly care plan',
  profilePicture: '',
}));

/** The milliseconds from an input to the frame that shows what came of it. */
async function delayOf(page: Page, act: () => Promise<unknown>): Promise<number> {
  await page.waitForTimeout(500);
  await page.evaluate(() => {
    const seen = window as unknown as { delays: number[] };
    seen.delays = [];
    new PerformanceObserver((list) => list.getEntries().forEach(({ duration }) => seen.delays.push(duration))).observe({
      type: 'event',
      durationThreshold: 16,
    } as PerformanceObserverInit);
  });
  await act();
  await page.waitForTimeout(1000);
  return page.evaluate(() => Math.max(0, ...(window as unknown as { delays: number[] }).delays));
}

void measureApp(async (browser, server) => {
  const context = await browser.newContext({ baseURL: server.url, viewport: { width: 375, height: 812 } });
  const page = await context.newPage();
  const answer = (address: string, body: unknown) =>
    page.route(address, (route) => route.fulfill({ contentType: 'application/json', body: JSON.stringify(body) }));
  await answer('**/coach/dashboard/users**', { content: participants });
  await answer('**/internal/navigator/**', { patients: participants });
  await answer('**/broadcastUsers/**', recipients);
  await signIn(page, server, people.coach);
  const press = (name: string | RegExp) =>
    page
      .getByRole('button', { name, exact: typeof name === 'string' })
      .filter({ visible: true })
      .last()
      .click();
  const tell = (what: string, delay: number) => console.log(`${what}: shows after ${Math.round(delay)} ms`);
  await page.getByText('Welcome, Meera Krishnan').waitFor();
  await slowDown(page);

  await press(/^All Patients/);
  await page.getByRole('button', { name: /^Asha/ }).first().waitFor();
  console.log(`the patients scroll: ${await framesOf(page)}`);
  await press('Back');

  await press(/^Health Navigator/);
  await press('Choose your participant');
  await page.getByRole('textbox').focus();
  tell('a letter in the search for a participant', await delayOf(page, () => page.keyboard.type('a')));
  tell('a second one', await delayOf(page, () => page.keyboard.type('s')));
  console.log(`its rows scroll: ${await framesOf(page)}`);
  await press('Back');
  await press('Back');

  await page.getByRole('tab', { name: /^Chat/ }).click();
  await press('Write to many');
  await press('Add users');
  await press('Create new list');
  await page.getByRole('textbox', { name: 'Search' }).focus();
  tell('a letter in the search for a list', await delayOf(page, () => page.keyboard.type('a')));
  await press('Clear');
  await press('Filter users');
  await page.getByText(`Showing ${MANY} users`).waitFor();
  tell('"Select All"', await delayOf(page, () => press('Select All')));
  await page.getByRole('textbox', { name: 'Search by user name' }).focus();
  tell('a letter in the filter', await delayOf(page, () => page.keyboard.type('k')));
  console.log(`the filter scrolls: ${await framesOf(page)}`);
  await press('Add');
  await page.getByText(`${MANY} Users added`).waitFor();
  console.log(`the new list scrolls: ${await framesOf(page)}`);
});
