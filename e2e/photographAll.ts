import type { Page } from '@playwright/test';
import { openAt, signIn, test } from './harness';

/** The way from the first page to a screen, as a person takes it. */
export type Way = (page: Page) => Promise<unknown>;

export const press =
  (...names: (string | RegExp)[]): Way =>
  async (page) => {
    for (const name of names) {
      const control = (role: 'button' | 'tab') => page.getByRole(role, { name, exact: typeof name === 'string' });
      await control('button').or(control('tab')).filter({ visible: true }).first().click();
    }
  };

/** One way after the other. */
export const then =
  (...ways: Way[]): Way =>
  async (page) => {
    for (const way of ways) await way(page);
  };

/** Waits until no control works any more: taps on one that does are lost. */
export const rest: Way = (page) =>
  page.locator('[aria-busy=true]').filter({ visible: true }).first().waitFor({ state: 'detached' });

export interface Screen {
  mobile: string;
  way?: Way;
  /** Screens that follow on the same way, each with the step that leads to it. */
  next?: Record<string, Way>;
  /** The hour of the day on the browser's clock. */
  hour?: number;
}

/** Long enough for pictures and moving figures to settle. */
const SETTLED = 1500;

/** Takes photographs on a small and on the usual phone, into `pictures/`. */
export function onBothPhones(take: (photograph: (page: Page, name: string) => Promise<unknown>) => void) {
  for (const width of [320, 375]) {
    test.describe(`${width} wide`, () => {
      test.use({ viewport: { width, height: width === 320 ? 568 : 812 } });
      take(async (page, name) => {
        await page.waitForTimeout(SETTLED);
        await page.screenshot({ path: `pictures/${width}/${name}.png` });
      });
    });
  }
}

/** Photographs each screen. Starts are ways without a sign-in. */
export function photographAll(screens: Record<string, Screen>, starts: Record<string, Way> = {}) {
  onBothPhones((photograph) => {
    for (const [name, { mobile, way, next = {}, hour = 10 }] of Object.entries(screens)) {
      test(name, async ({ page, server }) => {
        await openAt(page, hour);
        await signIn(page, server, mobile);
        await page.waitForTimeout(SETTLED);
        await way?.(page);
        await photograph(page, name);
        for (const [following, step] of Object.entries(next)) {
          test.slow();
          await step(page);
          await photograph(page, following);
        }
      });
    }
    for (const [name, way] of Object.entries(starts)) {
      test(name, async ({ page }) => {
        await page.goto('/');
        await way(page);
        await photograph(page, name);
      });
    }
  });
}
