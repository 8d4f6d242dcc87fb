import { chromium, type Browser, type Page } from '@playwright/test';
import { clickUnhurried, LocalServer } from '../e2e/harness';
import { findBrowser } from './browser';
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
  const browser = await chromium.launch(await findBrowser());
  clickUnhurried(browser);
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

/** Taps a control and waits for the frame after something shows, half a minute at the most. */
export const fromTapTo = (tapped: string, shown: string) => `new Promise((resolve, reject) => {
  const start = performance.now();
  document.querySelector('${tapped}').click();
  requestAnimationFrame(function look() {
    if (performance.now() - start > 30_000) return reject(new Error('Nothing came of a tap.'));
    if (!document.querySelector('${shown}')) return requestAnimationFrame(look);
    requestAnimationFrame(() => resolve(performance.now() - start));
  });
})`;

const gapsOfTwoSeconds = `new Promise((resolve) => {
  const gaps = [];
  let last = performance.now();
  const end = last + 2000;
  requestAnimationFrame(function look(now) {
    gaps.push(now - last);
    last = now;
    if (now < end) requestAnimationFrame(look);
    else resolve(gaps);
  });
})`;

/** Turns the wheel for two seconds, and tells the time between frames. */
export async function framesOf(page: Page): Promise<string> {
  await page.mouse.move(180, 500);
  const frames = page.evaluate<number[]>(gapsOfTwoSeconds);
  for (let turn = 0; turn < 60; turn++) {
    await page.mouse.wheel(0, 120);
    await page.waitForTimeout(25);
  }
  const gaps = await frames;
  return `half of the frames within ${Math.round(middle(gaps))} ms, 95 of 100 within ${Math.round(middle(gaps, 0.95))} ms`;
}
