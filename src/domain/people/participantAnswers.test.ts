/*
 * Checks what a coach reads of a participant's answers, and the figures worked out from them:
 * hours asleep, whole kilograms and the goals of a plan. The cases lean towards missing, zero and
 * oddly typed input, because facts may lack any field.
 */
import { answerTables, complicationsOf, hoursAsleep, wholeKilograms } from './participantAnswers';
import { goalFigures } from '../day/planGoals';

/**
 * Flattens the three steps into one object by label. This works because no label occurs in two
 * steps; a repeated one would overwrite the earlier value.
 */
const shown = (facts?: object) =>
  Object.fromEntries(answerTables(facts).flatMap(({ rows }) => rows.map(({ label, value }) => [label, value])));

/**
 * These rows stay even without facts, since they fall back to a text. Other rows vanish when their
 * value is missing.
 */
const unknown = {
  Name: 'Tavo User',
  Age: 'Not available',
  'Date of birth': 'Not available',
  Weight: 'Not available',
  Height: 'Not available',
};

// An empty first name removes the Name row, while a null one gives the default name. The covid
// flag is set by the number 1 alone, so the text '1' reads false.
test.each([
  ['nothing', undefined, unknown],
  [
    'nulls',
    { firstName: null, gender: null, age: null, fitness: null, exerciseType: null, covidSelected: null },
    unknown,
  ],
  [
    'empty answers and zeros',
    {
      firstName: '',
      gender: '',
      age: 0,
      mobile: '0',
      source: '0',
      steps: '',
      exerciseType: [],
      fitness: { weightInKilogramScale: 0 },
    },
    { ...unknown, Name: undefined },
  ],
  [
    'answers',
    {
      firstName: 'Asha',
      middleName: '',
      lastName: 'Raman',
      gender: 'Female',
      exerciseType: ['Walking', 'Yoga'],
      bpSystolicValue: 0,
      covidSelected: 1,
      tenDayRecovery: false,
    },
    {
      ...unknown,
      Name: 'Asha Raman',
      Gender: 'FEMALE',
      'Exercise type': '\u00a0Walking,\n\u00a0Yoga',
      'Bp Systolic': '0',
      covid: 'true',
      tenDayRecovery: 'false',
    },
  ],
  [
    'a flag as a text',
    { covidSelected: '1', tenDayRecovery: 0 },
    { ...unknown, covid: 'false', tenDayRecovery: 'false' },
  ],
])('a coach reads %s', (_, facts, rows) => expect(shown(facts)).toEqual(JSON.parse(JSON.stringify(rows))));

test('complications are those that were chosen, and what was typed in place of "Other Conditions"', () => {
  // The typed text is the second entry; the first is not read.
  const others = ['other complications', 'Swollen ankles'];
  const appSuggestion = ['Neuropathy', 'Other Conditions'];
  expect(complicationsOf({ complications: { appSuggestion, others } })).toEqual(['Neuropathy', 'Swollen ankles']);
  expect(complicationsOf({ complications: { appSuggestion, others: [] } })).toEqual(appSuggestion);
  expect(complicationsOf({})).toEqual([]);
});

// Minutes are dropped and the difference wraps at 24: 11 pm to 6 am is (6 - 23 + 24) % 24 = 7. 12
// am counts as hour 0, and 22:30 has no am or pm, so the result is 0.
test.each([
  ['11 pm', '6 am', 7],
  ['12 am', '7 am', 7],
  ['10 pm', '1 pm', 15],
  ['1 am', '12 pm', 11],
  ['2 pm', '10 pm', 8],
  ['10:30 PM', '06:15 AM', 8],
  ['22:30', '6 am', 0],
  [undefined, '6 am', 0],
  ['', null, 0],
])('from %s to %s are %i hours', (sleepTime, wakeUpTime, hours) =>
  expect(hoursAsleep({ sleepTime, wakeUpTime })).toBe(hours),
);

test.each([
  [72.6, 72],
  ['72.6', 72],
  [0, null],
  ['', null],
  [undefined, null],
])('a weight of %p counts as %p', (weight, whole) => expect(wholeKilograms(weight)).toBe(whole));

const goal = (kpi: string, value: number, duration = '90 days') => [{ kpi, target: [{ duration, value }] }];
// Expected figures stand as calories, steps, kilograms, with 1, 1 and 65 when no goal applies.
// 4000 is held to 3000 and 12,000 to 10,000.
test.each([
  ['no plan', undefined, [1, 1, 65]],
  ['a calorie goal alone', { dietGoal: goal('dailyCaloricRequirementsGoals', 1600.9) }, [1600, 1, 65]],
  [
    'goals above their limits',
    { fitnessGoal: goal('dailyStepGoal', 12_000), dietGoal: goal('dailyCaloricRequirementsGoals', 4000) },
    [3000, 10_000, 65],
  ],
  ['a weight', { fitnessGoal: goal('weight', 72.9) }, [1, 1, 72]],
  ['another period', { fitnessGoal: goal('weight', 72, '30 days') }, [1, 1, 65]],
])('%s gives its goals', (_, plan, [kcal, steps, kilograms]) =>
  expect(goalFigures(plan)).toEqual({ DietGoalCal: kcal, FitnessGoal: steps, WeightGoal: kilograms }),
);
