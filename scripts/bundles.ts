import { mkdtempSync, readdirSync, rmSync, statSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { runExpo } from './build';

/** Bundles the app for both phones, so that nothing that only works in a browser slips in. */
const folder = mkdtempSync(join(tmpdir(), 'tavo-bundles-'));
try {
  runExpo(['export', '--platform', 'android', '--platform', 'ios', '--output-dir', folder]);
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' });
  for (const platform of ['android', 'ios']) {
    const bundle = files.find((file) => file.includes(join('js', platform)) && file.endsWith('.hbc'));
    if (!bundle) throw new Error(`There is no Hermes bundle for ${platform}.`);
    const megabytes = statSync(join(folder, bundle)).size / 1e6;
    console.log(`${platform}: ${megabytes.toFixed(1)} MB of Hermes bytecode`);
  }
} finally {
  rmSync(folder, { recursive: true, force: true });
}
