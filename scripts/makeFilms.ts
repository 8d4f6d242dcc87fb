import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { chromium } from '@playwright/test';
import { findBrowser } from './browser';

/**
 * Draws and records the films of the demo content, each with a still, into `server/content/films`.
 * They are kept in the project, so that the local server needs no browser. Names as arguments make only those.
 */
async function main(wanted: string[]) {
  const browser = await chromium.launch(await findBrowser());
  const page = await browser.newPage();
  await page.addScriptTag({ path: join(__dirname, 'films', 'studio.js') });
  const names = wanted.length > 0 ? wanted : await page.evaluate<string[]>('filmNames');
  for (const name of names) {
    const { film, still } = await page.evaluate<{ film: string; still: string }>(`record(${JSON.stringify(name)})`);
    const file = (ending: string) => join(__dirname, '..', 'server', 'content', 'films', `${name}.${ending}`);
    writeFileSync(file('mp4'), Buffer.from(film, 'base64'));
    writeFileSync(file('jpg'), Buffer.from(still, 'base64'));
    console.log(`${name}: ${Math.round((film.length * 0.75) / 1000)} kB`);
  }
  await browser.close();
}

void main(process.argv.slice(2));
