import type { Locator } from '@playwright/test';
import { button, expect, openAt, people, signIn, tapTwice, test } from './harness';
import { reachDiseaseHistory } from './questionnaire';

test('a sheet is used by keyboard alone, and closes when its grip is pulled down', async ({ page, server }) => {
  await signIn(page, server, '9000000500');
  const opener = page.getByRole('button', { name: 'Contact Us' });
  const [call, write] = ['Call customer support', 'Email Us'].map((name) => page.getByRole('button', { name }));
  await opener.focus();
  await page.keyboard.press('Enter');
  await expect(call!).toBeFocused();
  await page.keyboard.press('Tab');
  await expect(write!).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(write!).toBeHidden();
  await expect(opener).toBeFocused();

  await page.keyboard.press('Enter');
  await expect(call!).toBeFocused();
  await page.waitForTimeout(500);
  const { x, y, width } = (await call!.boundingBox())!;
  const pull = async (way: number) => {
    await page.mouse.move(x + width / 2, y - 14);
    await page.mouse.down();
    await page.mouse.move(x + width / 2, y - 14 + way, { steps: 12 });
    await page.waitForTimeout(300);
    await page.mouse.up();
  };
  await pull(30);
  await page.waitForTimeout(500);
  await expect(call!).toBeVisible();
  await pull(120);
  await expect(call!).toBeHidden();
});

test('by keyboard a new page begins at its title, and "Back" leads to where one was', async ({ page, server }) => {
  await signIn(page, server, people.asha);
  const food = button(page, 'Add Food Item');
  await food.press('Enter');
  await button(page, 'Track via Text').press('Enter');
  // It has taken the place of the popup that was opened here.
  await expect(page.getByRole('dialog', { name: 'Select your meal' })).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(food).toBeFocused();

  await page.getByRole('tab', { name: 'Profile' }).press('Enter');
  const settings = page.getByRole('button', { name: 'Settings' }).filter({ visible: true });
  await settings.press('Enter');
  await expect(page.getByRole('heading', { name: 'Settings' }).filter({ visible: true })).toBeFocused();
  await button(page, 'Back').press('Enter');
  await expect(settings).toBeFocused();

  // Also where a popup has led on.
  await page.getByRole('tab', { name: 'Dashboard' }).press('Enter');
  for (const name of ['Add Food Item', 'Track via Text', /^Lunch/, 'Back']) await button(page, name).press('Enter');
  await expect(button(page, 'Add Food Item')).toBeFocused();
});

test('a button that waited keeps the focus, and a wrong code belongs to its field', async ({ page }) => {
  await page.goto('/');
  await page.getByRole('button', { name: 'No thanks' }).click();
  await page.getByRole('button', { name: 'Chennai' }).click();
  await page.getByRole('textbox', { name: 'Phone Number' }).fill(people.asha);
  await page.getByRole('button', { name: 'Request OTP' }).click();
  const code = page.getByRole('textbox', { name: 'Enter OTP' });
  await code.fill('12');
  await page.route('**/mobile/generateOtp', async (route) => {
    await new Promise((resolve) => setTimeout(resolve, 500));
    await route.continue();
  });
  const again = page.getByRole('button', { name: 'Resend' });
  const letters = () => again.getByText('Resend').evaluate((text) => getComputedStyle(text).fontSize);
  const before = await letters();
  // A phone's keyboard opens over the page.
  await page.evaluate(() => {
    Object.defineProperty(visualViewport, 'height', { value: 420 });
    return new Promise((drawn) => {
      visualViewport!.dispatchEvent(new Event('resize'));
      requestAnimationFrame(drawn);
    });
  });
  expect(await letters()).toBe(before);
  await again.focus();
  await page.keyboard.press('Enter');
  await expect(again).toHaveAttribute('aria-busy', 'true');
  await expect(again).toHaveAttribute('aria-busy', 'false');
  await expect(again).toBeFocused();

  await code.press('Enter');
  await expect(code).toHaveAccessibleDescription('Invalid OTP. Please enter a 6-digit number.');
  await expect(code).toHaveAttribute('aria-invalid', 'true');
});

test('an update that can wait is not offered again until the app is opened anew', async ({ page, server }) => {
  await page.route('**/outside/store-version', (route) => route.fulfill({ json: { build: 99 } }));
  await signIn(page, server, people.asha);
  const later = page.getByRole('button', { name: 'LATER' });
  await later.click();
  await expect(later).toBeHidden();
  await page.getByRole('tab', { name: 'Progress' }).click();
  await page.getByRole('button', { name: 'Got it' }).click();
  const asked = page.waitForResponse('**/outside/store-version');
  await page.getByRole('tab', { name: 'Dashboard' }).click();
  await asked;
  await expect(page.getByText(/^Welcome/)).toBeVisible();
  await expect(later).toBeHidden();
  await page.reload();
  await expect(later).toBeVisible();
});

test('an update that is heard of late pushes nothing away, and is there for whoever comes back', async ({
  page,
  server,
}) => {
  await openAt(page, 10);
  let tell = () => {};
  const told = new Promise<void>((resolve) => (tell = resolve));
  await page.route('**/outside/store-version', () => undefined);
  await page.route(
    '**/outside/store-version',
    async (route) => {
      await told;
      await route.fulfill({ json: { build: 99 } });
    },
    { times: 1 },
  );
  const answered = page.waitForResponse('**/outside/store-version');
  await signIn(page, server, people.asha);
  await expect(page.getByText(/^Welcome/)).toBeVisible();
  await page.clock.runFor(2_000);
  tell();
  await answered;
  const later = page.getByRole('button', { name: 'LATER' });
  await expect(later).toBeHidden();
  await page.getByRole('tab', { name: /^Chat/ }).click();
  await page.getByRole('tab', { name: 'Dashboard' }).click();
  await expect(later).toBeVisible();
});

test.describe('by finger', () => {
  test.use({ hasTouch: true });

  test('a second tap reaches nothing that has only just come to stand there', async ({ page, server }) => {
    await signIn(page, server, people.asha);
    await page.getByRole('tab', { name: /^Chat/ }).tap();
    await button(page, /^Meera Krishnan/).tap();
    const send = button(page, 'Send');
    for (const text of ['Good morning', 'How are you?']) {
      await page.getByRole('textbox', { name: 'Message' }).fill(text);
      // Whoever taps once more to make sure records nothing either.
      await tapTwice(page, send, 900);
      await expect(page.getByText(text)).toBeVisible();
    }
    await expect(button(page, 'Record a voice message')).toBeVisible();
    await button(page, 'Back').tap();

    await page.getByRole('tab', { name: 'Dashboard' }).tap();
    await button(page, 'Add Food Item').tap();
    await button(page, 'Track via Text').tap({ trial: true });
    // Beside the sheet, where a card of the dashboard lies beneath.
    await page.touchscreen.tap(180, 200);
    await expect(button(page, 'Track via Text')).toBeHidden();
    await button(page, 'Add Food Item').tap();
    await button(page, 'Track via Text').tap();
    await button(page, /^Lunch \(/).tap();
    await page.getByRole('tab', { name: 'Favorites' }).tap();
    const salad = page.getByRole('checkbox', { name: 'Sprouts salad' });
    await tapTwice(page, salad);
    await expect(salad).not.toBeChecked();
    await salad.tap();
    await tapTwice(page, button(page, 'View, 1 chosen'));
    await expect(page.getByRole('heading', { name: 'Confirm Food Intake' })).toBeVisible();
    // It stands where "View" was: a third quick tap wouldn't reach it either.
    await page.waitForTimeout(400);
    await button(page, 'Submit').tap();
    await tapTwice(page, button(page, 'Awesome!'));
    await expect(page.getByRole('heading', { name: 'My Food Tracker' })).toBeVisible();
    await expect(button(page, 'Track via Text')).toBeHidden();

    await button(page, 'Back').tap();
    await page.getByRole('tab', { name: 'Profile' }).tap();
    await tapTwice(page, button(page, 'Baseline Health Metrics'));
    await expect(page.getByText('29.9 (BMI)')).toBeVisible();
  });
});

test.describe('enlarged twice in a phone’s browser', () => {
  test.use({ viewport: { width: 188, height: 406 } });

  test('tiles and filters keep clear of each other, and no word breaks', async ({ page, server }) => {
    /** Where the words and pictures of the controls are, also what runs out of its box. */
    const contents = (controls: Locator) =>
      controls.evaluateAll((all) =>
        all.map((control) => {
          const content = document.createRange();
          content.selectNodeContents(control);
          const { left, right, top, bottom } = content.getBoundingClientRect();
          return { left, right, top, bottom };
        }),
      );
    const expectApart = async (controls: Locator, count: number) => {
      await expect(controls).toHaveCount(count);
      const boxes = await contents(controls);
      boxes.slice(1).forEach((box, place) => {
        const before = boxes[place]!;
        expect(box.left >= before.right || box.top >= before.bottom).toBe(true);
      });
    };
    await openAt(page, 10);
    await signIn(page, server, people.asha);
    await expect(button(page, 'Heart Health Score')).toBeVisible();
    await expectApart(button(page, /^(Health Assessments|Heart Health Score)$/), 2);
    const ring = page.getByText('Medication', { exact: true });
    const lines = () => ring.evaluate((text) => text.clientHeight / parseFloat(getComputedStyle(text).fontSize));
    await expect.poll(lines).toBeLessThan(2);
    await page.getByRole('tab', { name: 'Daily plan' }).click();
    await expectApart(page.getByRole('tab', { name: /^(All|Nutrition|Fitness|Medication|Self Awareness)$/ }), 5);
  });
});

test.describe('a phone’s browser on its side', () => {
  test.use({ viewport: { width: 568, height: 256 } });

  test('has room for the tabs, the way back and a meal', async ({ page, server }) => {
    await openAt(page, 10);
    await signIn(page, server, people.asha);
    await expect(page.getByRole('tab', { name: 'Profile' })).toBeInViewport({ ratio: 1 });
    for (const name of ['Add Food Item', 'Track via Text', /^Breakfast/]) await button(page, name).first().click();
    await page.getByRole('textbox', { name: 'Search' }).fill('guava');
    await page.getByRole('checkbox', { name: 'Guava' }).click();
    await expect(button(page, 'Back')).toBeInViewport({ ratio: 1 });
    for (const name of [/^View/, 'Submit', 'Awesome!']) await button(page, name).click();
    await expect(page.getByRole('heading', { name: 'My Food Tracker' })).toBeVisible();
  });

  test('has room for every answer of the questionnaire', async ({ page, server }) => {
    await signIn(page, server, '9000000403');
    await reachDiseaseHistory(page);
    await expect(page.getByText('Step 3 of 3')).toBeVisible();
  });
});
