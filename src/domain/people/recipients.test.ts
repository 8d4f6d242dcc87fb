/*
 * Checks the pure functions that build a choice of people, pick the controls beside the list,
 * search lists and word file sizes.
 */
import {
  afterControl,
  bytesToMegaBytes,
  controlsFor,
  firstControls,
  searchedData,
  tapped,
  withAll,
} from './recipients';

const on = (userId: string, planId = 'A') => ({ userId, planId });
const [asha, devi, kiran] = [on('asha'), on('devi'), on('kiran')];

// Entries merge by person and plan in a Map, so devi, chosen before, keeps the first place and
// isn't doubled.
test('"Select All" adds those who are shown, and keeps whoever the filter hides', () => {
  const { chosen, controls } = afterControl('Select All', 'Any', [devi], [asha, devi, kiran]);
  expect(chosen).toEqual([devi, asha, kiran]);
  expect(controlsFor(controls, 'Any', 3)).toEqual(['Remove All']);
  // With a search that finds nobody.
  expect(afterControl('Select All', 'Any', [devi], []).chosen).toEqual([devi]);
  // Removing ignores the shown list: even an empty one clears the whole choice.
  expect(afterControl('Remove All', 'Any', chosen, []).chosen).toEqual([]);
});

// Adding compares person and plan, but a tap compares the person alone, so both of asha's entries
// go at once.
test('a person on two plans stands twice, and goes with one tap', () => {
  const both = withAll([asha, devi], [on('asha', 'B')]);
  expect(both).toEqual([asha, devi, on('asha', 'B')]);
  expect(tapped(both, asha)).toEqual([devi]);
  expect(tapped([devi], asha)).toEqual([devi, asha]);
});

test('after a change of the plan there are two controls, until the next choice', () => {
  expect(controlsFor(firstControls, 'Any', 0)).toEqual(['Select All']);
  expect(controlsFor(firstControls, 'A', 0)).toEqual(['Select All']);
  expect(controlsFor(firstControls, 'A', 2)).toEqual(['Select All', 'Remove All']);
  expect(controlsFor({ plan: 'A', label: 'Select All' }, 'A', 2)).toEqual(['Select All']);
});

/**
 * An empty text returns all four, even the untitled one; any other text skips a missing title.
 */
const lists = ['ABC list', 'cabin', '', undefined].map((title) => ({ broadcastDTOList: { title } }));
test.each([
  ['', 4],
  ['ab', 2],
  [' ', 1],
  ['nobody', 0],
])('a search for "%s" finds %i lists', (text, count) => {
  expect(searchedData(text, lists, 'title', true)).toHaveLength(count);
  expect(searchedData(text, undefined, 'title')).toEqual([]);
});

// 9,999,999 is still counted in MB, and 9.999999 rounded to two decimals gives 10.
test.each([
  [0, '0 Bytes'],
  [999, '999 Bytes'],
  [1000, '1 KB'],
  [1234, '1.23 KB'],
  [1500, '1.5 KB'],
  [9_999_999, '10 MB'],
  [10_000_000, '10 MB'],
])('%i bytes are %s', (bytes, text) => expect(bytesToMegaBytes(bytes)).toBe(text));
