import type { Page } from '@playwright/test';
import { button } from './harness';

/** Longer than the ring takes two taps for one. */
const PAIR = 450;

/** Taps the ring. */
export async function next(page: Page) {
  await page.waitForTimeout(PAIR);
  await button(page, 'Next').click();
}

/** Ticks or chooses something, and taps the ring. */
export async function answer(page: Page, ...names: string[]) {
  for (const name of names) {
    await page
      .getByRole('radio', { name, exact: true })
      .or(page.getByRole('checkbox', { name, exact: true }))
      .click();
  }
  await next(page);
}

/** The first step, as far as the questions go that the person is asked; wheels and rulers stay as they stand. */
export async function tellAboutYou(page: Page, name = 'Pia Demo') {
  await page.getByRole('textbox', { name: 'Full name' }).fill(name);
  await next(page);
  await answer(page, 'Female');
  await page.getByRole('textbox', { name: 'Mobile number' }).fill('9000000403');
  for (let taps = 0; taps < 4; taps++) await next(page);
}

/** The second step, from its first question to the clinic. */
export async function tellLifestyle(page: Page) {
  await answer(page, 'Moderate');
  await page.getByRole('checkbox', { name: 'Yoga' }).click();
  await button(page, 'More kinds').click();
  for (const choice of ['Others', '4k-6k', 'Evening', 'Veg', '1,750-2,000']) await answer(page, choice);
  await next(page);
  await next(page);
  await answer(page, 'Adyar');
}

/** From the greeting to the first question about conditions. */
export async function reachDiseaseHistory(page: Page, name?: string) {
  await next(page);
  await tellAboutYou(page, name);
  await next(page);
  await tellLifestyle(page);
  await next(page);
}

/** The last two questions, and the tap that sends everything. */
export async function tellHabitsAndSend(page: Page) {
  await answer(page, 'Miss 1-2 doses');
  await answer(page, 'On most weeks');
  await next(page);
}
