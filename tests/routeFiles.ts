import { existsSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import type { Catalogue } from '@/routes';

const features = join(__dirname, '..', 'src', 'screen');

/** What the bundler finds by itself, found for the tests. */
export const routeFiles: Record<string, Catalogue>[] = readdirSync(features)
  .map((feature) => join(features, feature, 'routes.ts'))
  .filter((file) => existsSync(file))
  .map((file) => jest.requireActual(file));
