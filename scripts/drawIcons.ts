import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { chromium } from '@playwright/test';
import { findBrowser } from './browser';

const [blue, teal] = ['#0c608a', '#2ac5cc'];

/** The first letter of the word mark and its dot, in a field of 32 by 32. */
const letter = (dot: string) => `
  <path d="M8 9h16M16 9v14" stroke="#fff" stroke-width="4" stroke-linecap="round" fill="none" />
  <circle cx="22.5" cy="21.5" r="3" fill="${dot}" />`;

/** Phones cut round or square pieces out of an icon, so its letter keeps away from the edge. */
const inTheMiddle = (share: number, drawing: string) =>
  `<g transform="translate(${16 * (1 - share)} ${16 * (1 - share)}) scale(${share})">${drawing}</g>`;

const icons = {
  icon: { size: 1024, drawing: `<rect width="32" height="32" fill="${blue}" />${letter(teal)}` },
  'icon-android': { size: 1024, drawing: inTheMiddle(0.72, letter(teal)) },
  // Android colours these itself and looks only at what is covered.
  'icon-one-colour': { size: 1024, drawing: inTheMiddle(0.72, letter('#fff')) },
  notification: { size: 96, drawing: inTheMiddle(1.25, letter('#fff')) },
  splash: { size: 512, drawing: `<rect width="32" height="32" rx="8" fill="${blue}" />${letter(teal)}` },
};

/** Draws the app's icons into `src/assets/icons`. They are kept in the project, as builds need no browser. */
async function main() {
  const folder = join(__dirname, '..', 'src', 'assets', 'icons');
  mkdirSync(folder, { recursive: true });
  const browser = await chromium.launch(await findBrowser());
  for (const [name, { size, drawing }] of Object.entries(icons)) {
    const page = await browser.newPage({ viewport: { width: size, height: size } });
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 32 32" width="${size}">${drawing}</svg>`;
    await page.setContent(`<style>body { margin: 0 } svg { display: block }</style>${svg}`);
    await page.screenshot({ path: join(folder, `${name}.png`), omitBackground: true });
    await page.close();
  }
  await browser.close();
}

void main();
