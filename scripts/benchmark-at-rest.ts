import type { CDPSession, Page } from '@playwright/test';
import { people, signIn } from '../e2e/harness';
import { measureApp, slowDown } from './slowPhone';

/**
 * What the pages that follow the clock cost while nobody touches them: the share of a modest phone's
 * processor time that goes into scripts, with 200 doses a day.
 */
const DOSES = 200;
const seconds = 30;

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

async function scriptTime(session: CDPSession) {
  const { metrics } = await session.send('Performance.getMetrics');
  return metrics.find(({ name }) => name === 'ScriptDuration')?.value ?? 0;
}

async function restOn(page: Page, session: CDPSession) {
  await page.waitForTimeout(5000);
  const before = await scriptTime(session);
  await page.waitForTimeout(seconds * 1000);
  return `${(((await scriptTime(session)) - before) * (100 / seconds)).toFixed(2)} %`;
}

void measureApp(async (browser, server) => {
  const page = await browser.newPage({ baseURL: server.url, viewport: { width: 375, height: 812 } });
  await page.route('**/microservice_v3/pra_v2/**', async (route) => {
    const reply = await route.fetch();
    const plan = (await reply.json()) as { lifePlanRequests: object };
    await route.fulfill({
      response: reply,
      json: { ...plan, lifePlanRequests: { ...plan.lifePlanRequests, rxRegime: doses } },
    });
  });
  await page.route('**/rxRegime/**', (route) => {
    const day = new Date().toLocaleDateString('en', { weekday: 'long' });
    return route.fulfill({ json: doses.map((dose) => ({ ...dose, day })) });
  });
  await signIn(page, server, people.asha);
  await page.getByRole('button', { name: 'Enter Health Data' }).waitFor();
  const session = await slowDown(page);
  await session.send('Performance.enable');
  console.log(`The dashboard at rest takes ${await restOn(page, session)} of the processor's time`);
  await page.getByRole('tab', { name: 'Daily plan' }).click();
  console.log(`The daily plan at rest takes ${await restOn(page, session)}`);
  await page.getByRole('tab', { name: 'Dashboard' }).click();
  await page.getByRole('button', { name: 'Quick entries' }).click();
  await page.getByRole('button', { name: 'Medicines' }).click();
  console.log(`The medicines at rest take ${await restOn(page, session)}`);
});
