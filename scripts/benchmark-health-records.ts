import type { Browser } from '@playwright/test';
import { people, signIn, type LocalServer } from '../e2e/harness';
import { openedBy } from '../e2e/openedBy';
import { fromTapTo, measureApp, slowDown } from './slowPhone';

/**
 * Opens a locker with ten and with 1,000 documents in each tab, in a browser slowed down to a modest
 * phone: how long it takes until its rows are there, and until a tick shows.
 */

const replyWith = (count: number) =>
  JSON.stringify({
    content: Array.from({ length: count }, (_, place) => ({
      id: `document-${place}`,
      fileType: ['LABREPORT'],
      fileName: `Blood test number ${place} of a long and healthy life.pdf`,
      path: `https://content.example/uploads/3f0c1f7e-9d0f-4c57-8f0e-6a1d2f6b1c${place}/blood-test.pdf`,
      uploadedAt: new Date(Date.UTC(2026, 0, 1, place)).toISOString(),
      userAccess: true,
    })),
  });

async function measure(browser: Browser, server: LocalServer, count: number) {
  const context = await browser.newContext({ baseURL: server.url, viewport: { width: 375, height: 812 } });
  const page = await context.newPage();
  const body = replyWith(count);
  await page.route('**/report/all', (route) => route.fulfill({ contentType: 'application/json', body }));
  await signIn(page, server, people.asha);
  await openedBy(page, 'report');
  // The first visit loads the page's script.
  await page.getByRole('button', { name: 'View Records' }).click();
  await page.getByRole('checkbox').first().waitFor();
  await page.getByRole('button', { name: 'Back' }).click();
  await page.getByRole('button', { name: 'View Records' }).waitFor();
  await slowDown(page);
  const opened = await page.evaluate<number>(fromTapTo('[aria-label="View Records"]', '[role=checkbox]'));
  await page.waitForTimeout(1500);
  const ticked = await page.evaluate<number>(fromTapTo('[role=checkbox]', '[role=checkbox][aria-checked=true]'));
  await context.close();
  return `${count} documents in each tab: open after ${Math.round(opened)} ms, a tick shows after ${Math.round(ticked)} ms`;
}

void measureApp(async (browser, server) => {
  for (const count of [10, 1000]) console.log(await measure(browser, server, count));
});
