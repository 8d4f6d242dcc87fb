import { Directory, File, Paths } from 'expo-file-system';
import { escapedAddress } from '@/domain/files/fileNames';
import type { SentPictures } from './types';

export type * from './types';

const folder = new Directory(Paths.document, 'sent');

export const sentPictures: SentPictures = {
  async find(name) {
    const file = new File(folder, name);
    return file.exists ? file.uri : undefined;
  },
  async fetch(name, address, onProgress) {
    if (!folder.exists) folder.create({ intermediates: true });
    // Half a picture never gets the picture's name.
    const part = new File(folder, `${name}.part`);
    try {
      const fetched = await File.downloadFileAsync(escapedAddress(address), part, {
        idempotent: true,
        onProgress: ({ bytesWritten, totalBytes }) => totalBytes > 0 && onProgress(bytesWritten / totalBytes),
      });
      const file = new File(folder, name);
      if (file.exists) file.delete();
      await fetched.move(file);
      return new File(folder, name).uri;
    } catch {
      if (part.exists) part.delete();
      return undefined;
    }
  },
  async clear() {
    if (folder.exists) folder.delete();
  },
};
