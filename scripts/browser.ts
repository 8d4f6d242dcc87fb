import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium, type LaunchOptions } from '@playwright/test';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

/** Whether a browser starts from where its maker installs it: each system has its own place. */
const isInstalled = (channel: string) =>
  chromium.launch({ channel }).then(
    (browser) => browser.close().then(() => true),
    () => false,
  );

/** A browser for the walks: the one named in CHROMIUM_PATH, else one on PATH, the packaged one, Chrome or Edge. */
export async function findBrowser(): Promise<Pick<LaunchOptions, 'executablePath' | 'channel'>> {
  if (process.env.CHROMIUM_PATH) return { executablePath: process.env.CHROMIUM_PATH };
  for (const folder of (process.env.PATH ?? '').split(delimiter)) {
    for (const name of names) {
      const path = join(folder, name);
      if (existsSync(path)) return { executablePath: path };
    }
  }
  // The packaged one runs nowhere else.
  if (process.platform === 'linux' && process.arch === 'x64') {
    const { default: packaged } = await import('@sparticuz/chromium');
    return { executablePath: await packaged.executablePath() };
  }
  for (const channel of ['chrome', 'msedge']) {
    if (await isInstalled(channel)) return { channel };
  }
  throw new Error('No browser was found: install Google Chrome or Microsoft Edge, or set CHROMIUM_PATH to a Chromium.');
}
