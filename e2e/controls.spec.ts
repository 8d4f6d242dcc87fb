import { expect, people, signIn, test } from './harness';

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
