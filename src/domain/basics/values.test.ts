import * as values from './values';

const { checkObjectGivenValue, extractFileNameAndType, hasProperty, isTwoObjectsSame } = values;

test.each([
  ['', false, false, false, false],
  ['a', true, true, true, false],
  [null, false, false, false, false],
  [0, false, false, false, false],
  [5, true, false, true, false],
  [true, true, false, true, true],
  [[], true, false, false, false],
  [{}, true, false, true, false],
  [[0], true, true, true, false],
])('%j has a value as a text: %s, a record: %s, a list: %s, a choice: %s', (value, text, record, list, choice) => {
  expect(values.stringHasValue(value)).toBe(text);
  expect(values.numberHasValue(value)).toBe(text);
  expect(values.objectHasValue(value)).toBe(record);
  expect(values.arrayHasValue(value)).toBe(list);
  expect(values.booleanHasValue(value)).toBe(choice);
});

test.each([
  [{ name: null, team: [null, { role: null, id: 1 }, null] }, { team: [{ id: 1 }] }],
  [
    { steps: [4000, null, 0], days: ['Monday', null] },
    { steps: [4000, null, 0], days: ['Monday'] },
  ],
  [
    [[null], [{ id: 2 }, null]],
    [[], [{ id: 2 }]],
  ],
  ['null', 'null'],
  [null, null],
])('%j without its nulls is %j', (value, read) => expect(values.withoutNulls(value)).toStrictEqual(read));

test.each([
  [{ a: undefined }, 'a', true],
  [{}, 'toString', false],
  [null, 'a', false],
])('%j has its own "%s": %s', (record, key, has) => expect(hasProperty(record, key)).toBe(has));

test.each([
  [{ city: 'CHENNAI' }, 'Chennai', true],
  [{ count: 12 }, '12', true],
  [{ city: null }, 'null', false],
  [{ city: null }, null, false],
  [{}, '', false],
])('%j holds %j: %s', (record, value, holds) => expect(checkObjectGivenValue(record, value)).toBe(holds));

const list = [1];

test.each<[Record<string, unknown>, Record<string, unknown>, boolean]>([
  [{ a: 1, b: list }, { b: list, a: 1 }, true],
  [{ a: [1] }, { a: [1] }, false],
  [{ a: undefined }, { b: undefined }, false],
  [{ a: 1 }, { a: 1, b: 2 }, false],
])('%j and %j are the same: %s', (one, other, same) => expect(isTwoObjectsSame(one, other)).toBe(same));

test.each([
  ['file:///data/user.0/lunch.JPG', 'lunch.JPG', 'image/jpeg'],
  ['plate.one.png', 'plate.one.png', 'image/png'],
  ['/reports/blood.pdf', 'blood.pdf', 'unknown'],
])('the file of %s', (path, fileName, fileType) =>
  expect(extractFileNameAndType(path)).toEqual({ fileName, fileType }),
);
