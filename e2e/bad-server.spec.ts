import type { Page } from '@playwright/test';
import { expect, openAt, people, signIn, test } from './harness';

/** Lets the time pass after which the app gives a silent server up. */
const giveUp = (page: Page) => page.clock.runFor(31_000);

test('a server that never answers holds neither the sign-in, nor "Save", nor the start', async ({ page, server }) => {
  await openAt(page, 10);
  await page.goto('/');
  await page.getByRole('button', { name: 'No thanks' }).click();
  await page.getByRole('button', { name: 'Chennai' }).click();
  await page.getByRole('textbox', { name: 'Phone Number' }).fill(people.asha);
  const request = page.getByRole('button', { name: 'Request OTP' });
  await server.fault({ path: '/register_v2/mobile/generateOtp', hang: true });
  await request.click();
  await expect(request).toHaveAttribute('aria-busy', 'true');
  await giveUp(page);
  await page.getByRole('alertdialog', { name: 'Connection failed' }).getByRole('button', { name: 'OK' }).click();
  await request.click();
  const code = page.getByRole('textbox', { name: 'Enter OTP' });
  await code.waitFor();
  await code.fill(await server.codeFor(people.asha));
  await server.fault({ path: '/microservice_v3/pra_v2', hang: true });
  const plan = page.waitForRequest('**/microservice_v3/pra_v2/**');
  await page.getByRole('button', { name: 'Submit OTP' }).click();
  await plan;
  await expect(page.getByText("we're loading your data")).toBeVisible();
  await giveUp(page);
  await page.getByRole('button', { name: 'Refresh' }).click();
  await expect(page.getByText('Welcome, Asha!')).toBeVisible();

  await page.getByRole('tab', { name: 'Daily plan' }).click();
  await page.getByRole('tab', { name: 'Medication' }).click();
  await page
    .getByText(/Metformin 500 mg/)
    .first()
    .click();
  await page.getByRole('button', { name: /^Sleep/ }).click();
  const save = page.getByRole('button', { name: 'Save' });
  await expect(save).toBeEnabled();
  await server.fault({ path: '/microservice_v3/v2/endofdaystatus', hang: true });
  await save.click();
  await giveUp(page);
  await page.getByRole('alertdialog', { name: 'Connection failed' }).getByRole('button', { name: 'OK' }).click();
  await expect(save).not.toHaveAttribute('aria-busy', 'true');
});

test('a profile and a plan of null are not kept, and what an older app has kept so is dropped', async ({
  page,
  server,
}) => {
  await signIn(page, server, people.asha);
  await expect(page.getByText('Welcome, Asha!')).toBeVisible();
  const odd = (part: string, json: object | null = null) => page.route(part, (route) => route.fulfill({ json }));
  await odd('**/microservice_v3/profile/**');
  await odd('**/chat_v2/list/**');
  await odd('**/microservice_v3/dashboard/**', { products: 'none' });
  await page.reload();
  await expect(page.getByText('Welcome, Asha!')).toBeVisible();

  await page.evaluate(() => {
    const kept = JSON.parse(localStorage.getItem('root') ?? '{}') as Record<string, string>;
    const product = JSON.parse(kept.product ?? '{}') as object;
    const broken = { ...product, profileDetails: null, healthCoachDetails: null, nominatedList: null };
    localStorage.setItem('root', JSON.stringify({ ...kept, product: JSON.stringify(broken) }));
  });
  await page.unrouteAll();
  await page.reload();
  await expect(page.getByText('Welcome, Asha!')).toBeVisible();
});

test('a coach stays a coach when the profile is asked for again and that answer never comes', async ({
  page,
  server,
}) => {
  let asked = 0;
  await page.route('**/microservice_v3/profile/**', async (route) => {
    if (++asked > 1) return;
    await expect.poll(() => asked).toBeGreaterThan(1);
    await route.continue();
  });
  await signIn(page, server, people.coach);
  await expect(page.getByRole('tab')).toHaveCount(3);
});

/** The same as some servers write it: a null where they have nothing, also in lists. */
function withNulls(value: unknown): unknown {
  if (Array.isArray(value)) return typeof value[0] === 'object' ? [null, ...value.map(withNulls)] : value;
  if (typeof value !== 'object' || value === null) return value;
  const fields = Object.entries(value).map(([name, held]) => [name, withNulls(held)]);
  return { ...Object.fromEntries(fields), ...('firstName' in value && { email: null }), remark: null, name: null };
}

test('a server that writes null for "none" holds nobody up', async ({ page, server }) => {
  await page.route('**/microservice_v3/**', async (route) => {
    const response = await route.fetch();
    const text = await response.text();
    await route.fulfill({ response, body: /^[{[]/.test(text) ? JSON.stringify(withNulls(JSON.parse(text))) : text });
  });
  await signIn(page, server, people.asha);
  await expect(page.getByText('Welcome, Asha!')).toBeVisible();
  await page.getByRole('tab', { name: /^Chat/ }).click();
  await expect(page.getByRole('button', { name: /Meera Krishnan/ }).first()).toBeVisible();
  await page.getByRole('tab', { name: 'Progress' }).click();
  await expect(page.getByText('Your Progress Tracker')).toBeVisible();
  // An answer to something else is no reason to give the kept profile and plan up.
  await page.unrouteAll();
  await page.route(/microservice_v3\/(profile|pra_v2)\//, (route) => route.fulfill({ json: { message: 'Busy' } }));
  const answered = page.waitForResponse('**/microservice_v3/pra_v2/**');
  await page.reload();
  await answered;
  await page.waitForTimeout(500);
  await expect(page.getByText('Welcome, Asha!')).toBeVisible();
  await expect(page.getByText('Unlock Now')).toBeHidden();
});

test('a plan that is refused late takes nothing away from somebody who is typing', async ({ page, server }) => {
  await signIn(page, server, people.asha);
  await expect(page.getByText('Welcome, Asha!')).toBeVisible();
  let typed = false;
  await page.route('**/microservice_v3/pra_v2/**', async (route) => {
    await expect.poll(() => typed).toBe(true);
    await route.fulfill({ status: 500, body: 'The server is having a bad moment.' });
  });
  await page.reload();
  await page.getByRole('button', { name: 'Quick entries' }).click();
  await page.getByRole('button', { name: 'Medicines', exact: true }).click();
  await page.getByRole('button', { name: 'Add a medicine' }).click();
  await page.getByRole('textbox', { name: 'Medicine' }).fill('metf');
  const refused = page.waitForResponse('**/microservice_v3/pra_v2/**');
  typed = true;
  await refused;
  await page.waitForTimeout(500);
  await expect(page.getByRole('textbox', { name: 'Medicine' })).toHaveValue('metf');
});
