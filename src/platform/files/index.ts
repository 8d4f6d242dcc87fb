import { sentPictures } from '../sentPictures';
import type { DownloadFolder } from './types';

export type * from './types';

/** A browser keeps what it has loaded by itself. */
export const downloadFolder: DownloadFolder | undefined = undefined;

/** Deletes all files of the person that this browser holds for the app. */
export const forgetFiles = (): Promise<void> => sentPictures.clear();
