import type { Page } from '@playwright/test';
import { expect, type LocalServer } from './harness';

/** Opens a page as a tapped message of its kind does. */
export async function openedBy(page: Page, server: LocalServer, type: string, name = '') {
  const body = `A message of the kind ${type}`;
  // The app may not listen yet when its first page stands.
  await expect(async () => {
    await server.push({ data: { type, name }, notification: { title: 'Tavo.fit', body } });
    await page.getByText(body).first().click({ timeout: 1500 });
  }).toPass();
}
