import type { Page } from '@playwright/test';
import { format } from 'date-fns/format';
import { signIn } from '../e2e/harness';
import { measureApp, middle, slowDown } from './slowPhone';

/**
 * Draws a sensor's day of 288 readings and a month of 3,000 on a core four times slower, and prints
 * how soon after their reply they stand there, how soon a tap tells its reading, and how smoothly
 * the day scrolls.
 */
const rounds = 3;
const isha = '9000000202';

/** Answers the page's question for readings with as many as wanted, spread over its window. */
async function answerWith(page: Page, count: number) {
  await page.unroute('**/data_capture_v2/data/*/*/*/0/ALL');
  await page.route('**/data_capture_v2/data/*/*/*/0/ALL', async (route) => {
    const [start = 0, end = 0] = route.request().url().split('/').slice(-4, -2).map(Number);
    const bloodGlucoseList = Array.from({ length: count }, (_, place) => ({
      time: new Date(start + ((end - start) * place) / count).toISOString(),
      reading: 110 + Math.round(60 * Math.sin(place / 9)),
      testType: place % 2 ? 'random' : 'fasting',
      src: 'nfc',
    }));
    await route.fulfill({ json: { bloodGlucoseList, showCGM: true } });
  });
}

/** From the last reply of readings to the first frame with the chart. */
async function untilDrawn(page: Page, letter: string, chart: string) {
  await page.getByRole('tab', { name: 'Year', exact: true }).click();
  await page.waitForTimeout(1000);
  const drawn = page.evaluate(
    (name) =>
      new Promise<number>((resolve) => {
        const look = () => {
          if (!document.querySelector(`[aria-label*="${name}"]`)) return requestAnimationFrame(look);
          resolve(performance.now() - Number(sessionStorage.getItem('replied')));
        };
        look();
      }),
    chart,
  );
  await page.getByRole('tab', { name: letter, exact: true }).click();
  return drawn;
}

/** From a tap to the frame that shows its reading. */
async function untilTold(page: Page, across: number) {
  const box = await page.getByRole('slider').boundingBox();
  // The page watches before the mouse moves.
  const told = await page.evaluateHandle(() => ({
    after: new Promise<number>((resolve) => {
      let pressed = 0;
      document.addEventListener('click', () => (pressed = performance.now()), { capture: true, once: true });
      const watcher = new MutationObserver(() => {
        if (!pressed) return;
        watcher.disconnect();
        requestAnimationFrame(() => resolve(performance.now() - pressed));
      });
      watcher.observe(document.body, { subtree: true, childList: true, attributes: true });
    }),
  }));
  await page.mouse.click(across, (box?.y ?? 0) + 200);
  return told.evaluate(({ after }) => after);
}

const framesPerSecond = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<number>((resolve) => {
        let plot = document.querySelector('[role="slider"]')?.parentElement;
        while (plot && plot.scrollWidth <= plot.clientWidth + 1) plot = plot.parentElement;
        const start = performance.now();
        let frames = 0;
        const step = () => {
          if (plot) plot.scrollLeft = 400 + 300 * Math.sin(frames / 20);
          if (++frames < 180) requestAnimationFrame(step);
          else resolve((frames * 1000) / (performance.now() - start));
        };
        requestAnimationFrame(step);
      }),
  );

void measureApp(async (browser, server) => {
  const page = await browser.newPage({ baseURL: server.url, viewport: { width: 375, height: 812 } });
  await page.addInitScript(`
    // What is evaluated here is compiled with a helper that the page lacks.
    globalThis.__name = (named) => named;
    const plainFetch = window.fetch;
    window.fetch = async (...question) => {
      const reply = await plainFetch(...question);
      if (String(question[0]).endsWith('/0/ALL')) sessionStorage.setItem('replied', performance.now());
      return reply;
    };
  `);
  await signIn(page, server, isha);
  // A reload before the answer to the sign-in would lead back to it.
  await page.getByRole('button', { name: 'Blood glucose' }).waitFor();
  await slowDown(page);

  const times = { day: [] as number[], tap: [] as number[], month: [] as number[] };
  for (let round = 0; round < rounds; round++) {
    // What was drawn before is forgotten.
    await page.reload();
    await page.getByRole('button', { name: 'Blood glucose' }).click();
    await page.getByRole('slider').waitFor();
    await answerWith(page, 3000);
    times.month.push(await untilDrawn(page, 'Month', `Blood Sugar, ${format(new Date(), 'MMM yyyy')}`));
    await answerWith(page, 288);
    times.day.push(await untilDrawn(page, 'Day', ': 288 readings'));
    await page.waitForTimeout(1500);
    times.tap.push(await untilTold(page, 150 + round * 20));
  }
  console.log(`A day of 288 readings is drawn ${Math.round(middle(times.day))} ms after its reply`);
  console.log(`A month of 3,000 readings is drawn ${Math.round(middle(times.month))} ms after its reply`);
  console.log(`A tap tells its reading after ${Math.round(middle(times.tap))} ms`);
  console.log(`The day scrolls at ${Math.round(await framesPerSecond(page))} frames a second`);
});
