import type { Page } from '@playwright/test';
import { pdf } from '../server/files';
import { button, chooseDay, expect, people, signIn, test } from './harness';
import { openedBy } from './openedBy';

const picture = 'server/content/records/blood-test.png';

async function choose(page: Page, source: string, file: Parameters<Page['setInputFiles']>[1]) {
  const chooser = page.waitForEvent('filechooser');
  await button(page, source).click();
  await (await chooser).setFiles(file);
}

test('a PDF and a picture are uploaded, read, shared and deleted', async ({ page, server }) => {
  await signIn(page, server, people.asha);
  await openedBy(page, 'report');
  await button(page, 'Upload Prescription').click();
  await choose(page, 'Choose PDF', {
    name: 'New glasses.PDF',
    mimeType: 'application/pdf',
    buffer: pdf('New glasses', ['For reading.']),
  });
  await expect(page.getByRole('img', { name: 'Page 1' })).toBeVisible();
  await server.fault({ path: '/analytics_v2/report/save' });
  await button(page, 'Confirm').click();
  await expect(page.getByText('Error uploading document. Please try after sometime')).toBeVisible();
  await button(page, 'Ok').click();
  await expect(page.getByRole('img', { name: 'Page 1' })).toBeVisible();
  await server.fault({ path: '/analytics_v2/report/save', status: 413 });
  await button(page, 'Confirm').click();
  await expect(page.getByText('The server is having a bad moment.')).toBeVisible();
  await button(page, 'Ok').click();
  await server.fault({ path: '/analytics_v2/report/save', lose: true });
  await button(page, 'Confirm').click();
  await expect(page.getByText('Please check your network connection')).toBeVisible();
  await button(page, 'Ok').click();
  await button(page, 'Confirm').click();
  await expect(page.getByText('Document uploaded successfully')).toBeVisible();
  await button(page, 'Ok').click();

  await button(page, 'Upload Reports').click();
  await choose(page, 'Choose from Gallery', picture);
  await button(page, 'Confirm').click();
  await button(page, 'Ok').click();

  await button(page, 'View Records').click();
  await button(page, /_blood-test\.png/).click();
  await expect(page.getByRole('img', { name: /blood-test/ })).toBeVisible();
  const download = page.waitForEvent('download');
  await button(page, 'Share').click();
  expect((await download).suggestedFilename()).toMatch(/blood-test\.png$/);
  await button(page, 'Delete').click();
  await server.fault({ path: '/analytics_v2/report/delete', drop: true, times: 2 });
  await button(page, 'Confirm').click();
  await expect(page.getByText('Please check your network connection')).toBeVisible();
  await button(page, 'Delete').click();
  await button(page, 'Confirm').click();
  await expect(page.getByText('View Health Records')).toBeVisible();
  await expect(button(page, /_blood-test\.png/)).toBeHidden();

  await button(page, /^Yearly health check/).click();
  await expect(page.getByRole('link', { name: 'mailto:clinic@tavo.example' })).toBeVisible();
  await button(page, 'Back').click();

  // Ticks of both tabs go in one request.
  await page.getByRole('checkbox', { name: 'Select SCAN.PDF' }).click();
  await page.getByRole('tab', { name: 'Prescription' }).click();
  await button(page, /^New glasses\.PDF/).click();
  await expect(page.getByRole('img', { name: 'Page 1' })).toBeVisible();
  await button(page, 'Back').click();
  await page.getByRole('checkbox', { name: 'Select New glasses.PDF' }).click();
  await button(page, 'Delete').click();
  const deletion = page.waitForRequest('**/report/delete');
  await button(page, 'Confirm').click();
  expect((await deletion).postDataJSON()).toMatchObject({ reportIds: ['document-SCAN.PDF', expect.any(String)] });
  await expect(button(page, /^New glasses/)).toBeHidden();
  await expect(button(page, 'Delete')).toBeHidden();
});

test('a photo is taken and uploaded', async ({ page, server }) => {
  await signIn(page, server, people.asha);
  await openedBy(page, 'report');
  await button(page, 'Upload Reports').click();
  await button(page, 'Open camera').click();
  await button(page, 'Take photo').click();
  await button(page, 'Use photo').click();
  await button(page, 'Confirm').click();
  await expect(page.getByText('Document uploaded successfully')).toBeVisible();
});

test('a report is confirmed once the server has agreed', async ({ page, server }) => {
  await signIn(page, server, people.asha);
  await openedBy(page, 'myreports');
  const email = page.getByRole('textbox', { name: 'Email ID' });
  await email.fill('asha@tavo');
  // Pressed before the check of the address has closed the button or after, it sends nothing.
  await button(page, 'Send Report').dispatchEvent('click');
  await expect(page.getByText('Invalid email address')).toBeVisible();
  await email.fill('Asha@tavo.example');
  await server.fault({ path: '/reporting/report/generate' });
  await button(page, 'Send Report').click();
  await expect(page.getByText('The server is having a bad moment.')).toBeVisible();
  await expect(page.getByText('Report Request Sent')).toBeHidden();

  await button(page, /^Start/).click();
  await chooseDay(page, -8);
  const sent = page.waitForRequest('**/report/generate');
  await button(page, 'Send Report').click();
  const report = (await sent).postDataJSON() as { startDate: string; endDate: string };
  expect(report).toMatchObject({ reportOf: ['ALL'], toSend: 'asha@tavo.example' });
  expect(Date.parse(report.endDate) - Date.parse(report.startDate)).toBe(9 * 86_400_000 - 1);
  await expect(page.getByText('Report will be sent to Asha@tavo.example shortly')).toBeVisible();
  await button(page, 'Got it').click();
  await expect(email).toBeHidden();
});
