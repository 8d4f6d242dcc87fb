import { press } from './photographAll';
import type { Way } from './photographAll';

/** What the dashboard says of the weight leads to its page; before the weight is there, to the ways to log one. */
export const banner = /Current Weight: |Well done!/;

/** Opens the app anew, with a word about the simulated phone, and goes to the ways to weigh. */
export const waysToWeigh =
  (address: string, ...names: (string | RegExp)[]): Way =>
  async (page) => {
    await page.goto(address);
    await press(banner)(page);
    // Once the chart is there, it pushes what stands below it down.
    await page
      .getByText(/^Units : /)
      .filter({ visible: true })
      .first()
      .waitFor();
    await press('Log weight', ...names)(page);
  };
