import type { Page } from '@playwright/test';
import { people } from './harness';
import { photographAll, press } from './photographAll';
import type { Screen, Way } from './photographAll';

const [isha, nila, grace, kavya] = ['9000000202', '9000000203', '9000000205', '9000000206'];

const then =
  (...ways: Way[]): Way =>
  async (page) => {
    for (const way of ways) {
      await way(page);
      await page.waitForTimeout(700);
    }
  };
const open = (...names: (string | RegExp)[]) => press('Blood glucose', ...names);

type Reading = Record<string, unknown>;

/** Answers the page's questions for a day, a week or a month with readings of its own. */
const withReadings =
  (readingsAt: (start: number, end: number) => Reading): Way =>
  (page: Page) =>
    page.route('**/data_capture_v2/data/*/*/*/0/ALL', async (route) => {
      const [start = 0, end = 0] = route.request().url().split('/').slice(-4, -2).map(Number);
      await route.fulfill({ json: readingsAt(start, end) });
    });

const HOUR = 3_600_000;
const extremes = (start: number) => ({
  bloodGlucoseList: [
    { time: start + 8 * HOUR, reading: 548, testType: 'fasting', src: 'manual' },
    { time: start + 7 * HOUR, reading: 31, testType: 'random', src: 'manual' },
  ],
  bodyWeightList: [
    { time: start + 8 * HOUR, reading: 243.6, bodyFat: 61.5, src: 'healthConnect' },
    { time: start + 7 * HOUR, reading: 31.2, bodyFat: 4, src: 'healthConnect' },
  ],
  bloodPressureList: [{ time: start + 8 * HOUR, systolic: 262, diastolic: 141, src: 'manual' }],
  spO2List: [{ time: start + 8 * HOUR, reading: 62, src: 'manual' }],
  heartRateList: [{ time: start + 8 * HOUR, reading: 214, src: 'manual' }],
  waistSizeList: [{ time: start + 8 * HOUR, reading: 171, src: 'manual' }],
});
const manyReadings = (start: number, end: number) => {
  const many = <Entry>(entryOf: (place: number) => Entry) =>
    Array.from({ length: 120 }, (_, place) => ({
      time: start + ((end - start) * place) / 120,
      src: 'healthConnect',
      ...entryOf(place),
    }));
  return {
    bloodGlucoseList: many((place) => ({
      reading: 90 + ((place * 37) % 120),
      testType: ['fasting', 'pre-lunch', 'post-prandial', 'random'][place % 4],
    })),
    bodyWeightList: many((place) => ({ reading: 71 + ((place * 7) % 20) / 10, bodyFat: 28 + (place % 5) })),
    bloodPressureList: many((place) => ({ systolic: 118 + ((place * 11) % 30), diastolic: 74 + ((place * 5) % 18) })),
    spO2List: many((place) => ({ reading: 94 + (place % 6) })),
    heartRateList: many((place) => ({ reading: 62 + ((place * 13) % 50) })),
    waistSizeList: many((place) => ({ reading: 88 + (place % 4) })),
  };
};

const tests = ['Weight', 'Blood Sugar', 'Blood Pressure', 'SpO2', 'Heart Rate', 'Waist Size'];
const periods = ['Day', 'Week', 'Month', 'Year'];
const nameOf = (...parts: string[]) => ['goals', ...parts].join('-').toLowerCase().replaceAll(' ', '-');

const screens: Record<string, Screen> = {
  'goals-pentagon': { mobile: people.asha, way: open('Pentagon') },
  'goals-curve': { mobile: isha, way: open() },
  'goals-curve-meal': { mobile: isha, way: open(/ at \d/) },
  'goals-curve-table': { mobile: isha, way: open('View full data') },
  'goals-curve-food': { mobile: isha, way: open('Add food item') },
  'goals-body-fat': { mobile: kavya, way: open('Weight', 'Body Fat %') },
  'goals-body-fat-words': { mobile: kavya, way: open('Weight', 'Body Fat %', 'What NIA means') },
  'goals-hba1c': { mobile: people.asha, way: open('HbA1c') },
  'goals-ldl': { mobile: people.asha, way: open('LDL') },
  'goals-pounds': { mobile: grace, way: open('Weight', 'Month') },
  'goals-pick-day': { mobile: people.asha, way: open(/^\w{3} \w{3} \d/) },
  'goals-pick-week': { mobile: people.asha, way: open('Week', /^\w{3} \d\d - /) },
  'goals-pick-month': { mobile: people.asha, way: open('Month', /^\w{3} \d{4}$/) },
  'goals-pick-year': { mobile: people.asha, way: open('Year', /^\d{4}$/) },
  'goals-no-data': {
    mobile: nila,
    way: then((page) => page.getByRole('checkbox').click(), press('Confirm'), open('Pentagon')),
  },
  'goals-failure': {
    mobile: people.asha,
    way: then((page) => page.route('**/yearlyData/**', (route) => route.abort()), open('Year')),
  },
};
for (const test of tests) {
  for (const period of periods) {
    screens[nameOf(test, period)] = { mobile: people.asha, way: then(withReadings(manyReadings), open(test, period)) };
  }
  screens[nameOf(test, 'extreme')] = { mobile: people.asha, way: then(withReadings(extremes), open(test)) };
  screens[nameOf(test, 'empty')] = {
    mobile: people.asha,
    way: then(
      withReadings(() => ({})),
      open(test, 'Week'),
    ),
  };
}

photographAll(screens);
