import { File } from 'expo-file-system';
import type { DownloadProgress } from 'expo-file-system';
import { downloadFolder } from './index.native';

jest.mock('expo-file-system', () => {
  class Entry {
    uri: string;
    exists = false;
    constructor(...parts: (string | Entry)[]) {
      this.uri = parts.map((part) => (typeof part === 'string' ? part : part.uri)).join('/');
    }
    createDirectory = () => new Entry();
    createFile = (name: string) => new Entry(this, name);
  }
  return {
    Directory: Entry,
    File: Object.assign(Entry, { downloadFileAsync: jest.fn() }),
    Paths: { document: new Entry('file:///documents') },
  };
});

interface Transfer {
  reports: DownloadProgress[];
  size?: number;
}

const at = (bytesWritten: number, totalBytes: number) => ({ bytesWritten, totalBytes });

test.each<[string, Transfer, boolean | 'fails']>([
  ['of the promised length is whole', { reports: [at(10, 100), at(100, 100)], size: 100 }, true],
  ['without a promised length is whole', { reports: [at(10, -1), at(100, 100)], size: 100 }, true],
  ['shorter than promised is not', { reports: [at(10, 100), at(60, 60)], size: 60 }, false],
  ['that breaks off is not', { reports: [at(10, -1)] }, false],
  ['that never begins fails', { reports: [] }, 'fails'],
])('a transfer %s', async (_, { reports, size }, outcome) => {
  jest.mocked(File.downloadFileAsync).mockImplementationOnce(async (_address, _file, options) => {
    reports.forEach((report) => options?.onProgress?.(report));
    if (size === undefined) throw new Error('The connection was lost.');
    return Object.assign(new File(), { size });
  });
  const transfer = downloadFolder!.fetchInto('picture.part', 'https://files.example/picture.jpg');
  expect(await transfer.catch(() => 'fails')).toBe(outcome);
});
