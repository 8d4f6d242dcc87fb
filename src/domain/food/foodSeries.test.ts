/*
 * Pins down the chart helpers with small replies: which entry fills a slot, which points are left
 * out, and where an axis ends.
 */
import {
  calculateMonthlyGraph,
  calculateWeeklyGraph,
  calculateYearlyGraph,
  findGoals,
  getMaxDomain,
  getTickValues,
  groupByKey,
  multiplyValues,
} from './foodSeries';

const eaten = (time: string, calories: number | string, fat = 0) => ({
  time,
  calories: { value: calories, unit: 'kcal' },
  carbs: { value: 0, unit: 'g' },
  fat: { value: fat, unit: 'g' },
  protein: { value: 0, unit: 'g' },
});

test('a calorie goal splits into grams', () => {
  // 2000 / 30 is 66.7 and rounds to 67; a goal of 1 rounds to no grams at all.
  expect([1800, 2000, 1].map((goal) => Object.values(findGoals(goal)))).toEqual([
    [225, 60, 90],
    [250, 67, 100],
    [0, 0, 0],
  ]);
});

test('a week shows the days with data; the later entry of a day stands', () => {
  const week = calculateWeeklyGraph(
    {
      totalData: [
        eaten('2024-03-04', 900),
        eaten('2024-03-04', 1850.5),
        eaten('2024-03-10', '1500', 40),
        eaten('soon', 1),
      ],
    },
    1800,
  );
  // Monday's 900 gives way to 1850.5, rounded to 1851, and the entry timed "soon" finds no slot.
  expect(week.calorieDataWeekly).toEqual([
    { x: 'Mon', y: 1851 },
    { x: 'Sun', y: 1500 },
  ]);
  // Monday's fat is 0 and therefore makes no point.
  expect(week.fatDataWeekly).toEqual([{ x: 'Sun', y: 40 }]);
  expect([week.goalFatDataWeekly.length, week.fatUnits]).toEqual([7, 'g']);
});

test('months and years have their own slots', () => {
  // 29 February goes into slot 28, whose label is 29.
  expect(
    calculateMonthlyGraph({ totalData: [eaten('2024-02-29', 10)] }, 1800, new Date(2024, 1, 29, 23)).calorieDataMonthly,
  ).toEqual([{ x: 29, y: 10 }]);
  expect(
    calculateYearlyGraph({ totalData: [eaten('  march 2024', 10), eaten('', 20)] }, 1800).calorieDataYearly,
  ).toEqual([{ x: 'Mar', y: 10 }]);
  expect(calculateYearlyGraph({}, 1800)).toMatchObject({ calorieDataYearly: [], CalUnits: 'kcal', fatUnits: 'gms' });
});

// With a goal of 60, 45 g of fat leaves the top at 60 + 20, but 60 g has reached the goal and
// gives 60 + 50. Calories add 400 when the list is empty or the goal is reached, and otherwise
// stop at the goal.
test.each([
  [60, [], 'Fat', 150],
  [60, [eaten('', 0, 45)], 'Fat', 80],
  [60, [eaten('', 0, 60)], 'Fat', 110],
  [225, [], 'Carbs', 225],
  [1800, [], 'cal', 2200],
  [1800, [eaten('', 1500)], 'cal', 1800],
  [1800, [eaten('', 2100)], 'cal', 2500],
])('goal %d with %j of %s reaches', (goal, entries, kind, top) =>
  expect(getMaxDomain(goal, entries, kind)).toEqual([0, top]),
);

test('ticks, groups and servings', () => {
  // 100 / 6 rounds to 17, and the seventh tick lies above the top.
  expect(getTickValues([0, 100])).toEqual([17, 34, 51, 68, 85, 102, 119]);
  expect(
    Object.keys(groupByKey([{ dietGroup: 'lunch' }, { dietGroup: 'breakfast' }, { dietGroup: 'lunch' }], 'dietGroup')),
  ).toEqual(['lunch', 'breakfast']);
  expect([
    multiplyValues(1.5, 100),
    multiplyValues('0.35', 3),
    multiplyValues(null, 2),
    multiplyValues('some', 2),
  ]).toEqual(['150.0', '1.1', 'NA', 'NA']);
});
