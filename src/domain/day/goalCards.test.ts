import { cardFigure, judge, pillarBadge } from './goalCards';
import type { CardTitle } from './goalCards';

const word: [CardTitle, number, string][] = [
  ['Fasting', 69, 'Low'],
  ['Fasting', 70, 'Moderate'],
  ['Fasting', 79, 'Moderate'],
  ['Fasting', 80, 'Controlled'],
  ['Fasting', 130, 'Controlled'],
  ['Fasting', 131, 'Moderate'],
  ['Fasting', 140, 'Moderate'],
  ['Fasting', 141, 'High'],
  ['Post Meal', 79, 'Low'],
  ['Post Meal', 80, 'Moderate'],
  ['Post Meal', 89, 'Moderate'],
  ['Post Meal', 90, 'Controlled'],
  ['Post Meal', 160, 'Controlled'],
  ['Post Meal', 180, 'Moderate'],
  ['Post Meal', 181, 'High'],
];
test.each(word)('%s %i is %s', (title, figure, expected) => expect(judge(title, figure)?.word).toBe(expected));

const colour: [CardTitle, number, string][] = [
  ['Systolic', 120, 'green'],
  ['Systolic', 121, '#FFBF00'],
  ['Systolic', 129, '#FFBF00'],
  ['Systolic', 130, 'orange'],
  ['Systolic', 139, 'orange'],
  ['Systolic', 140, 'red'],
  ['Diastolic', 80, 'green'],
  ['Diastolic', 81, 'orange'],
  ['Diastolic', 89, 'orange'],
  ['Diastolic', 90, 'red'],
];
test.each(colour)('%s %i is %s', (title, figure, expected) => expect(judge(title, figure)?.colour).toBe(expected));

test("a day's figure is its latest, whichever way the list runs; a week's is the mean", () => {
  const newestFirst = [
    { x: 1200, y: 150.7 },
    { x: 420, y: 98 },
  ];
  expect(cardFigure(newestFirst, true)).toBe(150);
  expect(
    cardFigure(
      [
        { x: 'Mon', y: 100 },
        { x: 'Tue', y: 101 },
      ],
      false,
    ),
  ).toBe(100);
  expect(cardFigure([], true)).toBeUndefined();
});

test.each([
  [0, false, '-100%', 'white'],
  [0.5, false, '-100%', 'red'],
  [99.9, false, '-1%', 'red'],
  [100.4, false, '0%', 'white'],
  [107.1, false, '7%', 'green'],
  [85, true, '-15%', '#FFC200'],
  [95, true, '-5%', '#17aa71'],
  [100, true, '0%', '#17aa71'],
  [120, true, '20%', 'red'],
])('the badge of %d %% (food: %s)', (percent, isFood, text, expected) =>
  expect(pillarBadge(percent, isFood)).toEqual({ text, colour: expected }),
);
