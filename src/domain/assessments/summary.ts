import { format } from 'date-fns/format';
import type { AnyProgress, GlucoseTarget } from '../records/assessments';

/** What somebody has answered to a question. */
export function answerTo({ questions }: Pick<AnyProgress, 'questions'>, alias: string): string | undefined {
  const found = questions?.find(({ questionAlias }) => questionAlias === alias);
  return found && String(found.userAnswer);
}

const YEAR = 31_557_600_000;

/** Whole years since a birth date written "15-06-1980", each of 365.25 days. */
export function ageFromAnswer(answer: string | undefined, now = Date.now()): number | undefined {
  const [day = '', month = '', year = ''] = (answer ?? '').split('-');
  const born = Date.parse(`${year}-${month.padStart(2, '0')}-${day.padStart(2, '0')}`);
  return Number.isFinite(born) ? Math.floor((now - born) / YEAR) : undefined;
}

/** This month and the one half a year later: "Dec" and "Jun", or "December" and "June". */
export function targetMonths(now = new Date(), names: 'MMM' | 'MMMM' = 'MMM'): [string, string] {
  return [format(now, names), format(new Date(now.getFullYear(), now.getMonth() + 6, 1), names)];
}

/** Tells the curve to somebody who doesn't see it: "HbA1c 8.2 now, 6.5 by June". */
export const targetSentence = (target: GlucoseTarget, value: string | undefined, now = new Date()) =>
  `${target.type ?? 'Glucose'} ${value ?? ''} now, ${target.targetString ?? ''} by ${targetMonths(now, 'MMMM')[1]}`;
