import type { Route } from '@playwright/test';
import { expect, people, signIn, signInHere, test } from './harness';
import { openedBy } from './openedBy';

test('a reload keeps the person, and shows name and plan before any reply', async ({ page, server }) => {
  await signIn(page, server, people.asha);
  await expect(page.getByText('Welcome, Asha!')).toBeVisible();
  const kept = () => page.evaluate(() => localStorage.getItem('root') ?? '');
  await expect.poll(kept).toContain('dietRegime');
  await server.fault({ path: '/microservice_v3', hang: true, times: 50 });
  await server.fault({ path: '/data_capture_v2', hang: true, times: 50 });
  await page.reload();
  await expect(page.getByText('Welcome, Asha!')).toBeVisible();
});

test('nothing of the earlier person is left for the next one', async ({ page, server }) => {
  await signIn(page, server, '9000000409');
  await server.push({ notification: { title: 'Meera', body: 'Ravi, your results are here' } });
  await expect(page.getByText('Ravi, your results are here')).toBeVisible();
  await page.getByRole('button', { name: 'Log out' }).click();
  await expect(page.getByText('would like to access your location')).toBeVisible();
  await expect(page.getByText(/Ravi/)).toBeHidden();
  const kept = () => page.evaluate(() => JSON.stringify({ ...localStorage }));
  await expect.poll(kept).not.toContain('ravi@tavo.example');
  expect(await kept()).not.toContain('Ravi');

  await signIn(page, server, people.asha);
  await expect(page.getByText('Welcome, Asha!')).toBeVisible();
});

test('whoever signs in next finds nothing of what the person before was in the middle of', async ({ page, server }) => {
  test.slow();
  /** What stands on a page once it is loaded, by the kind of message that opens it. */
  const pages = {
    healthcoachchatdetail: /double the dal|^No messages yet/,
    addmedications: 'Search for your medicine',
    'goaloverview-health': /^Latest: /,
    report: 'View Records',
    selftest: 'Please enter your Weight',
  };
  const shown: string[] = [];
  const look = async () => {
    for (const [kind, words] of Object.entries(pages)) {
      await openedBy(page, kind, 'weight');
      await expect(page.getByText(words).filter({ visible: true })).toBeVisible();
      const typed = await page
        .locator('input, textarea')
        .evaluateAll((fields) => fields.map((field) => (field as HTMLInputElement).value));
      shown.push([await page.locator('body').innerText(), ...typed].join('\n'));
      const field = page.getByRole('textbox').filter({ visible: true }).first();
      if (await field.isVisible()) await field.fill('77');
    }
  };
  await signIn(page, server, people.asha);
  await look();
  expect(shown.join('\n')).toMatch(/double the dal/);
  await page.context().clearCookies();
  await server.push({ notification: { title: 'Meera', body: 'Asha, your results are here' } });
  await page.getByRole('alertdialog', { name: 'You have been signed out' }).getByRole('button', { name: 'OK' }).click();

  await signInHere(page, server, '9000000206');
  await expect(page.getByText('Welcome, Kavya!')).toBeVisible();
  shown.length = 0;
  await look();
  for (const text of shown) expect(text).not.toMatch(/Asha|Raman|double the dal|^77$/m);
});

test('a refusal that the earlier person waited for signs nobody out', async ({ page, server }) => {
  await signIn(page, server, people.asha);
  await page.getByRole('tab', { name: 'Progress' }).click();
  await page.getByRole('button', { name: 'Got it' }).click();
  const held = new Promise<Route>((resolve) => void page.route('**/data_capture_v2/**', resolve, { times: 1 }));
  await page.getByRole('tab', { name: 'Present Week to Date' }).click();
  const late = await held;
  await page.getByRole('tab', { name: 'Profile' }).click();
  await page.getByRole('button', { name: 'Logout' }).click();

  await signInHere(page, server, people.withoutPlan);
  await expect(page.getByText('Welcome, Kiran!')).toBeVisible();
  await late.fulfill({ status: 401, body: 'Your session has ended.' });
  await page.waitForTimeout(1000);
  await expect(page.getByText('You have been signed out')).toBeHidden();
  await expect(page.getByText('Welcome, Kiran!')).toBeVisible();
});

test('a session that the server no longer knows ends with a word', async ({ page, server }) => {
  await signIn(page, server, people.asha);
  await expect(page.getByText('Welcome, Asha!')).toBeVisible();
  await page.context().clearCookies();
  await page.reload();
  await expect(page.getByRole('alertdialog', { name: 'You have been signed out' })).toBeVisible();
  await expect(page.getByText('Welcome, Asha!')).toBeHidden();
});

test('a coach gets the tabs of coaches, a participant those of participants', async ({
  page,
  server,
  browser,
  baseURL,
}) => {
  const tabs = (open: typeof page) => open.getByRole('tablist').last().getByRole('tab');
  await signIn(page, server, people.coach);
  await expect(tabs(page)).toHaveCount(3);
  const other = await browser.newPage({ baseURL, viewport: { width: 375, height: 812 } });
  await signIn(other, server, people.asha);
  await expect(tabs(other)).toHaveCount(6);
  await other.close();
});

test('without the server the pages say so, and recover when it is back', async ({ page, server }) => {
  // Whoever spares data gets no page's code before opening it.
  await page.addInitScript(() => Object.defineProperty(navigator, 'connection', { value: { saveData: true } }));
  await signIn(page, server, people.asha);
  await expect(page.getByText('Welcome, Asha!')).toBeVisible();
  await server.stop();
  await page.getByRole('tab', { name: 'Progress' }).click();
  await expect(page.getByText(/couldn't be opened/)).toBeVisible();
  await server.start();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(page.getByText('Your Progress Tracker')).toBeVisible();

  await server.fault({ path: '/microservice_v3/pra_v2', drop: true, times: 2 });
  const asked = page.waitForEvent('requestfailed', (request) => request.url().includes('/pra_v2/'));
  await page.reload();
  await asked;
  await expect(page.getByText('Welcome, Asha!')).toBeVisible();
});

test("the browser's back button goes back within the app, and leaves it from its first page alone", async ({
  page,
  server,
}) => {
  const before = `${server.url}/favicon.svg`;
  await page.goto(before);
  await signIn(page, server, people.asha);
  await page.getByRole('button', { name: 'Quick entries' }).click();
  await page.getByRole('button', { name: 'Medicines', exact: true }).click();
  const add = page.getByRole('button', { name: 'Add a medicine' });
  for (const press of [() => add.click(), () => add.press('Enter')]) {
    await press();
    await expect(page.getByText('Search for your medicine')).toBeVisible();
    await page.goBack();
    await expect(page.getByText('Set daily reminders')).toBeVisible();
  }
  await page.goBack();
  await expect(page.getByText('Welcome, Asha!')).toBeVisible();
  await page.goForward();
  await expect(page.getByText('Welcome, Asha!')).toBeVisible();
  await page.goBack();
  await expect(page).toHaveURL(before);
});
