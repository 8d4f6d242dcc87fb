import { Directory, File, Paths } from 'expo-file-system';
import { shareAsync } from 'expo-sharing';
import { escapedAddress } from '@/domain/files/fileNames';
import { deleteNamed } from '../files/deleteNamed';
import type { FetchedFile } from './types';

export type * from './types';

/**
 * Fetches a file into a folder of its own, to hand it to another app. It stays until the next one is shared: Android
 * closes its sheet as soon as an app is chosen, which then begins to read.
 */
export async function fetchToShare(
  address: string,
  { name, type }: { name: string; type?: string },
  signal: AbortSignal,
): Promise<FetchedFile> {
  deleteNamed(Paths.cache, /^shared-/);
  const folder = new Directory(Paths.cache, `shared-${Date.now()}`);
  try {
    folder.create();
    const file = await File.downloadFileAsync(escapedAddress(address), new File(folder, name));
    if (signal.aborted) throw new Error('The file came too late.');
    return {
      share: () => shareAsync(file.uri, { mimeType: type }),
    };
  } catch (error) {
    if (folder.exists) folder.delete();
    throw error;
  }
}
