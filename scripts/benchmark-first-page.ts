import { mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { chromium, type Browser } from '@playwright/test';
import { LocalServer, people, signIn } from '../e2e/harness';
import { findBrowser } from './browser';
import { buildForBrowser, runExpo } from './build';
import { middle, slowDown } from './slowPhone';

/**
 * Opens the app's first page and an empty app of the same framework in turn, in one browser
 * slowed down to a modest phone, and prints how they compare. Then the way back to the dashboard
 * after a reload, and the size of the file that all pages share.
 */
const rounds = 7;

interface Visit {
  bytes: number;
  milliseconds: number;
}

async function visit(browser: Browser, url: string, readyText: RegExp): Promise<Visit> {
  const context = await browser.newContext({ viewport: { width: 375, height: 812 } });
  const page = await context.newPage();
  const session = await slowDown(page);
  await session.send('Network.enable');
  let bytes = 0;
  session.on('Network.loadingFinished', (event) => (bytes += event.encodedDataLength));

  const start = performance.now();
  await page.goto(url, { waitUntil: 'commit' });
  await page.getByText(readyText).first().waitFor({ state: 'visible' });
  const milliseconds = performance.now() - start;
  // Fonts and pictures may still be on their way. The page keeps a connection open, so it is never idle.
  await page.waitForTimeout(500);
  await context.close();
  return { bytes, milliseconds };
}

/** How long a reload takes until somebody who is signed in sees the dashboard. */
async function reloads(browser: Browser, server: LocalServer): Promise<number[]> {
  const page = await browser.newPage({ baseURL: server.url, viewport: { width: 375, height: 812 } });
  const dashboard = page.getByText('Welcome, Asha!');
  await signIn(page, server, people.asha);
  await dashboard.waitFor();
  // The first look loads and stores what the later ones begin with.
  await page.waitForTimeout(3000);
  await slowDown(page);
  const times: number[] = [];
  for (let round = 0; round < rounds; round++) {
    const start = performance.now();
    await page.reload({ waitUntil: 'commit' });
    await dashboard.waitFor();
    times.push(performance.now() - start);
    await page.waitForTimeout(1000);
  }
  await page.close();
  return times;
}

/** The script that every page loads after the very first one. */
function sharedScript(appFolder: string): Buffer {
  const folder = join(appFolder, '_expo', 'static', 'js', 'web');
  const name = readdirSync(folder).find((file) => /^__common-.*\.js$/.test(file));
  if (!name) throw new Error('The build has no file that all pages share.');
  return readFileSync(join(folder, name));
}

async function main() {
  const emptyFolder = mkdtempSync(join(tmpdir(), 'tavo-empty-'));
  const ours = await LocalServer.onFreePort();
  const empty = await LocalServer.onFreePort();
  const browser = await chromium.launch(await findBrowser());
  try {
    const appFolder = buildForBrowser();
    runExpo(['export', '--platform', 'web', '--output-dir', emptyFolder], join(__dirname, 'empty-app'));
    await Promise.all([ours.start(), empty.start({ APP_FOLDER: emptyFolder })]);

    const app: Visit[] = [];
    const bare: Visit[] = [];
    for (let round = 0; round < rounds; round++) {
      app.push(await visit(browser, ours.url, /Location/i));
      bare.push(await visit(browser, empty.url, /Empty/));
    }
    for (const [what, unit] of [
      ['bytes', 'kB'],
      ['milliseconds', 'ms'],
    ] as const) {
      const scale = unit === 'kB' ? 1000 : 1;
      const mine = middle(app.map((one) => one[what]));
      const other = middle(bare.map((one) => one[what]));
      console.log(
        `First page, ${what === 'bytes' ? 'loaded' : 'until it can be used'}: ` +
          `${Math.round(mine / scale)} ${unit}, empty app ${Math.round(other / scale)} ${unit}, ` +
          `ratio ${(mine / other).toFixed(2)}`,
      );
    }
    console.log(`Reload until the dashboard shows: ${Math.round(middle(await reloads(browser, ours)))} ms`);
    const shared = sharedScript(appFolder);
    const [whole, packed] = [shared, gzipSync(shared)].map(({ length }) => Math.round(length / 1000));
    console.log(`File that all pages share: ${whole} kB, ${packed} kB compressed`);
  } finally {
    await browser.close();
    await Promise.all([ours.stop(), empty.stop()]);
    rmSync(emptyFolder, { recursive: true, force: true });
  }
}

void main();
