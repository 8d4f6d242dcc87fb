import { execFileSync } from 'node:child_process';
import { rmSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { buildForPhone } from './build';

const folders: Partial<Record<NodeJS.Platform, string>> = { darwin: 'osx-bin', win32: 'win64-bin' };
const compiler = join(
  ...[__dirname, '..', 'node_modules', 'hermes-compiler', 'hermesc'],
  ...[folders[process.platform] ?? 'linux64-bin', 'hermesc'],
);

/** Makes what a release has for both phones, so that nothing slips in that only a browser takes. */
for (const phone of ['android', 'ios'] as const) {
  const bundle = buildForPhone(phone);
  const compiled = bundle.replace(/js$/, 'hbc');
  execFileSync(compiler, ['-emit-binary', '-O', '-w', '-out', compiled, bundle]);
  console.log(`${phone}: ${(statSync(compiled).size / 1e6).toFixed(1)} MB of Hermes bytecode`);
  rmSync(compiled);
}
