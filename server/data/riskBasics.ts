/*
 * Builds a finished risk assessment and the basics kept from it, out of fixed answers in which
 * only the name and the email vary.
 */
import { step1Record } from '@/domain/questionnaire/aboutYou';
import { completeTalk } from '@/domain/questionnaire/talk';
import { settings } from '@/platform/settings';
import type { Person } from '../people';

/** A finished risk assessment, and what the app keeps of it for the questionnaire. */
export function riskOf(name: string, email: string): Pick<Person, 'assessments' | 'riskBasics'> {
  // Months count from zero, so this birth date is 14 March 1978, at local midnight.
  const answers = {
    name,
    gender: 'Male',
    mobile: '+919000000201',
    date: new Date(1978, 2, 14).getTime(),
    inches: 68,
    weight: 82,
  };
  const questions = ['age', 'waist', 'activity', 'family'].map((alias) => ({ alias, answer: 0 }));
  // The fitness fields follow the spread, so they win over fields of the same name from
  // step1Record.
  return {
    assessments: new Map([[settings.diabetesAssessmentId, questions]]),
    riskBasics: {
      ...step1Record(completeTalk(answers, []), email),
      fitnessLevel: 'Light',
      fitnessLevelDescription: '1-2 days a week, light exercises',
      fitnessLevelDescriptionIndex: 2,
    },
  };
}
