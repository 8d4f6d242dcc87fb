import { Linking } from 'react-native';
import { clearNotices, currentNotices } from './notices';
import { callNumber, openOutside, openPageOutside } from './openOutside';

beforeEach(clearNotices);
afterEach(() => jest.restoreAllMocks());

test.each([
  ['a page', () => openPageOutside('https://tavo.example/offer'), false, []],
  ['a page that the phone refuses', () => openPageOutside('https://tavo.example/offer'), true, [/couldn't be opened/]],
  ['an offer without an address', () => openPageOutside(null), false, [/couldn't be opened/]],
  [
    'a call, without the blanks of its number, from a device without a telephone',
    () => callNumber('+91 44 40001'),
    true,
    [/call \+914440001$/],
  ],
  [
    'a letter without a mail program',
    () => openOutside('mailto:care@tavo.example?subject=x'),
    true,
    [/care@tavo.example$/],
  ],
])('%s', async (_, open, refused, told) => {
  const opening = jest.spyOn(Linking, 'openURL');
  if (refused) opening.mockRejectedValue(new Error('No program for it'));
  else opening.mockResolvedValue(true);
  await open();
  expect(currentNotices()).toEqual(told.map((text) => expect.objectContaining({ text: expect.stringMatching(text) })));
});
