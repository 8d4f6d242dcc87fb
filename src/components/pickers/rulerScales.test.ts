import { displayScales, inputScales, ScaleEnum, ScaleEnumB, tickAt, tickLabel, tickOfValue } from './rulerScales';

const { height, weight, waist, weightInLb, heightinCm, waistinCm, weightInLiters } = ScaleEnumB;

test.each([
  ['height', height, '2.0', '5.6', '8.0'],
  ['weight', weight, 30, 65, 150],
  ['waist', waist, '20.0', '22.5', '49.9'],
  ['weight in pounds', weightInLb, 66, 143, 365],
  ['height in centimetres', heightinCm, 60, 137, 359],
  ['waist in centimetres', waistinCm, 50, 110, 249],
  ['water', weightInLiters, 0, 3, 149],
])('%s runs from %s', (_, type, first, usual, last) => {
  const scale = inputScales[type];
  expect([0, scale.defaultIndex, scale.count - 1].map(scale.valueOf)).toEqual([first, usual, last]);
});

test('ten inches follow nine', () => {
  const { valueOf } = inputScales[height];
  expect([45, 46, 47, 48].map(valueOf)).toEqual(['5.9', '5.10', '5.11', '6.0']);
});

test.each([
  [4.9, 0],
  [5, 1],
  [14.9, 1],
  [424.9, 42],
  [425, 43],
  [-3, 0],
  [99999, 72],
])('the offset %s is that of tick %s', (offset, tick) => expect(tickAt(offset, 73)).toBe(tick));

test.each([
  [height, 70, 46],
  [height, 20, 0],
  [height, undefined, 0],
  [height, NaN, 0],
  [waist, 325, 125],
  [weightInLiters, 6, 6],
])('ruler %s starts from the value %s at tick %s', (type, value, tick) => {
  expect(tickOfValue(inputScales[type], value)).toBe(tick);
});

test('labels stand under the long ticks alone', () => {
  const water = inputScales[weightInLiters];
  expect([4, 5, 6, 7, 8].map((tick) => tickLabel(water, tick))).toEqual(['1', '', '', '', '2']);
  const clock = displayScales[ScaleEnum.sugar];
  expect([0, 70, 75, 230].map((tick) => tickLabel(clock, tick))).toEqual(['1', '8', '', '24']);
  expect(clock.valueOf(125)).toBe('13.5');
});
