import { fullName } from '@/domain/people/names';
import type { ConditionDetails, QuestionnaireRecord } from '@/domain/records/questionnaire';
import type { Profile } from '@/services/records';
import type { SentAnswers } from '../lifePlans/facts';

const condition = (name: string, duration: string, ...chosen: string[]): ConditionDetails => ({
  name,
  duration,
  complications: { appSuggestion: chosen, others: ['other complications', ''] },
  complicationCount: chosen.length,
});

const diabetes = condition('Diabetic (T2)', '2-10 years', 'None');

/** What the demo people have told in the questionnaire, by their first names; the others have diabetes alone. */
const conditions: Partial<Record<string, ConditionDetails[]>> = {
  Asha: [
    condition('Diabetic (T2)', '2-10 years', 'Neuropathy', 'Retinopathy'),
    {
      ...condition('Hypertensive', '<2 years', 'Other Conditions'),
      complications: { appSuggestion: ['Other Conditions'], others: ['other complications', 'Swollen ankles'] },
    },
  ],
  Devi: [condition('Pre-diabetic', '')],
};

/** The answers from which somebody's life plan was made. */
export function demoAnswers(profile: Profile, at: Date): SentAnswers {
  const { firstName, gender, dob, email, mobile, fitness } = profile;
  const record: Partial<QuestionnaireRecord> = {
    name: fullName(profile),
    email,
    mobile: String(mobile),
    gender: gender ?? '',
    dob: Date.parse(`${dob?.split('-').reverse().join('-')}T00:00:00+05:30`),
    height: String(fitness?.heightInCentimetersScale ?? ''),
    weight: String(fitness?.weightInKilogramScale ?? ''),
    fitnessLevel: 'Light',
    exerciseType: ['Walking', 'Yoga'],
    steps: '4,000-6,000',
    exerciseTime: 'After waking up',
    mealPrefrence: 'Veg',
    calorieConsumption: '1,750-2,000 kcals',
    sleepTime: '11:00 PM',
    wakeUpTime: '06:30 AM',
    sleepDuration: 7.5,
    diseaseDetails: conditions[firstName ?? ''] ?? [diabetes],
    hba1cLevel: '7.2',
    bpSystolicValue: 132,
    bpDiastolicValue: 84,
    missingDose: 'Miss 1-2 doses a week',
    selfTesting: "On most weeks it's adequate",
    covid: false,
    covidSelected: 0,
    tenDayRecovery: false,
  };
  return { record, at: at.toISOString() };
}
