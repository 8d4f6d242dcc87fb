import { File } from 'expo-file-system';
import { shareAsync } from 'expo-sharing';
import { fetchToShare } from './index.native';

const mockDeleted = jest.fn();

jest.mock('expo-sharing', () => ({ shareAsync: jest.fn() }));
jest.mock('expo-file-system', () => {
  class Entry {
    uri: string;
    exists = false;
    constructor(...parts: (string | Entry)[]) {
      this.uri = parts.map((part) => (typeof part === 'string' ? part : part.uri)).join('/');
    }
    create = () => {
      this.exists = true;
    };
    delete = () => mockDeleted(this.uri);
  }
  return {
    Directory: Entry,
    File: Object.assign(Entry, { downloadFileAsync: jest.fn() }),
    Paths: { cache: new Entry('file:///cache') },
  };
});

const { signal } = new AbortController();
const fetchIt = () => fetchToShare('https://files.example/a.pdf', { name: 'a.pdf', type: 'application/pdf' }, signal);

beforeEach(() => {
  mockDeleted.mockReset();
  jest.mocked(File.downloadFileAsync).mockImplementation(async (_, file) => file as File);
});

test.each([
  ['closes', () => Promise.resolve()],
  ['fails', () => Promise.reject(new Error('no app'))],
])('a shared file stays until the sheet %s, and no longer', async (_, sheet) => {
  jest.mocked(shareAsync).mockImplementationOnce(sheet);
  const file = await fetchIt();
  expect(mockDeleted).not.toHaveBeenCalled();
  await file.share().catch(() => undefined);
  expect(shareAsync).toHaveBeenCalledWith(expect.stringMatching(/\/shared-\d+\/a\.pdf$/), expect.anything());
  expect(mockDeleted).toHaveBeenCalledTimes(1);
});

test('a file that breaks off leaves nothing behind', async () => {
  jest.mocked(File.downloadFileAsync).mockRejectedValueOnce(new Error('lost'));
  await expect(fetchIt()).rejects.toThrow('lost');
  expect(mockDeleted).toHaveBeenCalledTimes(1);
});
