import type { Page } from '@playwright/test';
import { expect, people, signIn, test } from './harness';

const button = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last();
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true }).filter({ visible: true });
const openProfile = (page: Page) => page.getByRole('tab', { name: 'Profile' }).click();

test('a name is refused once, then the tab shows it; figures and caretaker fold out', async ({ page, server }) => {
  await signIn(page, server, people.asha);
  await openProfile(page);
  await expect(page.getByRole('heading', { name: 'Asha Raman' })).toBeVisible();
  await button(page, 'Baseline Health Metrics').click();
  for (const text of ['48 years', '72 kg', '162 cm', '27.4 (BMI)', '1331 kcal (BMR)']) {
    await expect(page.getByText(text, { exact: true })).toBeVisible();
  }
  await button(page, 'Personal Information').click();
  await expect(page.getByText('48 years')).toBeHidden();
  await button(page, 'Edit Personal Information').click();
  await field(page, 'Last Name').fill('Menon');
  await server.fault({ path: '/microservice_v3/participant', status: 500 });
  await button(page, 'Save').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'OK' }).press('Enter');
  await expect(field(page, 'Last Name')).toHaveValue('Menon');
  await button(page, 'Save').click();
  await expect(page.getByRole('heading', { name: 'Asha Menon' })).toBeVisible();
});

test('an account goes on hold and comes back with everything, once the server is willing', async ({ page, server }) => {
  await signIn(page, server, people.asha);
  await openProfile(page);
  await button(page, 'Account Management').click();
  await button(page, 'Manage Account').click();
  await page.getByRole('button', { name: /Suspend my account/ }).click();
  await button(page, 'Proceed to suspend account').click();
  await expect(page.getByText(/put your account on hold/)).toBeVisible();
  await expect(button(page, 'No thanks')).toBeVisible();

  await signIn(page, server, people.asha);
  await expect(page.getByRole('heading', { name: 'Restore Data' })).toBeVisible();
  await server.fault({ path: '/register_v2/reactiveSuspendAccount', status: 500 });
  await button(page, 'Yes').click();
  await expect(button(page, 'Logout')).toBeVisible();
  await button(page, 'Yes').click();
  await expect(page.getByText('Welcome, Asha!')).toBeVisible();
});

test('"No" asks again, deletes, and leads to a new start', async ({ page, server }) => {
  await signIn(page, server, '9000000302');
  await button(page, 'No').click();
  await expect(page.getByText(/permanently delete all your personal data/)).toBeVisible();
  await button(page, 'Delete').click();
  await expect(page.getByText('LEGAL CONSENT')).toBeVisible();
  await page.getByRole('checkbox').press('Space');
  await button(page, 'Confirm').click();
  await expect(page.getByText('Let’s begin the process')).toBeVisible();
});

test('a wrong current password is told under its field, the right one signs out', async ({ page, server }) => {
  await fetch(`${server.url}/register_v2/generateOtp?email=asha@tavo.example`);
  const otp = await server.codeFor('asha@tavo.example');
  await fetch(`${server.url}/register_v2/validateOtp`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ email: 'asha@tavo.example', password: 'old one', otp }),
  });
  await signIn(page, server, people.asha);
  await openProfile(page);
  await button(page, 'Account Management').click();
  await button(page, 'Change Password').click();
  await button(page, 'Change Password').click();
  await expect(page.getByText('Password should not be empty')).toHaveCount(3);
  await field(page, 'Current password').fill('a wrong one');
  await field(page, 'New password').fill('new one');
  await field(page, 'Re-enter new password').fill('new one');
  await button(page, 'Change Password').click();
  await expect(page.getByText('Invalid Password')).toBeVisible();
  await field(page, 'Current password').fill('old one');
  await button(page, 'Change Password').click();
  await expect(page.getByText('Password Changed Successfully.')).toBeVisible();
  await button(page, 'Ok').press('Enter');
  await expect(button(page, 'No thanks')).toBeVisible();
});
