import type { CDPSession, Page } from '@playwright/test';
import { people, signIn } from '../e2e/harness';
import { measureApp, slowDown } from './slowPhone';

/**
 * What the pages that follow the clock cost while nobody touches them: the share of a modest phone's
 * processor time that goes into scripts and into drawing, with 200 doses a day.
 */
const DOSES = 200;
/** Each clock looks up once within it. */
const seconds = 60;

/** Where it is one o'clock in the night now, so that most doses are still ahead. */
const hour = new Date().getUTCHours();
const behind = hour > 13 ? hour - 25 : hour - 1;
const timezoneId = `Etc/GMT${behind < 0 ? behind : `+${behind}`}`;

const doses = Array.from({ length: DOSES }, (_, place) => ({
  drugId: `drug-${place}`,
  drugName: `Medicine ${place}`,
  drugType: 'Tablet',
  strength: null,
  drugMeasure: '5',
  drugMeasureUnit: 'mg',
  scheduleDay: true,
  time: `2024-05-01T${String(Math.floor(place / 9)).padStart(2, '0')}:${String((place % 9) * 6).padStart(2, '0')}:00+00:00`,
}));

async function timeSpent(session: CDPSession) {
  const { metrics } = await session.send('Performance.getMetrics');
  const spentOn = (...names: string[]) =>
    metrics.reduce((sum, { name, value }) => (names.includes(name) ? sum + value : sum), 0);
  return { scripts: spentOn('ScriptDuration'), drawing: spentOn('LayoutDuration', 'RecalcStyleDuration') };
}

async function restOn(page: Page, session: CDPSession) {
  await page.waitForTimeout(5000);
  const before = await timeSpent(session);
  await page.waitForTimeout(seconds * 1000);
  const after = await timeSpent(session);
  const share = (kind: keyof typeof after) => `${((after[kind] - before[kind]) * (100 / seconds)).toFixed(2)} %`;
  return `${share('scripts')} of the processor's time for scripts, ${share('drawing')} for drawing`;
}

void measureApp(async (browser, server) => {
  const page = await browser.newPage({ baseURL: server.url, viewport: { width: 375, height: 812 }, timezoneId });
  await page.route('**/microservice_v3/pra_v2/**', async (route) => {
    const reply = await route.fetch();
    const plan = (await reply.json()) as { lifePlanRequests: object };
    await route.fulfill({
      response: reply,
      json: { ...plan, lifePlanRequests: { ...plan.lifePlanRequests, rxRegime: doses } },
    });
  });
  await page.route('**/rxRegime/**', (route) => {
    const day = new Date().toLocaleDateString('en', { weekday: 'long', timeZone: timezoneId });
    return route.fulfill({ json: doses.map((dose) => ({ ...dose, day })) });
  });
  await signIn(page, server, people.asha);
  await page.getByRole('button', { name: 'Enter Health Data' }).waitFor();
  const session = await slowDown(page);
  await session.send('Performance.enable');
  console.log(`The dashboard at rest takes ${await restOn(page, session)}`);
  await page.getByRole('tab', { name: 'Daily plan' }).click();
  console.log(`The daily plan at rest takes ${await restOn(page, session)}`);
  await page.getByRole('tab', { name: 'Dashboard' }).click();
  await page.getByRole('button', { name: 'Quick entries' }).click();
  await page.getByRole('button', { name: 'Medicines', exact: true }).click();
  console.log(`The medicines at rest take ${await restOn(page, session)}`);
});
