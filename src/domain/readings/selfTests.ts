import { readsAsNumber } from '../people/signInChecks';
import { lBtoweight } from '../basics/units';

/** The tests that people do by themselves and type in. */
export type SelfTestName =
  'blood pressure' | 'blood glucose' | 'weight' | 'hbA1c' | 'spO2' | 'ldl' | 'heartRate' | 'waistSize';

/** One value that is typed. */
interface Field {
  name: 'reading' | 'systolic' | 'diastolic';
  /** Where a test has more than one. */
  label?: string;
  placeholder: string;
  /** What lies outside is worth a second look. */
  bounds: [low: number, high: number];
  /** Counts without its fraction. */
  whole?: boolean;
  notNumeric: string;
  invalid?: string;
  /** Said after a try to send the form without it. */
  missing?: string;
}

export interface SelfTest {
  name: SelfTestName;
  /** In lists of tests. */
  label: string;
  title: string;
  /** What the form asks for. */
  asksFor: string;
  unit: string;
  /** The member of the reading's record. */
  member: string;
  fields: readonly Field[];
}

const pressure = (name: 'systolic' | 'diastolic', word: string, bounds: Field['bounds']): Field => ({
  name,
  label: word,
  placeholder: `Enter BP Value (${word}) in mmHg`,
  bounds,
  whole: true,
  notNumeric: `Please enter a valid ${word} BP value`,
  invalid: `Please enter a valid ${word} BP value`,
  missing: `Please enter your ${word} BP reading`,
});

const single = (name: SelfTestName, label: string, unit: string, bounds: Field['bounds']): SelfTest => ({
  name,
  label,
  title: label,
  asksFor: label,
  unit,
  member: name,
  fields: [{ name: 'reading', placeholder: `Enter ${label} value`, bounds, notNumeric: 'Value should be numeric' }],
});

const weight: SelfTest = {
  name: 'weight',
  label: 'Body Weight',
  title: 'Body Weight',
  asksFor: 'Weight',
  unit: 'Kgs',
  member: 'bodyWeight',
  fields: [
    {
      name: 'reading',
      placeholder: 'Enter Weight in Kgs',
      bounds: [1, 500],
      whole: true,
      notNumeric: 'Value should be numeric',
      invalid: 'Please enter a valid value for Weight',
      missing: 'Please enter your weight',
    },
  ],
};

/** In the order in which people are offered them. */
export const selfTests: readonly SelfTest[] = [
  {
    name: 'blood pressure',
    label: 'Blood Pressure',
    title: 'Blood Pressure',
    asksFor: 'BP Value',
    unit: 'mm/Hg',
    member: 'bloodPressure',
    fields: [pressure('systolic', 'Systolic', [90, 180]), pressure('diastolic', 'Diastolic', [50, 130])],
  },
  {
    name: 'blood glucose',
    label: 'Glucose Levels',
    title: 'Blood Glucose',
    asksFor: 'BG Value',
    unit: 'mg/dL',
    member: 'bloodGlucoseTest',
    fields: [
      {
        name: 'reading',
        placeholder: 'Enter Blood Glucose Value in mg/dL',
        bounds: [70, 250],
        whole: true,
        notNumeric: 'Please enter a valid BG value',
        invalid: 'Please enter a valid BG value',
        missing: 'Please enter your BG reading',
      },
    ],
  },
  weight,
  single('hbA1c', 'HbA1c', '%', [4, 15]),
  single('spO2', 'SpO2', '%', [85, 100]),
  single('ldl', 'LDL', 'mg/dL', [40, 190]),
  single('heartRate', 'Heart Rate', 'bpm', [40, 180]),
  single('waistSize', 'Waist Size', 'cm', [50, 140]),
];

export const glucoseTestTypes = [
  { label: 'Fasting', value: 'fasting' },
  { label: 'Post Prandial', value: 'post-prandial' },
  { label: 'Pre Dinner', value: 'pre-dinner' },
  { label: 'Pre Lunch', value: 'pre-lunch' },
  { label: 'Random', value: 'random' },
] as const;

const plain = (name: string | null | undefined) => name?.replace(/\s/g, '').toLowerCase();

/** The test of a name, however plans and messages write it. A name that says nothing means the weight. */
export const selfTestNamed = (name: string | null | undefined): SelfTest =>
  selfTests.find((test) => plain(test.name) === plain(name)) ?? weight;

/** What a person should know about a typed value before it is sent; it holds nobody back. */
export function readingWarning({ bounds: [low, high], whole, notNumeric, invalid = '' }: Field, text: string): string {
  if (text === '') return '';
  if (!readsAsNumber(text)) return notNumeric;
  const leading = whole ? parseInt(text, 10) : parseFloat(text);
  if (Number.isNaN(leading) || (whole && leading < 0)) return invalid;
  // "1e3" begins with a 1, but is stored as 1000.
  const value = whole ? Math.trunc(Number(text)) : leading;
  if (value < low) return 'You are entering a very low value';
  return value > high ? 'You are entering a very high value' : '';
}

/** Whether a text can be stored as a reading: a number, and at least 1. */
export const isReading = (text: string) => readsAsNumber(text) && Number(text) >= 1;

export type TypedValues = Partial<Record<Field['name'], string>>;

interface ReadingDetails {
  time: Date;
  remark: string;
  /** Of a glucose test. */
  testType?: string;
  /** Whether a weight was typed in pounds. */
  inPounds?: boolean;
}

/** The record of one reading. Its values are texts; weights are kept in kilograms. */
export function readingRecord(test: SelfTest, typed: TypedValues, details: ReadingDetails) {
  const { time, remark, testType, inPounds = false } = details;
  const text = (name: Field['name']) => (typed[name] ?? '').trim();
  const values =
    test.name === 'blood pressure'
      ? { diastolic: text('diastolic'), systolic: text('systolic') }
      : { reading: test.name === 'weight' && inPounds ? lBtoweight(Number(text('reading'))) : text('reading') };
  return {
    [test.member]: {
      ...(test.name === 'blood glucose' && { testType }),
      ...values,
      time: time.toISOString(),
      remark,
      unit: test.unit,
    },
  };
}
