import { storedMarks } from './dayMarks';
import { endOfDayRecord, sleepProblem, summariseDay, withSaved } from './endOfDay';
import type { EndOfDaySection } from './endOfDay';
import type { ProgressRecord } from '../records/progress';

const goals = { DietGoalCal: 1600, FitnessGoal: 8000, WeightGoal: 1 };
const wednesday = new Date(2024, 4, 1, 9, 15);
const typed = {
  email: 'asha@tavo.example',
  medication: [],
  test: [],
  stepsTaken: 10,
  calories: 0,
  token: '',
  type: 'steps' as const,
  bedTime: new Date(2024, 3, 30, 23),
  wakeTime: new Date(2024, 4, 1, 7),
  person: { firstName: 'A', middleName: 'B', lastName: 'C' },
};

test.each([
  ['today', wednesday, '2024-05-01T03:45:00.000Z', false],
  ['a later day of the week', new Date(2024, 4, 4, 9), '2024-04-30T18:30:00.000Z', false],
  ['the next Monday', new Date(2024, 4, 6), '2024-04-30T18:30:00.000Z', true],
  ['four weeks on, on days of the same numbers', new Date(2024, 4, 29), '2024-04-30T18:30:00.000Z', true],
])('a day sent %s', (_when, now, time, previous) => {
  expect(endOfDayRecord(wednesday, typed, now)).toMatchObject({ time, previous, day: 'Wednesday', name: 'AB C' });
});

const record = {
  sleepData: [{ sleepTime: '2024-04-30T16:30:00Z', wakeupTime: '2024-05-01T00:30:00Z', src: 'manual' }],
  steps: [{ time: '2024-05-01T03:00:00Z', stepsTaken: 4321, src: 'googleFit' }],
};

test.each([
  ['', '', [22, 6, 0]],
  ['manual', 'Google Fit', [22, 6, 4321]],
  ['Google Fit', 'manual', [23, 7, 0]],
])('with "%s" first for sleep and "%s" for steps, only their figures count', (sleep, fitness, expected) => {
  const day = summariseDay(record, wednesday, { sleep, fitness }, goals);
  expect([day.bedTime.getHours(), day.wakeTime.getHours(), day.steps]).toEqual(expected);
});

test('what was saved of a day reads as the server will tell it', () => {
  const [dose, measured] = [
    { drugName: 'Metformin', time: '2024-05-01T09:00:00.000Z', status: 'Ignored' as const },
    { testName: 'weight', time: '2024-05-01T06:45:00.000Z', status: 'Taken' as const },
  ];
  const sent = endOfDayRecord(wednesday, { ...typed, medication: [dose], test: [measured] });
  const sections: EndOfDaySection[] = ['sleep', 'steps', 'selfmedication', 'selftest'];
  const saved = sections.reduce<ProgressRecord>((before, type) => withSaved(before, { ...sent, type }), record);
  const { bedTime, wakeTime, steps } = summariseDay(saved, wednesday, { sleep: '', fitness: '' }, goals);
  expect([bedTime, wakeTime, steps]).toEqual([typed.bedTime, typed.wakeTime, typed.stepsTaken]);
  expect(storedMarks(saved)).toMatchObject({ doses: [dose], tests: [measured] });
});

test('a night that ends before it begins, or in the future, is refused in words', () => {
  const { bedTime, wakeTime } = typed;
  expect(sleepProblem(bedTime, wakeTime, wednesday)).toBe('');
  expect(sleepProblem(wakeTime, bedTime, wednesday)).not.toBe('');
  expect(sleepProblem(bedTime, wakeTime, new Date(2024, 4, 1, 5))).not.toBe('');
});

test.each([
  ['a night of the day after', new Date(2024, 4, 1, 23), new Date(2024, 4, 2, 6), /on Wednesday, 1 May/],
  ['a night of two days', new Date(2024, 3, 29, 23), new Date(2024, 4, 1, 7), /shorter than a day/],
  ['the night of the day', new Date(2024, 3, 30, 23), new Date(2024, 4, 1, 7), /^$/],
])('%s is judged by the day that is summarised', (_, bedTime, wakeTime, problem) => {
  expect(sleepProblem(bedTime, wakeTime, new Date(2024, 4, 2, 9), wednesday)).toMatch(problem);
});
