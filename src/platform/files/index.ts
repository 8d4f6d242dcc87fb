import type { DownloadFolder } from './types';

export type * from './types';

/** A browser keeps what it has loaded by itself. */
export const downloadFolder: DownloadFolder | undefined = undefined;
