import type { ConditionDetails } from '../records/questionnaire';
import { OTHER_CONDITIONS } from '../questionnaire/options';
import { joinedName } from './names';

/** What a profile tells of a person and of the questionnaire's answers; everything may be missing. */
type Facts = Partial<Record<string, unknown>> & {
  firstName?: string | null;
  middleName?: string | null;
  lastName?: string | null;
  fitness?: { weightInKilogramScale?: unknown; heightInCentimetersScale?: unknown } | null;
};

const isGiven = (value: unknown) => value !== undefined && value !== null && value !== '';

/** 0 stands for what nobody knows. */
const known = (value: unknown, unit = '') =>
  isGiven(value) && Number(value) !== 0 ? `${String(value)}${unit}` : 'Not available';

type Value = (facts: Facts) => string | undefined;

const plain =
  (field: string): Value =>
  (facts) =>
    isGiven(facts[field]) ? String(facts[field]) : undefined;

/** A "0" stands for nothing where there is no number. */
const notZero =
  (field: string): Value =>
  (facts) =>
    String(facts[field]) === '0' ? undefined : plain(field)(facts);

const flag =
  (field: string, isSet: (value: unknown) => boolean): Value =>
  (facts) =>
    isGiven(facts[field]) ? String(isSet(facts[field])) : undefined;

/** The rows of the three steps, by their labels; a row without a value isn't shown. */
const steps: Record<string, Record<string, Value>> = {
  'Step 1': {
    Name: ({ firstName, middleName, lastName }) =>
      firstName === '' ? undefined : joinedName(firstName ?? 'Tavo User', middleName, lastName),
    Gender: (facts) => plain('gender')(facts)?.toUpperCase(),
    Age: ({ age }) => known(age, ' years'),
    'Date of birth': ({ dob }) => known(dob),
    Mobile: notZero('mobile'),
    Weight: ({ fitness }) => known(fitness?.weightInKilogramScale, ' kg'),
    Height: ({ fitness }) => known(fitness?.heightInCentimetersScale, ' cm'),
  },
  'Step 2': {
    'Exercise type': ({ exerciseType }) =>
      Array.isArray(exerciseType) && exerciseType.length > 0
        ? exerciseType.map((type) => `\u00a0${String(type)}`).join(',\n')
        : undefined,
    'Daily steps count': plain('steps'),
    'Exercise time': plain('exerciseTime'),
    'Meal prefrence': plain('mealPrefrence'),
    'Calorie consumption': plain('calorieConsumption'),
    'Sleep time': plain('sleepTime'),
    'Wakeup time': plain('wakeUpTime'),
    source: notZero('source'),
  },
  'Step 3': {
    hba1cLevel: plain('hba1cLevel'),
    'Bp Systolic': plain('bpSystolicValue'),
    'Bp Diastolic': plain('bpDiastolicValue'),
    'Medication ': plain('missingDose'),
    'Self-Testing': plain('selfTesting'),
    covid: flag('covidSelected', (value) => value === 1),
    tenDayRecovery: flag('tenDayRecovery', (value) => value === true || (typeof value === 'number' && value !== 0)),
  },
};

export interface AnswerRow {
  label: string;
  value: string;
}

/** What a participant has answered, step by step, as a coach reads it. */
export const answerTables = (facts: object | undefined): { heading: string; rows: AnswerRow[] }[] =>
  Object.entries(steps).map(([heading, rows]) => ({
    heading,
    rows: Object.entries(rows).flatMap(([label, valueOf]) => {
      const value = valueOf((facts ?? {}) as Facts);
      return value === undefined ? [] : [{ label, value }];
    }),
  }));

/** The chosen complications of a condition; what was typed as another one stands in its place. */
export function complicationsOf({ complications }: Partial<ConditionDetails>): string[] {
  const typed = complications?.others?.[1]?.trim();
  return (complications?.appSuggestion ?? []).map((name) => (name === OTHER_CONDITIONS && typed ? typed : name));
}

/** "10:30 pm" gives 22; nothing without "am" or "pm". */
function clockHour(text: unknown): number | undefined {
  const [, hour, half] = /^\s*(\d+)\S*\s+(am|pm)\b/i.exec(String(text ?? '')) ?? [];
  return half === undefined ? undefined : (Number(hour) % 12) + (half.toLowerCase() === 'pm' ? 12 : 0);
}

/** Whole hours from going to bed to getting up, also past midnight; 0 when either isn't known. */
export function hoursAsleep({ sleepTime, wakeUpTime }: { sleepTime?: unknown; wakeUpTime?: unknown }): number {
  const [down, up] = [clockHour(sleepTime), clockHour(wakeUpTime)];
  return down === undefined || up === undefined ? 0 : (up - down + 24) % 24;
}

/** Whole kilograms; nothing for an unknown weight. */
export const wholeKilograms = (weight: unknown) => parseInt(String(weight ?? ''), 10) || null;
