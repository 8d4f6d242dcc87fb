import { expect, type Page } from '@playwright/test';

/** Opens a page as a tapped message of its kind does. */
export async function openedBy(page: Page, type: string, name = '') {
  const body = `A message of the kind ${type}`;
  // The app may not listen yet when its first page stands.
  await expect(async () => {
    await page.request.post('/test/push', {
      data: { data: { type, name }, notification: { title: 'Tavo.fit', body } },
    });
    await page.getByText(body).first().click({ timeout: 1500 });
  }).toPass();
}
