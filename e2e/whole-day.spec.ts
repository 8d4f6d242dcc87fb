import type { Page } from '@playwright/test';
import { button, expect, openAt, people, signIn, test } from './harness';

const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).filter({ visible: true });
const field = (page: Page, name: string) => page.getByRole('textbox', { name }).filter({ visible: true });

/** The number in the label of something shown, such as "579 of 1600 kilocalories eaten". */
async function figure(page: Page, label: RegExp) {
  const labelled = page.getByLabel(label).filter({ visible: true }).first();
  return Number(label.exec((await labelled.getAttribute('aria-label')) ?? '')?.[1]);
}

async function toDashboard(page: Page) {
  await page.goto('/');
  await expect(page.getByLabel(/kilocalories eaten$/)).toBeVisible();
}

async function enterReading(page: Page, test: string, name: string, value: string) {
  await button(page, 'Enter Health Data').click();
  await button(page, test).click();
  await field(page, name).fill(value);
  await button(page, 'Submit').click();
  await button(page, 'Confirm').click();
}

async function eatGuava(page: Page) {
  await button(page, 'Add Food Item').click();
  await button(page, 'Track via Text').click();
  await button(page, /^Dinner \(/).click();
  await field(page, 'Search').fill('guava');
  await page.getByRole('checkbox', { name: 'Guava', exact: true }).click();
  await button(page, 'View, 1 chosen').click();
  await button(page, 'Submit').click();
  await button(page, 'Awesome!').click();
}

/** A photographed meal has no calories before a coach has looked at it. */
async function photographDinner(page: Page) {
  await button(page, 'Add Food Item').click();
  await button(page, 'Track via Photo').click();
  await button(page, /^Dinner \(/).click();
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Upload Photo').click();
  await (await chooser).setFiles('server/content/portions/thali.png');
  await field(page, 'What Did You Have*').fill('Millet salad');
  await button(page, 'Submit').click();
  await button(page, 'Awesome!').click();
}

async function openRoutine(page: Page) {
  await tab(page, 'Daily plan').click();
  await tab(page, 'Fitness').click();
  await page.getByText('Brisk walk').filter({ visible: true }).click();
}

const GUAVA = 68;

for (const { who, mobile, zone, typed, shown } of [
  { who: 'in India', mobile: people.asha, zone: 'Asia/Kolkata', typed: '69.4', shown: /latest 69\.4 kg/ },
  { who: 'in New York, in pounds', mobile: '9000000205', zone: 'America/New_York', typed: '152', shown: /152\.0 lb/ },
]) {
  test.describe(who, () => {
    test.use({ timezoneId: zone });

    test('what was done on a day reads the same on every page', async ({ page, server }) => {
      test.slow();
      await openAt(page, 21, zone);
      await signIn(page, server, mobile);
      const before = await figure(page, /^(\d+) of \d+ kilocalories eaten$/);
      await eatGuava(page);
      await toDashboard(page);
      await photographDinner(page);
      await expect(button(page, 'Show the photo of Millet salad')).toBeVisible();
      await toDashboard(page);
      await openRoutine(page);
      const squats = page.getByRole('checkbox', { name: 'Chair squats done' });
      await squats.click();
      await expect(squats).toBeChecked();
      await toDashboard(page);
      await enterReading(page, 'Body Weight', 'Body Weight', typed);
      await button(page, 'Close').click();
      await expect(page.getByLabel(shown)).toBeVisible();

      await toDashboard(page);
      await button(page, 'Update Health Summary').click();
      await page.getByText('Log your daily step count.').click();
      await field(page, 'Steps').fill('6000');
      await button(page, 'Save').click();
      await expect(button(page, 'Save')).toBeHidden();
      await page.getByText('Enter your medicine intake.').click();
      const doses = page.getByRole('radio', { name: /: done$/ }).filter({ visible: true });
      await expect(doses).toHaveCount(3);
      await doses.first().click();
      // Where it is still yesterday in India, the demo people have marked theirs.
      const missed = page.getByRole('radio', { name: /: not done$/ }).filter({ visible: true });
      for (const place of [1, 2]) await missed.nth(place).click();
      await button(page, 'Save').click();
      await expect(button(page, 'Save')).toBeHidden();
      await page.getByText('Calories calculated on the basis of food items added.').click();
      await expect(page.getByText(`${before + GUAVA} kcal`)).toBeVisible();

      await toDashboard(page);
      await expect(page.getByLabel(`${before + GUAVA} of 1600 kilocalories eaten`)).toBeVisible();
      await expect(page.getByLabel(/Fitness 75 percent, Medical Adherence 33 percent/)).toBeVisible();

      await button(page, 'Blood glucose').click();
      await button(page, 'Pentagon').click();
      await expect(page.getByLabel(new RegExp(`^Avg Calories consumed: ${before + GUAVA},`))).toBeVisible();
      await expect(page.getByLabel(/^Avg Steps walked: 6000,/)).toBeVisible();
      await expect(page.getByLabel(/^Avg Medicine Intake: 33%/)).toBeVisible();

      // The next day all of it is yesterday's.
      await page.clock.setSystemTime((await page.evaluate(() => Date.now())) + 86_400_000);
      await toDashboard(page);
      await tab(page, 'Progress').click();
      await button(page, 'Got it').click();
      await expect(page.getByText('6000 steps')).toBeVisible();
      await expect(page.getByText(`${before + GUAVA} kcal`)).toBeVisible();
      await openRoutine(page);
      await expect(squats).not.toBeChecked();
    });
  });
}
