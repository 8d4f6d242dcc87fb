import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium, type Browser } from '@playwright/test';
import { LocalServer } from '../e2e/harness';
import { browserPath } from './browser';
import { buildForBrowser, runExpo } from './build';

/**
 * Opens the app's first page and an empty app of the same framework in turn, in one browser
 * slowed down to a modest phone, and prints how they compare.
 */
const rounds = 7;
const slowdown = 4;

interface Visit {
  bytes: number;
  milliseconds: number;
}

async function visit(browser: Browser, url: string, readyText: RegExp): Promise<Visit> {
  const context = await browser.newContext({ viewport: { width: 375, height: 812 } });
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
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

function median(values: number[]) {
  return [...values].sort((one, other) => one - other)[Math.floor(values.length / 2)] ?? 0;
}

async function main() {
  const emptyFolder = mkdtempSync(join(tmpdir(), 'tavo-empty-'));
  const ours = await LocalServer.onFreePort();
  const empty = await LocalServer.onFreePort();
  const browser = await chromium.launch({ executablePath: await browserPath() });
  try {
    buildForBrowser();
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
      const mine = median(app.map((one) => one[what]));
      const other = median(bare.map((one) => one[what]));
      console.log(
        `First page, ${what === 'bytes' ? 'loaded' : 'until it can be used'}: ` +
          `${Math.round(mine / scale)} ${unit}, empty app ${Math.round(other / scale)} ${unit}, ` +
          `ratio ${(mine / other).toFixed(2)}`,
      );
    }
  } finally {
    await browser.close();
    await Promise.all([ours.stop(), empty.stop()]);
    rmSync(emptyFolder, { recursive: true, force: true });
  }
}

void main();
