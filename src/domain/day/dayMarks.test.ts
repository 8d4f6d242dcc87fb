/*
 * Matches what is planned for a day with what was marked. Doses and self-tests are laid onto the
 * day, stored marks are brought into a comparable form, and the status and the completeness checks
 * are answered from both. The doses are shared by several tests.
 */
import { allMarked, allTaken, dosesOf, selfTestsOf, statusOf, storedMarks, withMark } from './dayMarks';

/**
 * Month 4 is May, and this day is a Wednesday, which decides the self-tests below.
 */
const day = new Date(2024, 4, 1, 9, 15);
/**
 * Only the time of day is taken from the plan, not its date. A blank strength and a null measure
 * add nothing to the title.
 */
const doses = dosesOf(day, [
  {
    drugName: 'Atorva',
    strength: '10mg',
    drugMeasure: '1',
    drugMeasureUnit: 'tablet',
    time: '2024-01-05T21:00:00+00:00',
  },
  { drugName: 'Metfor', strength: ' ', drugMeasure: null, time: '2023-11-02T08:30:00+00:00' },
]);

test('doses stand on the day shown, by the clock', () => {
  expect(doses.map(({ title, time }) => [title, time])).toEqual([
    ['Metfor', '2024-05-01T08:30:00+00:00'],
    ['Atorva 10mg 1 tablet', '2024-05-01T21:00:00+00:00'],
  ]);
});

test('a stored mark finds its dose five and a half hours later, and only that one', () => {
  const stored = storedMarks({
    medication: [
      { drugName: 'Metfor', time: '2024-05-01T03:00:00.000Z', adherence: true },
      { drugName: 'Atorva', time: '2024-05-01T03:00:00.000Z', adherence: true },
      { drugName: 'Atorva', time: 'at night', adherence: true },
    ],
  }).doses;
  // 03:00 plus 5:30 is 08:30, when Metfor is due; Atorva is due at 21:00, so its mark finds
  // nothing. The unreadable time is dropped, leaving two marks.
  expect(doses.map((dose) => statusOf(stored, dose))).toEqual(['Taken', undefined]);
  expect(stored).toHaveLength(2);
});

test('tick, then cross, leaves one mark', () => {
  const [first, second] = doses;
  const ticked = withMark([], first!, 'Taken');
  const crossed = withMark(ticked, first!, 'Ignored');
  expect(crossed).toHaveLength(1);
  expect(statusOf(crossed, first!)).toBe('Ignored');
  expect(allMarked(crossed, doses)).toBe(false);
  // An ignored dose counts as marked but not as taken.
  const both = withMark(crossed, second!, 'Taken');
  expect(allMarked(both, doses)).toBe(true);
  expect(allTaken(both, doses)).toBe(false);
});

test('self-tests of the weekday and of every day, by their clock; more marks than tests do no harm', () => {
  const tests = selfTestsOf(day, [
    { testName: 'blood glucose', testType: 'Fasting', day: 'Wednesday', time: '2024-01-03T07:00:00+00:00' },
    { testName: 'weight', testType: 'x', scheduleDay: true, time: '2024-01-03T06:30:00+00:00' },
    { testName: 'blood pressure', day: 'Thursday', time: '2024-01-03T06:00:00+00:00' },
  ]);
  expect(tests.map(({ title }) => title)).toEqual(['weight', 'blood glucose-Fasting']);
  // 01:00 and 01:30 become 06:30 and 07:00. A status of false still counts as a mark.
  const stored = storedMarks({
    tests: [
      { testName: 'weight', date: '2024-05-01T01:00:00.000Z', status: true },
      { testName: 'blood glucose', date: '2024-05-01T01:30:00.000Z', status: false },
      { testName: 'heart rate', date: '2024-05-01T01:30:00.000Z', status: true },
    ],
  }).tests;
  expect(allMarked(stored, tests)).toBe(true);
});
