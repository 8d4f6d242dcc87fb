import type { DownloadFolder } from '@/platform/files';
import { checkFile, downloadFile } from './downloads';

type Outcome = 'whole' | 'half' | 'refused';

/** A phone's folder whose transfers end as the test says, the last way over and over. */
class TestFolder implements DownloadFolder {
  path = '/downloads/Tavo.fit';
  files = new Map<string, string>();
  outcomes: Outcome[] = ['whole'];
  transfers = 0;
  has = (name: string) => this.files.has(name);
  remove = (name: string) => void this.files.delete(name);
  async fetchInto(name: string, address: string) {
    this.transfers += 1;
    const outcome = this.outcomes.length > 1 ? this.outcomes.shift() : this.outcomes[0];
    if (outcome === 'refused') throw new Error('response has status: 404');
    this.files.set(name, outcome === 'half' ? 'half' : address);
    return outcome === 'whole';
  }
  rename(name: string, newName: string) {
    this.files.set(newName, this.files.get(name) ?? '');
    this.files.delete(name);
  }
}

let mockFolder: TestFolder | undefined;
jest.mock('@/platform/files', () => ({
  get downloadFolder() {
    return mockFolder;
  },
}));

const sent = '2024-05-01T10:15:30.400Z';
const picture = 'https://files.example/chat/photo.jpeg?size=2#top';
const settled = () => new Promise(setImmediate);

beforeEach(() => {
  mockFolder = new TestFolder();
});

async function fileFor(address: string, date = sent) {
  await downloadFile(address, date);
  await settled();
  return (await checkFile(address, date)).filePath;
}

test.each([
  [picture, 'Tavo.fit1714558530400.jpeg'],
  ['https://files.example/chat/photo.final.PNG', 'Tavo.fit1714558530400.PNG'],
  ['https://files.example/chat.d/photo', 'Tavo.fit1714558530400'],
  ['https://files.example', 'Tavo.fit1714558530400'],
  ['https://files.example/photo.jpg/../../secrets', 'Tavo.fit1714558530400'],
  ['https://files.example/photo.%2e%2e%2fsecrets', 'Tavo.fit1714558530400'],
  ['https://files.example/photo.endless', 'Tavo.fit1714558530400'],
])('%s is kept as %s', async (address, name) => {
  expect(await fileFor(address)).toBe(`/downloads/Tavo.fit/${name}`);
});

test.each([
  ['file:///data/user/0/fit.tavo.app/databases/session.db', sent],
  [picture, 'yesterday'],
])('%s of %s is never fetched', async (address, date) => {
  expect(await fileFor(address, date)).toBeNull();
  expect(mockFolder?.transfers).toBe(0);
});

test.each<[string, Outcome[], number, boolean]>([
  ['that breaks off is begun again', ['half', 'half', 'whole'], 3, true],
  ['that always breaks off is given up and leaves nothing', ['half'], 4, false],
  ['that is refused is not tried again', ['refused'], 1, false],
  ['that breaks off and is then refused leaves nothing', ['half', 'refused'], 2, false],
])('a transfer %s', async (_, outcomes, transfers, isKept) => {
  mockFolder!.outcomes = outcomes;
  expect((await fileFor(picture)) !== null).toBe(isKept);
  expect(mockFolder?.transfers).toBe(transfers);
  expect([...mockFolder!.files.values()]).toEqual(isKept ? [picture] : []);
});

test('two calls for one picture share a transfer, and a later one may try again', async () => {
  mockFolder!.outcomes = ['refused', 'whole'];
  await Promise.all([downloadFile(picture, sent), downloadFile(picture, sent)]);
  await settled();
  expect(mockFolder?.transfers).toBe(1);
  expect(await fileFor(picture)).not.toBeNull();
});

test('without a folder of its own the app shows the address', async () => {
  mockFolder = undefined;
  expect(await fileFor(picture)).toBeNull();
});
