import type { AssessmentOption } from '../records/assessments';

/** What somebody says of the last test of blood glucose. */
export interface GlucoseTest {
  test?: AssessmentOption;
  /** Nothing until somebody types. */
  glucose?: string;
}

/** Whether somebody said that there was no test. */
export const isNoTest = (test: AssessmentOption | undefined) => /notest/i.test(String(test?.alias ?? ''));

/** The typed value, if it is a number. */
export const glucoseValue = ({ glucose = '' }: GlucoseTest) =>
  glucose !== '' && Number.isFinite(Number(glucose)) ? glucose : '';

export const glucoseUnit = (test: AssessmentOption | undefined) => {
  const alias = String(test?.alias ?? '').toLowerCase();
  return alias.includes('hba') ? '%' : alias.includes('bs') ? 'mg/dL' : '';
};

/** What to say about a typed value; it follows the chosen test. */
export function glucoseHint(fields: GlucoseTest): string {
  if (fields.glucose === undefined) return '';
  const value = glucoseValue(fields);
  if (value === '') return 'Please enter a numeric value';
  const unit = glucoseUnit(fields.test);
  if (unit === 'mg/dL' && Math.round(Number(value)) < 70) return 'You are entering a very low value';
  const most = { '%': 10, 'mg/dL': 250, '': Infinity }[unit];
  return Number(value) > most ? 'You are entering a very high value' : '';
}
