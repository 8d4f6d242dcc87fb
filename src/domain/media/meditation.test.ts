/*
 * Checks the plain functions behind the meditation page with fixed values, so no player is
 * involved: what a tap orders, how lengths read, and how tracks are grouped by narrator.
 */
import { playingTime, lengthLabel, orderOf, tracksByVoice } from './meditation';
import type { PlayerOrder, Tap } from './meditation';

test.each<[string, Tap, { shown: number; active: number; playing: boolean }, PlayerOrder]>([
  ['a title only shows', { title: 4 }, { shown: 1, active: 1, playing: true }, { shown: 4 }],
  [
    'play after that plays what is shown',
    'play',
    { shown: 4, active: 1, playing: true },
    { shown: 4, skipTo: 4, then: 'play' },
  ],
  ['play pauses what is heard', 'play', { shown: 1, active: 1, playing: true }, { shown: 1, then: 'pause' }],
  ['play goes on', 'play', { shown: 0, active: 0, playing: false }, { shown: 0, then: 'play' }],
  ['next goes from what is shown', 'next', { shown: 4, active: 1, playing: true }, { shown: 5, skipTo: 5 }],
  ['so does previous', 'previous', { shown: 4, active: 1, playing: false }, { shown: 3, skipTo: 3 }],
])('%s', (_, tap, listening, order) => expect(orderOf(listening, tap)).toEqual(order));

// Seconds are rounded up before minutes are split off, so 59.4 becomes 60 and reads 1:00, never
// 0:60.
test.each([
  [0, '0:00'],
  [61.2, '1:02'],
  [59.4, '1:00'],
  [600, '10:00'],
])('%s seconds read %s', (seconds, text) => expect(playingTime(seconds)).toBe(text));

test('tracks stand under their voices, the shorter ones first', () => {
  const track = (oratorName: string, time: string) => ({ track: { oratorName, time } });
  const content = [
    track(' LeelaIyer', '10:00'),
    track('leela iyer', '05:00'),
    track('Nobody', '01:00'),
    track('Leela Iyer', '00:30'),
  ];
  // Kabir Menon has no track and Nobody is not among the narrators, so both drop out of the
  // result.
  const voices = tracksByVoice(content, ['Kabir Menon', 'Leela Iyer']);
  expect(
    voices.map(({ narrator, tracks }) => [narrator, ...tracks.map((entry) => lengthLabel(entry.track ?? {}))]),
  ).toEqual([['Leela Iyer', '30 secs', '5 min', '10 min']]);
  // Without a colon the whole text counts as the minutes, and no second "min" is added.
  expect(lengthLabel({ time: '10 min' })).toBe('10 min');
});
