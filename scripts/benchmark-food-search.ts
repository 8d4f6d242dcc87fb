import { people, signIn } from '../e2e/harness';
import { measureApp, slowDown } from './slowPhone';

/**
 * Searches a library that answers with 5,000 dishes, in a browser slowed down to a modest phone:
 * how long it takes from the reply to the first rows, and how smoothly they scroll.
 */
const DISHES = 5000;

const amount = (value: number, unit = 'gms') => ({ value, unit });
const sizes = ['Katori', 'Cup', 'Bowl'].map((name) => ({
  name,
  count: 1,
  measurement: `https://content.example/portions/${name}.png`,
  calories: amount(120, 'kcal'),
  carbs: amount(18),
  fat: amount(2),
  protein: amount(7.5),
}));
const reply = JSON.stringify(
  Array.from({ length: DISHES }, (_, place) => ({
    id: `dish-${place}`,
    dishVariation: `Dal number ${place}`,
    foodStatus: 'APPROVED',
    selectedQuantity: null,
    sizes,
  })),
);

/** From the last byte of the reply to the frame after the first rows are there. */
const untilShown = `new Promise((resolve) => {
  requestAnimationFrame(function look() {
    const reply = performance.getEntriesByType('resource').find(({ name }) => name.includes('/diet_v2/keyword'));
    if (reply?.responseEnd && document.querySelector('[aria-label="Dal number 3"]')) {
      requestAnimationFrame(() => resolve(performance.now() - reply.responseEnd));
    } else requestAnimationFrame(look);
  });
})`;

/** Scrolls the list for three seconds and counts the frames of a second. */
const scrolling = `new Promise((resolve) => {
  let list = document.querySelector('[role=checkbox]').parentElement;
  while (list.scrollHeight <= list.clientHeight + 100) list = list.parentElement;
  const start = performance.now();
  let count = 0;
  requestAnimationFrame(function step() {
    count++;
    list.scrollBy(0, 20);
    const passed = performance.now() - start;
    if (passed < 3000) requestAnimationFrame(step);
    else resolve((count * 1000) / passed);
  });
})`;

void measureApp(async (browser, server) => {
  const page = await browser.newPage({ baseURL: server.url, viewport: { width: 375, height: 812 } });
  await page.route('**/diet_v2/keyword**', (route) => route.fulfill({ contentType: 'application/json', body: reply }));
  await signIn(page, server, people.asha);
  await page.getByRole('button', { name: 'Add Food Item' }).click();
  await page.getByRole('button', { name: 'Track via Text' }).click();
  await page.getByRole('button', { name: /^Lunch/ }).click();
  await page.getByRole('heading', { name: 'Meal Option 1' }).waitFor();
  await slowDown(page);
  const waiting = page.evaluate<number>(untilShown);
  await page.getByRole('textbox', { name: 'Search' }).fill('dal');
  const shown = await waiting;
  const frames = await page.evaluate<number>(scrolling);
  console.log(
    `${DISHES} dishes (${(reply.length / 1e6).toFixed(1)} MB): shown ${Math.round(shown)} ms after their reply, scrolled at ${Math.round(frames)} frames a second`,
  );
});
