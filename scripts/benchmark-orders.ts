import type { Browser } from '@playwright/test';
import { people, signIn, type LocalServer } from '../e2e/harness';
import type { PlanOrderHistory } from '../src/services/records';
import { framesOf, fromTapTo, measureApp, slowDown } from './slowPhone';

/**
 * Opens five and 500 orders of plans, in a browser slowed down to a modest phone: how long it takes until
 * the first one is there, and how evenly they scroll.
 */

const opening = fromTapTo('[aria-label="Subscription Management"]', '[aria-label="Download Invoice"]');

async function measure(browser: Browser, server: LocalServer, count: number) {
  const context = await browser.newContext({ baseURL: server.url, viewport: { width: 375, height: 812 } });
  const page = await context.newPage();
  await page.route('**/order-details/all/**', async (route) => {
    const { orderList = [] } = (await (await route.fetch()).json()) as PlanOrderHistory;
    const own = orderList ?? [];
    await route.fulfill({ json: { orderList: Array.from({ length: count }, (_, place) => own[place % own.length]) } });
  });
  await signIn(page, server, people.asha);
  await page.getByRole('tab', { name: 'Profile' }).click();
  await page.getByRole('button', { name: 'Subscription Management' }).waitFor();
  // The first visit loads the page's script.
  await page.evaluate(opening);
  await page.getByRole('button', { name: 'Back' }).filter({ visible: true }).click();
  await page.waitForTimeout(1000);
  await slowDown(page);
  const opened = await page.evaluate<number>(opening);
  await page.waitForTimeout(1500);
  const scrolled = await framesOf(page);
  await context.close();
  return `${count} orders: open after ${Math.round(opened)} ms, ${scrolled}`;
}

void measureApp(async (browser, server) => {
  for (const count of [5, 500]) console.log(await measure(browser, server, count));
});
