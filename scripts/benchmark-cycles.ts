import type { Browser } from '@playwright/test';
import { signIn, type LocalServer } from '../e2e/harness';
import { cyclesOf } from '../server/cycles';
import { dateIn, daysLater } from '../server/days';
import { newPerson } from '../server/people';
import { fromTapTo, measureApp, middle, slowDown } from './slowPhone';

/**
 * Opens the period tracker with two and with 65 noted cycles and a log for each of their days, in a
 * browser slowed down to a modest phone: how long it takes until a tapped day of the strip is chosen,
 * and how long the frames are while the strip scrolls.
 */

const devi = '9000000207';
const today = dateIn('Asia/Kolkata', Date.now());

async function measure(browser: Browser, server: LocalServer, count: number) {
  const context = await browser.newContext({
    baseURL: server.url,
    viewport: { width: 375, height: 812 },
    timezoneId: 'Asia/Kolkata',
  });
  const page = await context.newPage();
  const starts = Array.from({ length: count }, (_, place) => daysLater(today, -10 - 28 * (count - 1 - place)));
  const person = newPerson({
    profile: { id: 'participant-devi', email: 'devi@tavo.example' },
    cycles: { periods: starts.map((start) => ({ start, end: daysLater(start, 4) })), cycleLength: 28, periodLasts: 5 },
  });
  const logs = Array.from({ length: 28 * count }, (_, place) => ({
    selectedDate: daysLater(today, -place),
    intimacy: place % 9 === 0,
  }));
  await page.route('**/pcos/get/cycledata/**', (route) =>
    route.fulfill({ json: cyclesOf(person, route.request().url().slice(-10), today) }),
  );
  await page.route('**/pcos/get/datewisehealthdata/*/*/*', (route) => route.fulfill({ json: logs }));
  await signIn(page, server, devi);
  await page.getByRole('button', { name: 'Track your period' }).click();
  await page.getByText('Day 11', { exact: true }).waitFor();
  await page.waitForTimeout(1500);
  await slowDown(page);

  const taps: number[] = [];
  for (const place of [1, 2, 1, 2, 1, 2, 1, 2]) {
    // The dashboard beneath has a strip of its own.
    const card = `[aria-label*="${cardName(daysLater(today, -place))}"]:not([data-beneath])`;
    await page.evaluate((name) => {
      [...document.querySelectorAll(name)].slice(0, -1).forEach((one) => one.setAttribute('data-beneath', ''));
    }, card);
    taps.push(await page.evaluate<number>(fromTapTo(card, `${card}[aria-pressed=true]`)));
    await page.waitForTimeout(300);
  }
  const frames = await page.evaluate(
    async (name) => {
      const cards = document.querySelectorAll(name);
      let list = cards[cards.length - 1]?.parentElement;
      while (list && !(list.scrollWidth > 5000 && getComputedStyle(list).overflowX === 'auto'))
        list = list.parentElement;
      if (!list) throw new Error('The strip was not found.');
      const lengths: number[] = [];
      let last = await new Promise<number>(requestAnimationFrame);
      for (let frame = 0; frame < 180; frame++) {
        list.scrollLeft -= 12;
        const now = await new Promise<number>(requestAnimationFrame);
        lengths.push(now - last);
        last = now;
      }
      return lengths;
    },
    `[aria-label*="${cardName(today)}"]`,
  );
  await context.close();
  return `${count} cycles: a tapped day is chosen after ${Math.round(middle(taps))} ms; while the strip scrolls, half of the frames take up to ${middle(frames).toFixed(1)} ms, 95 of 100 up to ${middle(frames, 0.95).toFixed(1)} ms`;
}

const cardName = (day: string) =>
  new Date(`${day}T00:00Z`).toLocaleDateString('en-GB', {
    day: 'numeric',
    month: 'long',
    year: 'numeric',
    timeZone: 'UTC',
  });

void measureApp(async (browser, server) => {
  for (const count of [2, 65]) console.log(await measure(browser, server, count));
});
