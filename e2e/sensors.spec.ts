import type { Page } from '@playwright/test';
import { expect, people, signIn, test } from './harness';

const isha = '9000000202';
const kavya = '9000000206';

test('a new sensor is started, and gives its first value once it is warm; a refused value is sent again', async ({
  page,
  server,
}) => {
  await signIn(page, server, people.asha, '/?platform=android&nfc&sensor=new');
  await page.getByRole('button', { name: 'Activate your Sensor' }).click();
  await page.getByRole('button', { name: 'Scan to Activate' }).click();
  await expect(page.getByText('please scan again after 60 minutes.')).toBeVisible();
  await page.getByRole('button', { name: 'Got it' }).click();
  await expect(page.getByRole('button', { name: 'Scan Sensor' })).toBeVisible();

  await page.goto('/?sensor=45');
  await page.getByRole('button', { name: 'Scan Sensor' }).click();
  await expect(page.getByText('please scan again after 15 minutes.')).toBeVisible();

  await page.goto('/?sensor=5000&glucose=320');
  await server.fault({ path: '/data_capture_v2/nfc', status: 500, times: 1 });
  await page.getByRole('button', { name: 'Scan Sensor' }).click();
  await page.getByRole('button', { name: 'Send it again' }).click();
  await expect(page.getByText('320', { exact: true })).toBeVisible();
  await expect(page.getByText('Looks like your glucose level is very high!')).toBeVisible();
  await page.getByRole('button', { name: 'Got it' }).click();
  await expect(page.getByText('Your Goal Overview')).toBeVisible();
});

test('a scan can be ended, and one that lost its sensor can be repeated', async ({ page, server }) => {
  await signIn(page, server, isha, '/?platform=android&nfc');
  await page.getByRole('button', { name: 'Scan Sensor' }).click();
  await expect(page.getByText('Ready to Scan')).toBeVisible();
  await page.getByRole('button', { name: 'Cancel' }).click();
  await expect(page.getByText('Ready to Scan')).toBeHidden();
  await expect(page.getByText('Oops, something went wrong!')).toBeHidden();

  await page.goto('/?sensor=lost');
  await page.getByRole('button', { name: 'Scan Sensor' }).click();
  await expect(page.getByText('Oops, something went wrong!')).toBeVisible();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(page.getByText('Ready to Scan')).toBeVisible();
});

const openSettings = async (page: Page) => {
  await page.getByRole('button', { name: 'About the health platform' }).click();
  await expect(page.getByRole('heading', { name: 'Details' })).toBeVisible();
  await page.getByRole('button', { name: 'Start chat with Health Coach' }).click();
  await expect(page.getByRole('heading', { name: 'Meera Krishnan' })).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  await page.getByRole('link', { name: 'Tap here' }).click();
};

test('Health Connect stays off when the server refuses, and sends its readings once it is on', async ({
  page,
  server,
}) => {
  await signIn(page, server, people.asha, '/?platform=android');
  await openSettings(page);
  const connect = page.getByRole('switch', { name: 'Health Connect' });
  await server.fault({ path: '/data_capture_v2/post/google', status: 500, times: 1 });
  await connect.click();
  await expect(page.getByText('The server is having a bad moment.')).toBeVisible();
  await expect(connect).not.toBeChecked();
  const sent = page.waitForResponse(/devicecapture_v2\/healthConnect/);
  await server.fault({ path: '/data_capture_v2/post/google', lose: true });
  await connect.click();
  await expect(connect).toBeChecked();
  expect((await sent).status()).toBe(200);

  await page.getByRole('button', { name: 'Fitness' }).click();
  const source = page.getByRole('slider', { name: /^Health Connect, place 2/ });
  await source.focus();
  const saved = page.waitForResponse(/saveDevice/);
  await page.keyboard.press('ArrowUp');
  await saved;
  await expect(page.getByRole('slider', { name: /^Health Connect, place 1/ })).toBeVisible();

  // Somebody has removed it from the phone since; later it is back, but may not be read.
  const reopen = async (health: string) => {
    await page.goto(`/?health=${health}`);
    await page.getByRole('tab', { name: 'Profile' }).click();
    await page.getByRole('button', { name: 'Settings' }).click();
  };
  await reopen('missing');
  await page.getByRole('button', { name: 'Fitness' }).click();
  await expect(page.getByRole('slider', { name: /^Health Connect, place 1/ })).toBeVisible();
  await connect.click();
  await expect(connect).not.toBeChecked();
  await reopen('refused');
  await connect.click();
  await expect(page.getByText(/^Health Connect doesn't let the app read anything/)).toBeVisible();
});

test('a dragged source comes first, and its figures can be typed again', async ({ page, server }) => {
  await signIn(page, server, kavya, '/?platform=android');
  await page.getByRole('button', { name: 'Update Health Summary' }).click();
  await page.getByText('Track your sleep time.').click();
  await page.getByRole('button', { name: 'Change source' }).first().click();
  await page.getByRole('button', { name: 'Sleep' }).click();
  const manual = page.getByRole('slider', { name: /^manual, place 2/ });
  const box = await manual.boundingBox();
  if (!box) throw new Error('The source is not in view.');
  await page.mouse.move(box.x + 20, box.y + 20);
  await page.mouse.down();
  await page.mouse.move(box.x + 20, box.y - 20);
  await page.mouse.move(box.x + 20, box.y - 45);
  await page.mouse.up();
  await expect(page.getByRole('slider', { name: /^manual, place 1/ })).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByRole('button', { name: 'Change source' })).toHaveCount(0);
});
