import type { Page } from '@playwright/test';
import { button, chooseDay, expect, openAt, people, signIn, test, type LocalServer } from './harness';

async function openMedicines(page: Page, server: LocalServer) {
  await openAt(page, 10);
  await signIn(page, server, people.asha);
  await button(page, 'Quick entries').click();
  await button(page, 'Medicines').click();
  await expect(page.getByText('Set daily reminders')).toBeVisible();
}

test('the plan shows what is due, and its rows lead on', async ({ page, server }) => {
  await openAt(page, 13);
  await signIn(page, server, people.asha);
  await page.getByRole('tab', { name: 'Daily plan' }).click();
  await expect(page.getByRole('heading', { name: 'Now' })).toBeVisible();
  await expect(page.getByText('Dinner')).toBeVisible();
  await expect(page.getByText('Breakfast')).toBeHidden();

  // Another day's plan leads to the food and the exercises of that day, which can't be ticked before it comes.
  await button(page, 'Pick another day').click();
  await chooseDay(page, 1);
  await page.getByText('Dinner').filter({ visible: true }).click();
  const tomorrow = await page.evaluate(() => new Date(Date.now() + 86_400_000).getDate());
  await expect(button(page, new RegExp(`^Date/time: ${tomorrow}(st|nd|rd|th) `))).toBeVisible();
  await button(page, 'Back').click();
  await page.getByText('Brisk walk').filter({ visible: true }).click();
  await expect(page.getByRole('heading', { name: 'Exercise' })).toBeVisible();
  await expect(page.getByRole('switch', { name: 'Mark routine as done' })).toBeHidden();
  await button(page, 'Back').click();
  await button(page, 'Back').click();

  await page.getByRole('tab', { name: 'Medication' }).click();
  await expect(page.getByText('Dinner')).toBeHidden();
  await page.getByText(/Metformin 500 mg/).click();
  await expect(page.getByText('Summarise Your Day')).toBeVisible();
  await expect(page.getByRole('radio', { name: 'Metformin 500 mg, 08:30 PM: done', exact: true })).toBeVisible();
});

test('a timeline left open overnight has no dose of the day before', async ({ page, server }) => {
  await openAt(page, 21);
  await signIn(page, server, people.asha);
  await expect(page.getByText('Welcome, Asha!')).toBeVisible();
  const sunday = await page.evaluate(() => Date.now() + ((7 - new Date().getDay()) % 7) * 86_400_000);
  await page.clock.setSystemTime(sunday);
  await page.getByRole('tab', { name: 'Daily plan' }).click();
  await button(page, 'Show the timeline').click();
  const weekly = page.getByText('Vitamin D3 60000 IU');
  await expect(weekly).toBeAttached();
  await page.clock.fastForward('10:00:00');
  await expect(weekly).not.toBeAttached();
  await expect(page.getByText('Telmisartan 40 mg')).toBeAttached();
  await button(page, 'Pick another day').click();
  await chooseDay(page, 6);
  await expect(page.getByText(/Vitamin D3 60000 IU/).filter({ visible: true })).toBeVisible();
});

test('a medicine is added for some days, changed and removed', async ({ page, server }) => {
  await openMedicines(page, server);
  const dose = (clock: string) => button(page, `Change Metformin 500 mg, ${clock}`).locator('..');
  await expect(dose('09:00 AM')).toHaveCSS('opacity', '0.5');
  await expect(dose('08:30 PM')).toHaveCSS('opacity', '1');
  await button(page, 'Add a medicine').click();
  await page.getByRole('textbox', { name: 'Medicine' }).fill('glim');
  await page.getByRole('radio', { name: 'Glimepiride' }).click();
  await button(page, 'Next').click();
  await page.getByRole('textbox').filter({ visible: true }).fill('2');
  await button(page, 'Next').click();
  await page.getByRole('checkbox', { name: 'Before lunch' }).click();
  await button(page, 'Next').click();
  for (const answer of ['Yes', 'Yes', 'Ten Minutes Before']) {
    await page.getByRole('radio', { name: answer }).click();
    await button(page, 'Next').click();
  }
  await page.getByRole('radio', { name: 'No' }).click();
  await server.fault({ path: '/microservice_v3/v2/medication/', drop: true, times: 2 });
  await button(page, 'Next').click();
  await expect(page.getByText('Error adding Medications. Check you internet connection')).toBeVisible();
  await button(page, 'Okay').click();
  const sent = page.waitForRequest('**/v2/medication/');
  await button(page, 'Next').click();
  const { medication } = (await sent).postDataJSON() as { medication: object[] };
  expect(medication).toMatchObject([{ shouldNotify: true, notificationTime: 'TEN_MINUTES_BEFORE' }]);
  await expect(page.getByText('Medications added successfully')).toBeVisible();
  await button(page, 'Okay').click();

  await server.fault({ path: '/microservice_v3/v1/rxRegime' });
  await button(page, 'Delete Glimepiride 2 mg, 12:30 PM').click();
  await button(page, 'Yes').click();
  // Nobody takes the list of before for what is planned now.
  await button(page, 'Try again').click();
  await expect(button(page, /Delete Glimepiride/)).toBeHidden();
  await expect(button(page, /Delete Metformin/)).toHaveCount(2);
});
