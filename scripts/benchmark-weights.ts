import { people, signIn } from '../e2e/harness';
import { press } from '../e2e/photographAll';
import { framesOf, measureApp, slowDown } from './slowPhone';

/** Ten years of weighings, in a browser slowed down to a modest phone: when they show, and how evenly they scroll. */

const MANY = 2000;
const HOURS_BETWEEN = 44;

const weighings = Array.from({ length: MANY }, (_, place) => ({
  reading: (68 + (place % 50) / 10).toFixed(2),
  time: new Date(Date.now() - place * HOURS_BETWEEN * 3_600_000).toISOString(),
  bmi: 26.4,
}));

void measureApp(async (browser, server) => {
  const context = await browser.newContext({ baseURL: server.url, viewport: { width: 375, height: 812 } });
  const page = await context.newPage();
  await page.route('**/-1/-1/0/BODY_WEIGHT', (route) =>
    route.fulfill({ contentType: 'application/json', body: JSON.stringify({ bodyWeightList: weighings }) }),
  );
  await signIn(page, server, people.asha);
  await press('View Progress')(page);
  await slowDown(page);
  const replied = page.waitForResponse('**/-1/-1/0/BODY_WEIGHT').then(() => performance.now());
  await press('View History')(page);
  await page
    .getByRole('button', { name: /^Details of .* kg$/ })
    .first()
    .waitFor();
  console.log(`the history shows ${Math.round(performance.now() - (await replied))} ms after its reply`);
  console.log(`it scrolls: ${await framesOf(page)}`);
});
