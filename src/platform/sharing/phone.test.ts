/*
 * Runs the phone's fetchToShare on a file system that is only a set of addresses, and checks which
 * folders remain. Creating a folder adds its address and deleting takes it out. The faked download
 * adds nothing, so the set holds folders alone.
 */
import { File } from 'expo-file-system';
import { shareAsync } from 'expo-sharing';
import { fetchToShare } from './index.native';

/**
 * Jest lifts the mock factories above the imports and lets them name an outside variable only if
 * it begins with "mock".
 */
const mockFolders = new Set<string>();

jest.mock('expo-sharing', () => ({ shareAsync: jest.fn(async () => undefined) }));
jest.mock('expo-file-system', () => {
  class Entry {
    uri: string;
    constructor(...parts: (string | Entry)[]) {
      this.uri = parts.map((part) => (typeof part === 'string' ? part : part.uri)).join('/');
    }
    get exists() {
      return this.uri === 'file:///cache' || mockFolders.has(this.uri);
    }
    get name() {
      return this.uri.slice(this.uri.lastIndexOf('/') + 1);
    }
    /**
     * Gives the whole set whichever folder is asked, which is enough while all of them lie in the
     * cache.
     */
    list = () => [...mockFolders].map((uri) => new Entry(uri));
    create = () => mockFolders.add(this.uri);
    delete = () => mockFolders.delete(this.uri);
  }
  return {
    Directory: Entry,
    File: Object.assign(Entry, { downloadFileAsync: jest.fn() }),
    Paths: { cache: new Entry('file:///cache') },
  };
});

const { signal } = new AbortController();
const fetchIt = (name: string) =>
  fetchToShare(`https://files.example/${name}`, { name, type: 'application/pdf' }, signal);

beforeEach(() => {
  mockFolders.clear();
  jest.mocked(File.downloadFileAsync).mockImplementation(async (_, file) => file as File);
});

test('a shared file stays for the app that reads it, until the next one is shared', async () => {
  // The time names the folder: 1 gives shared-1, 2 gives shared-2.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(1);
  await (await fetchIt('a.pdf')).share();
  expect(shareAsync).toHaveBeenCalledWith('file:///cache/shared-1/a.pdf', { mimeType: 'application/pdf' });
  expect([...mockFolders]).toEqual(['file:///cache/shared-1']);
  clock.mockReturnValue(2);
  await fetchIt('b.pdf');
  expect([...mockFolders]).toEqual(['file:///cache/shared-2']);
  clock.mockRestore();
});

test('a file that breaks off leaves nothing behind', async () => {
  // The folder has been created by then, so an empty set shows that it was deleted again.
  jest.mocked(File.downloadFileAsync).mockRejectedValueOnce(new Error('The connection was lost.'));
  await expect(fetchIt('a.pdf')).rejects.toThrow();
  expect(mockFolders.size).toBe(0);
});
