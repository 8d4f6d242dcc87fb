import { Directory, File, Paths } from 'expo-file-system';
import { Platform } from 'react-native';
import { escapedAddress } from '@/domain/files/fileNames';
import { sentPictures } from '../sentPictures';
import { deleteNamed } from './deleteNamed';
import type { DownloadFolder } from './types';

export type * from './types';

const NAME = 'Tavo.fit';

/** iOS has no public folder for downloads; the app's own documents stand in. */
const downloads = Platform.OS === 'android' ? new Directory('file:///sdcard/Download') : Paths.document;
const folder = new Directory(downloads, NAME);
const fileNamed = (name: string) => new File(folder, name);

function remove(name: string) {
  const file = fileNamed(name);
  if (file.exists) file.delete();
}

/** Android lets an app write to a public file only once the file is there. */
function emptyFile(name: string): File {
  if (!folder.exists) downloads.createDirectory(NAME);
  remove(name);
  return folder.createFile(name, null);
}

export const downloadFolder: DownloadFolder | undefined = {
  path: folder.uri.replace(/^file:\/\/|\/$/g, ''),
  has: (name) => fileNamed(name).exists,
  async fetchInto(name, address) {
    let received = 0;
    let expected: number | undefined;
    try {
      const { size } = await File.downloadFileAsync(escapedAddress(address), emptyFile(name), {
        idempotent: true,
        headers: { 'Cache-Control': 'no-store' },
        onProgress({ bytesWritten, totalBytes }) {
          received = bytesWritten;
          // The last report repeats the file's own size, so only the first one tells what was promised.
          expected ??= totalBytes;
        },
      });
      return expected === undefined || expected < 0 || size === expected;
    } catch (error) {
      if (received === 0) throw error;
      return false;
    }
  },
  rename(name, newName) {
    remove(newName);
    fileNamed(name).rename(newName);
  },
  remove,
};

/**
 * What the pickers, the camera, the microphone, the share sheet and the reader of documents leave in the cache. Android
 * also keeps the pictures there that were shown.
 */
const personal =
  /^(ImagePicker|DocumentPicker|Camera|ImageManipulator|(Expo)?Audio|image_cache|shared-.+|recording-.+|[\da-f]{40}\.pdf.*)$/;

/** Deletes all files of the person that this phone holds for the app. */
export async function forgetFiles(): Promise<void> {
  deleteNamed(Paths.cache, personal);
  deleteNamed(folder, /^Tavo\.fit/);
  await sentPictures.clear();
}
