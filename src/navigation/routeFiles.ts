import type { Catalogue } from '@/routes';

declare const require: {
  context(
    folder: string,
    deep: boolean,
    names: RegExp,
  ): { (path: string): Record<string, Catalogue>; keys(): string[] };
};

const files = require.context('../screen', true, /^\.\/[^/]+\/routes\.ts$/);

/** Every feature's `routes.ts`: a new feature is found without being listed anywhere. */
export const routeFiles: Record<string, Catalogue>[] = files.keys().map((path) => files(path));
