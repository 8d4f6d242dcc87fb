import { joinedName } from './names';
import { emailProblem } from './signInChecks';
import { roundWeightTotLB } from '../basics/units';
import { capitalised } from '../basics/words';

interface Facts {
  firstName?: string | null;
  middleName?: string | null;
  lastName?: string | null;
  gender?: string | null;
  age?: number | null;
  bmi?: number | string | null;
  bmr?: number | string | null;
  fitness?: { heightInCentimetersScale?: number | null; weightInKilogramScale?: number | null } | null;
}

type Mobile = string | number | null | undefined;

/** A number as the server keeps it; there 0 stands for none. */
export const mobileText = (mobile: Mobile) => (Number(mobile) === 0 ? '' : String(mobile ?? ''));

export const profileName = ({ firstName, middleName, lastName }: Facts) =>
  joinedName(firstName || 'Quorvellin User', middleName?.toLowerCase(), lastName);

export const genderText = ({ gender }: Facts) => capitalised(gender);

const MISSING = 'Not available';

/** The figures of a profile in words; those that the server has not reckoned have no line. */
export function baselineTexts({ age, bmi, bmr, fitness }: Facts, inPounds: boolean) {
  const { weightInKilogramScale: weight, heightInCentimetersScale: height } = fitness ?? {};
  return {
    age: age ? `${age} years` : MISSING,
    weight: !weight ? MISSING : inPounds ? `${roundWeightTotLB(weight)} lbs` : `${weight} kg`,
    height: height ? `${height} cm` : MISSING,
    bmi: Number(bmi) ? `${bmi} (BMI)` : '',
    bmr: Number(bmr) ? `${Math.trunc(Number(bmr))} kcal (BMR)` : '',
  };
}

const MOBILE_PROBLEM = 'Please enter 10 digit mobile number';

/** What is wrong with the person's own number, which may have a country code. One that was there before passes. */
export const ownMobileProblem = (typed: string, before: Mobile) =>
  typed === '' || typed === mobileText(before) || /^[\d+|[]{0,5}[6-9]\d{9}$/.test(typed) ? '' : MOBILE_PROBLEM;

export const caretakerMobileProblem = (typed: string, before: Mobile) =>
  typed === '' || typed === mobileText(before) || /^\d{10}$/.test(typed) ? '' : MOBILE_PROBLEM;

export const caretakerEmailProblem = (typed: string) => (typed.trim() === '' ? '' : emailProblem(typed));
