import { addYears } from 'date-fns/addYears';
import { format } from 'date-fns/format';
import { calculateBMI, convertHeightToCm, getMonthName } from '../day/healthFigures';
import { joinedName } from '../people/names';
import { numberIn } from '../basics/numbers';
import { isPomuUser, isWexaTravkUser } from '../people/partners';
import type { Origin } from '../people/partners';
import type { Step1Record } from '../records/questionnaire';
import { lBtoweight } from '../basics/units';
import { fullMonthNames } from '../time/dateWindows';
import { beginTalk } from './talk';
import type { Talk, TalkQuestion } from './talk';

export type AboutYouKey = 'name' | 'gender' | 'mobile' | 'dob' | 'height' | 'weight';

/** What the first step asks; a missing field is not answered yet. */
export interface AboutYou {
  name?: string;
  gender?: string;
  /** With "+" and the country's code. */
  mobile?: string;
  /** Local midnight of the birth date, in milliseconds. */
  date?: number;
  dateToDisplay?: string;
  /** Whole inches. */
  inches?: number;
  /** Kilograms, as they were chosen. */
  weight?: number | string;
}

/** What is known of a person before they are asked. The inches and kilograms are where the rulers open. */
type KnownFacts = AboutYou;

export const aboutYouTexts: Record<AboutYouKey, string> = {
  name: "Hi, what's your full name?",
  gender: "What's your gender?",
  mobile: "What's your mobile number?",
  dob: 'When were you born?',
  height: "What's your height?",
  weight: "What's your weight?",
};

export const genders = ['Male', 'Female', 'Trans'] as const;

const FIRST_HEIGHT = 66;
const FIRST_KILOGRAMS = 65;
const FIRST_POUNDS = 143;
const STEP = 17;

/** "5.10" is five feet and ten inches. */
const heightText = (inches: number) => `${Math.floor(inches / 12)}.${inches % 12}`;
export const inchesIn = (reading: string) => {
  const [feet = 0, inches = 0] = reading.split('.').map(Number);
  return feet * 12 + inches;
};
export const centimetresOf = (inches: number) => Math.round(convertHeightToCm(0, inches));

/** A day as its wheels write it: "5-7-1980". */
export const dayText = (date: Date) => `${date.getDate()}-${date.getMonth() + 1}-${date.getFullYear()}`;

export function dayIn(text: string): Date {
  const [day = 1, month = 1, year = 1970] = text.split('-').map(Number);
  return new Date(year, month - 1, day);
}

function bornOn(text: string): Pick<AboutYou, 'date' | 'dateToDisplay'> {
  const [day, month, year] = text.split('-');
  return { date: dayIn(text).getTime(), dateToDisplay: `${day}-${getMonthName(Number(month))}-${year}` };
}

/** Today's day in the year in which the wheels start. */
export function usualBirthDate(today: Date): string {
  return format(addYears(today, 1975 - today.getFullYear()), 'dd-MM-yyyy');
}

interface Asking {
  known: KnownFacts;
  usesPounds: boolean;
  /** The number that the phone field has found valid. */
  validMobile?: string;
  /** What the phone field starts with when no number is known. */
  noMobile?: string;
  today?: Date;
}

export const INVALID_MOBILE = 'Please provide valid mobile number';

/** The first step's questions, in their order. */
export function aboutYouQuestions({
  known,
  usesPounds,
  validMobile,
  noMobile = '+91',
  today = new Date(),
}: Asking): TalkQuestion<AboutYouKey, AboutYou>[] {
  const text = (key: 'name' | 'gender'): TalkQuestion<AboutYouKey, AboutYou> => ({
    key,
    step: STEP,
    opensWith: (answers) => answers[key] ?? known[key] ?? '',
    take: (answers, pending) => ({ ...answers, [key]: String(pending).trim() }),
  });
  return [
    text('name'),
    text('gender'),
    {
      key: 'mobile',
      step: STEP,
      opensWith: ({ mobile }) => mobile ?? known.mobile ?? noMobile,
      take: (answers, pending) => ({ ...answers, mobile: String(pending) }),
      refusal: (pending) => (pending === validMobile ? undefined : INVALID_MOBILE),
    },
    {
      key: 'dob',
      step: STEP,
      opensWith: ({ date }) => {
        const chosen = date ?? known.date;
        return chosen === undefined ? usualBirthDate(today) : dayText(new Date(chosen));
      },
      take: (answers, pending) => {
        const born = bornOn(String(pending));
        return born.date === answers.date ? answers : { ...answers, ...born };
      },
    },
    {
      key: 'height',
      step: STEP,
      opensWith: ({ inches }) => heightText(inches ?? known.inches ?? FIRST_HEIGHT),
      take: (answers, pending) => ({ ...answers, inches: inchesIn(String(pending)) }),
    },
    {
      key: 'weight',
      step: STEP,
      opensWith: ({ weight }) =>
        String(weight ?? known.weight ?? (usesPounds ? lBtoweight(FIRST_POUNDS) : FIRST_KILOGRAMS)),
      take: (answers, pending) => ({ ...answers, weight: usesPounds ? String(pending) : Number(pending) }),
    },
  ];
}

/** The body-mass index of somebody whose height and weight are told. */
export function bodyMassOf({ inches, weight }: AboutYou) {
  if (inches === undefined || weight === undefined) return undefined;
  const { bmiVal, bmiTxt } = calculateBMI(centimetresOf(inches), Number(weight));
  return { bmi: bmiVal, bmiString: bmiTxt };
}

const HOUR = 3_600_000;

/**
 * A birth date as midnight here. It is kept as midnight where it was chosen, and that may be the evening
 * before by now. By clocks 13 hours ahead of Greenwich it is on its own date, chosen anywhere from Hawaii to New Zealand.
 */
export function birthDay(kept: number): Date {
  const day = new Date(kept + 13 * HOUR);
  return new Date(day.getUTCFullYear(), day.getUTCMonth(), day.getUTCDate());
}

/** The answers of a finished step, or of the risk assessment; nothing if it isn't finished. */
export function aboutYouIn(record: Partial<Step1Record>): AboutYou | undefined {
  if (record.step1Completed !== true) return undefined;
  const { name, gender, mobile, dob, weightNum, weight } = record;
  const born = birthDay(numberIn(dob));
  const centimetres = numberIn(record.heightInCms ?? record.height);
  const inches = numberIn(record.heightIndexVal);
  return {
    name,
    gender,
    mobile,
    ...(Number.isFinite(born.getTime()) && {
      date: born.getTime(),
      dateToDisplay: `${born.getDate()}-${fullMonthNames[born.getMonth()]}-${born.getFullYear()}`,
    }),
    // Of the risk assessment's record only centimetres and text are the person's own.
    inches: Number.isFinite(centimetres)
      ? Math.round(centimetres / 2.54)
      : Number.isFinite(inches)
        ? inches
        : undefined,
    weight: (String(weightNum) === weight ? weightNum : weight || weightNum) || undefined,
  };
}

/** Which questions the answers cover. */
const toldBy = ({ name, gender, mobile, date, inches, weight }: AboutYou): AboutYouKey[] =>
  Object.entries({ name, gender, mobile, dob: date, height: inches, weight })
    .filter(([, value]) => value !== undefined && value !== '')
    .map(([key]) => key as AboutYouKey);

/** A step that was left, with what was told elsewhere since. */
export function withNewer(left: Talk<AboutYouKey, AboutYou>, newer: AboutYou): Talk<AboutYouKey, AboutYou> {
  const told = Object.entries(newer).filter(([, value]) => value !== undefined && value !== '');
  return {
    ...left,
    answers: { ...left.answers, ...Object.fromEntries(told) },
    answered: [...new Set([...left.answered, ...toldBy(newer)])],
  };
}

/** Starts the first step with what is told already; hands back how full that makes the ring. */
export function beginAboutYou(
  questions: TalkQuestion<AboutYouKey, AboutYou>[],
  answers: AboutYou | undefined,
  given: AboutYou | undefined,
): { talk: Talk<AboutYouKey, AboutYou>; progress: number } {
  if (answers) return { talk: beginTalk(questions, answers, toldBy(answers)), progress: 0 };
  const told = given ? toldBy(given) : [];
  const talk = beginTalk(questions, given ?? {}, told);
  // Whoever finds the wheels first has seen no other question, and might take them for answered.
  const pending = told.length > 0 && talk.open === 'dob' ? '' : talk.pending;
  return { talk: { ...talk, pending }, progress: told.length * STEP };
}

interface ProfileFacts {
  firstName?: string | null;
  middleName?: string | null;
  lastName?: string | null;
  gender?: string | null;
  mobile?: string | number | null;
  dob?: string | null;
  ruvexUser?: boolean;
  fitness?: { heightInCentimetersScale?: number | null; weightInKilogramScale?: number | null } | null;
}

interface EnquiryFacts {
  Firstname?: string | null;
  MiddleName?: string | null;
  Lastname?: string | null;
  MobileNo?: string | null;
  DateOfBirth?: string | null;
  Gender?: string | null;
}

const capitalisedName = (text: string | null | undefined) =>
  text?.toLowerCase().replace(/(^|\s)\S/g, (first) => first.toUpperCase()) || undefined;

const indian = (mobile: string | number | null | undefined) => {
  const digits = String(mobile ?? '')
    .replace(/\D/g, '')
    .replace(/^91(?=\d{10}$)/, '');
  return digits ? `+91${digits}` : undefined;
};

const nameIn = ({ firstName, middleName, lastName }: ProfileFacts) =>
  joinedName(firstName, middleName, lastName) || undefined;

/** A partner's date: a day on this phone's calendar, whatever time and zone are written with it. */
function dayOfEnquiry(text: string | null | undefined): number | undefined {
  const [, year, month, day] = /^(\d{4})-(\d{1,2})-(\d{1,2})/.exec(text ?? '') ?? [];
  const date = year ? new Date(Number(year), Number(month) - 1, Number(day)) : new Date(text ?? '');
  if (!Number.isFinite(date.getTime())) return undefined;
  return new Date(date.getFullYear(), date.getMonth(), date.getDate()).getTime();
}

const FIRST_OF_1998 = new Date(1998, 0, 1).getTime();

/** The mobile number that an account was made from, if it was. */
export function extractMobileFromEmail(email: string, mailDomain: string): string {
  const [name = '', domain = ''] = email.split('@');
  if (!mailDomain || domain.toLowerCase() !== mailDomain.toLowerCase()) return '';
  return /^(?:\+?91)?(\d{10})$/.exec(name)?.[1] ?? '';
}

interface Person {
  product: Origin & { profileDetails: ProfileFacts };
  enquiry: EnquiryFacts;
  appleUserName?: string;
  email: string;
  mailDomain: string;
}

/** What partner, profile and sign-in know, for the fields to start with. */
export function knownFacts({ product, enquiry, appleUserName, email, mailDomain }: Person): KnownFacts {
  const profile = product.profileDetails;
  const { heightInCentimetersScale: height, weightInKilogramScale: weight } = profile.fitness ?? {};
  const pomu = isPomuUser(product);
  const enquired = Object.keys(enquiry).length > 0;
  const fromProfile = pomu || (enquired && isWexaTravkUser(product));
  const facts: KnownFacts = {
    name:
      (fromProfile ? nameIn(profile) : joinedName(enquiry.Firstname, enquiry.MiddleName, enquiry.Lastname)) ||
      appleUserName ||
      undefined,
    gender: enquiry.Gender || undefined,
    mobile: indian(enquiry.MobileNo) ?? indian(extractMobileFromEmail(email, mailDomain)),
    date: dayOfEnquiry(enquiry.DateOfBirth),
    weight: weight || undefined,
  };
  if (!pomu) return facts;
  return {
    ...facts,
    gender: capitalisedName(profile.gender) ?? facts.gender,
    mobile: indian(profile.mobile) ?? facts.mobile,
    date: profile.dob ? dayIn(profile.dob).getTime() : FIRST_OF_1998,
    inches: height ? Math.round(height / 2.54) : undefined,
  };
}

/** Answers that two partners' people needn't give. */
export function givenAnswers(product: Person['product'], isIndigo: boolean): AboutYou | undefined {
  const profile = product.profileDetails;
  if (!isIndigo && !isWexaTravkUser(product)) return undefined;
  return {
    name: nameIn(profile),
    gender: capitalisedName(profile.gender),
    mobile: indian(profile.mobile),
    ...(isIndigo && bornOn(profile.dob ? dayText(dayIn(profile.dob)) : '1-1-1998')),
  };
}

/** What the step keeps and sends: finished, and every field closed. */
export function step1Record({ answers, was }: Talk<AboutYouKey, AboutYou>, email: string): Step1Record {
  const { name = '', gender = '', mobile = '', date = 0, inches = 0, weight = '' } = answers;
  const { bmi = '', bmiString = '' } = bodyMassOf(answers) ?? {};
  return {
    name,
    email,
    dob: date,
    gender,
    height: String(centimetresOf(inches)),
    weight: String(weight),
    weightIndex: weight,
    bmi,
    mobile,
    showInputQuestion: true,
    showInput: false,
    showGender: false,
    showGenderQuestion: true,
    currentQuestion: '',
    step1Completed: true,
    showMobileQuestion: true,
    showDateQuestion: true,
    showHeightQuestion: true,
    showWeightQuestion: true,
    answerCompleted: true,
    nameCount: 2,
    genderCount: 2,
    dobCount: 2,
    weightCount: 2,
    heightCount: 2,
    mobileCount: 2,
    currentQuestionWas: was.open ?? '',
    currentAnswerWas: String(was.pending),
    heightInPoints: heightText(inches),
    weightNum: weight,
    heightInCms: centimetresOf(inches),
    bmiString,
    secondTime: false,
    heightIndexVal: inches,
  };
}
