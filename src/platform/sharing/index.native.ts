import { Directory, File, Paths } from 'expo-file-system';
import { shareAsync } from 'expo-sharing';
import type { FetchedFile } from './types';

export type * from './types';

/** Fetches a file into a folder of its own, to hand it to another app. */
export async function fetchToShare(
  address: string,
  { name, type }: { name: string; type?: string },
  signal: AbortSignal,
): Promise<FetchedFile> {
  const folder = new Directory(Paths.cache, `shared-${Date.now()}`);
  const remove = () => folder.exists && folder.delete();
  try {
    folder.create();
    const file = await File.downloadFileAsync(address, new File(folder, name));
    if (signal.aborted) throw new Error('The file came too late.');
    return {
      async share() {
        try {
          await shareAsync(file.uri, { mimeType: type });
        } finally {
          remove();
        }
      },
    };
  } catch (error) {
    remove();
    throw error;
  }
}
