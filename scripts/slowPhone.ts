import { chromium, type Browser, type Page } from '@playwright/test';
import { LocalServer } from '../e2e/harness';
import { browserPath } from './browser';
import { buildForBrowser } from './build';

/** How many times slower than this machine a modest phone is. */
const slowdown = 4;

/** Makes a page as slow as on a modest phone. */
export async function slowDown(page: Page) {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  return session;
}

/** Builds the app and measures it in a browser, with a local server of its own. */
export async function measureApp(measure: (browser: Browser, server: LocalServer) => Promise<void>) {
  buildForBrowser();
  const server = await LocalServer.onFreePort();
  const browser = await chromium.launch({ executablePath: await browserPath() });
  try {
    await server.start();
    await measure(browser, server);
  } finally {
    await browser.close();
    await server.stop();
  }
}

/** The value below which a share of all lie; half of them unless it is named. */
export const middle = (values: readonly number[], share = 0.5) =>
  [...values].sort((one, other) => one - other)[Math.floor((values.length - 1) * share)] ?? 0;
