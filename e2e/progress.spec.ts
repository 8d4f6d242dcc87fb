import { button, expect, openAt, people, signIn, test } from './harness';

test('yesterday, week and month have their own figures', async ({ page, server }) => {
  await openAt(page, 10);
  await signIn(page, server, people.asha);
  await page.getByRole('tab', { name: 'Progress' }).click();
  await button(page, 'Got it').click();
  await expect(page.getByText('Yesterday', { exact: true })).toBeVisible();
  await expect(page.getByText('Actual').first()).toBeVisible();
  const sleep = page.getByRole('progressbar', { name: /^Sleep/ }).first();
  // A click on what still slides in scrolls the window, until that has gone.
  await expect(page.getByLabel('Got it')).toHaveCount(0);
  const place = await sleep.boundingBox();
  await page.getByRole('tab', { name: 'Present Week to Date' }).click();
  await expect(page.getByText('Present Week to Date', { exact: true })).toBeVisible();
  await expect(page.getByText('Average').first()).toBeVisible();
  // The longer date takes no more room.
  expect(await sleep.boundingBox()).toEqual(place);
});

test('"Yesterday" is the day before, also on a page that stays open over midnight', async ({ page, server }) => {
  await openAt(page, 23);
  await signIn(page, server, people.asha);
  await page.getByRole('tab', { name: 'Progress' }).click();
  await button(page, 'Got it').click();
  const day = page.getByText(/^\w{3}, \d+ \w{3} \d{4}$/).filter({ visible: true });
  const before = await day.innerText();
  await page.clock.fastForward('01:30:00');
  await expect(day).not.toHaveText(before);
  const shown = await day.innerText();
  await page.getByRole('tab', { name: 'Dashboard' }).click();
  await expect(page.getByText(`Yesterday, ${shown.slice(0, -5)}`, { exact: true })).toBeVisible();
});

test('what is saved in the evening is there the next time', async ({ page, server }) => {
  await openAt(page, 21);
  await signIn(page, server, people.asha);
  await server.fault({ path: '/data_capture_v2/progress', delay: 2000 });
  await button(page, 'Update Health Summary').click();

  const steps = page.getByText('Log your daily step count.');
  const place = await steps.boundingBox();
  await expect(button(page, 'Sleep, logged')).toBeVisible();
  // Nobody's finger misses it because the day has loaded meanwhile.
  expect(await steps.boundingBox()).toEqual(place);
  await steps.click();
  await page.getByRole('textbox', { name: 'Steps' }).fill('654300');
  await button(page, 'Save').click();
  await expect(page.getByText('Please check your steps')).toBeVisible();
  await page.getByRole('textbox', { name: 'Steps' }).fill('6543');
  await server.fault({ path: '/microservice_v3/v2/endofdaystatus', status: 500 });
  await button(page, 'Save').click();
  await expect(page.getByText('Error uploading Data')).toBeVisible();
  await button(page, 'Save').click();
  await expect(button(page, 'Save')).toBeHidden();

  await page.getByText('Track your sleep time.').click();
  const woken = button(page, /^Wake Up Time/);
  const nameOf = async () => (await woken.getAttribute('aria-label')) ?? '';
  const before = await nameOf();
  await expect(async () => {
    await woken.click();
    // A wheel that is still turning to its hour takes no key.
    await page.getByRole('slider', { name: 'Hour' }).press('ArrowUp');
    await button(page, 'Confirm').click();
    await expect(woken).not.toHaveAccessibleName(before, { timeout: 1000 });
  }).toPass();
  const corrected = await nameOf();
  await button(page, 'Save').click();
  await expect(button(page, 'Save')).toBeHidden();

  await page.getByText('Enter your medicine intake.').click();
  const mark = (time: string, done: string) =>
    page.getByRole('radio', { name: `Metformin 500 mg, ${time}: ${done}`, exact: true });
  await mark('09:00 AM', 'done').click();
  await mark('08:30 PM', 'not done').click();
  await page.getByRole('radio', { name: /^Telmisartan.*: done/ }).click();
  await button(page, 'Save').click();
  await expect(button(page, 'Save')).toBeHidden();

  await page.reload();
  await button(page, 'Update Health Summary').click();
  await page.getByText('Log your daily step count.').click();
  await expect(page.getByRole('textbox', { name: 'Steps' })).toHaveValue('6543');
  await expect(page.getByText('Source: Manual')).toBeVisible();
  await page.getByText('Track your sleep time.').click();
  await expect(woken).toHaveAccessibleName(corrected);
  await page.getByText('Enter your medicine intake.').click();
  await expect(mark('09:00 AM', 'done')).toBeChecked();
  await expect(mark('08:30 PM', 'not done')).toBeChecked();
});

test('a day that could not be loaded can not be saved over', async ({ page, server }) => {
  await openAt(page, 19);
  await signIn(page, server, people.asha);
  await expect(page.getByText('Welcome, Asha!')).toBeVisible();
  await page.getByRole('tab', { name: 'Daily plan' }).click();
  await page.getByRole('tab', { name: 'Medication' }).click();
  await server.fault({ path: '/data_capture_v2/progress', drop: true });
  await page
    .getByText(/Metformin 500 mg/)
    .first()
    .click();
  await expect(page.getByText("This day couldn't be loaded. Nothing can be saved until it is.")).toBeVisible();
  await button(page, 'Try again').click();
  await expect(page.getByText("This day couldn't be loaded. Nothing can be saved until it is.")).toBeHidden();
});

test('a tick stays where it is on a small phone, also while a meal is logged', async ({ page, server }) => {
  await page.setViewportSize({ width: 320, height: 568 });
  await openAt(page, 21);
  await signIn(page, server, people.asha);
  await button(page, 'Update Health Summary').click();
  await page.getByText('Enter your medicine intake.').click();
  const tick = page.getByRole('radio', { name: /^Telmisartan.*: done/ });
  // It has come into view by itself, with room for the button below.
  await expect(tick).toBeInViewport({ ratio: 1 });
  await tick.click({ trial: true });
  const before = await tick.boundingBox();
  await tick.click();
  await expect(button(page, 'Save')).toBeInViewport({ ratio: 1 });
  expect(await tick.boundingBox()).toEqual(before);

  await page.getByText('Calories calculated on the basis of food items added.').click();
  await button(page, 'Add Food Item').click();
  await button(page, /^Dinner \(/).click();
  await page.getByRole('checkbox', { name: 'Select all: Meal Option 1' }).click();
  await button(page, /^View/).click();
  await button(page, 'Submit').click();
  await button(page, 'Awesome!').click();
  await expect(page.getByRole('heading', { name: 'My Food Tracker' })).toBeVisible();
  await button(page, 'Back').click();
  await page.getByText('Enter your medicine intake.').click();
  await expect(tick).toBeChecked();
});
