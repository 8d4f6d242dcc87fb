import type { Page } from '@playwright/test';
import { people, signIn } from '../e2e/harness';
import type { VideoLibraryItem } from '@/services/records';
import { measureApp, middle, slowDown } from './slowPhone';

/**
 * Searches a library of a thousand films letter by letter, and scrolls it, in a browser slowed down
 * to a modest phone. Prints how long a letter waits for its result and how evenly the list moves.
 */
const films = 1000;
const typed = 'warm squat';

const library = (): VideoLibraryItem[] =>
  Array.from({ length: films }, (_, place) => {
    const name = `${['Warm lunge', 'Chair squat', 'Slow bridge', 'Tree pose'][place % 4]} ${place}`;
    return {
      name,
      fitness: {
        name,
        domainClass: 'Isometric',
        movementClass: [place % 2 ? 'Warm Up' : 'Main Workout'],
        level: 'Basic',
      },
    };
  });

/** Types a letter and waits until the new number of results is painted. */
const letter = (page: Page, text: string) =>
  page.evaluate(async (value) => {
    const field = document.querySelector<HTMLInputElement>('input[aria-label="Search"]');
    const set = Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')?.set;
    const start = performance.now();
    set?.call(field, value);
    field?.dispatchEvent(new Event('input', { bubbles: true }));
    await new Promise((painted) => requestAnimationFrame(() => setTimeout(painted)));
    return performance.now() - start;
  }, text);

/** Scrolls as a finger does, and hands back how long each frame took. */
const scroll = (page: Page) =>
  page.evaluate(async () => {
    const list = [...document.querySelectorAll('div')].find(
      ({ scrollHeight, clientHeight }) => scrollHeight > clientHeight * 20,
    );
    const frames: number[] = [];
    let last = performance.now();
    for (let frame = 0; frame < 180; frame++) {
      await new Promise((next) => requestAnimationFrame(next));
      const now = performance.now();
      frames.push(now - last);
      last = now;
      if (list) list.scrollTop += 25;
    }
    return frames.slice(1);
  });

void measureApp(async (browser, server) => {
  const page = await browser.newPage({ viewport: { width: 375, height: 812 }, baseURL: server.url });
  await page.route('**/getContent/FITNESS', (route) => route.fulfill({ json: { status: 200, data: library() } }));
  await signIn(page, server, people.asha);
  await page.getByRole('tab', { name: 'Libraries' }).click();
  await page.getByRole('button', { name: 'Yoga / Exercise' }).click();
  await page.getByRole('button', { name: 'Search the library' }).click();
  await page.getByText(`${films} results found`).waitFor();
  await slowDown(page);

  const waits: number[] = [];
  for (let end = 1; end <= typed.length; end++) waits.push(await letter(page, typed.slice(0, end)));
  await letter(page, '');
  const frames = await scroll(page);
  console.log(
    `${films} films: a letter shows its result after ${Math.round(middle(waits))} ms, at most ${Math.round(middle(waits, 1))} ms.`,
  );
  console.log(
    `Scrolling: ${Math.round(1000 / middle(frames))} frames a second, ${frames.filter((frame) => frame > 34).length} of ${frames.length} late.`,
  );
});
