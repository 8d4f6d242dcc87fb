import { format } from 'date-fns/format';
import { calculateBMI } from '../day/healthFigures';
import { dayIn, usualBirthDate } from '../questionnaire/aboutYou';
import { fitnessLevelSubTitleOptions } from '../questionnaire/options';
import type { AssessmentOption, AssessmentQuestion, RiskAnswer } from '../records/assessments';
import type { RiskBasics } from '../records/questionnaire';
import { feetTocm } from '../basics/units';
import { withAnswer } from './answers';
import { waistInCm } from './measures';
import type { Height, Waist, Weight } from './measures';
import type { RiskBatch } from './riskResume';

/** What stands in the fields of the questionnaire's pages. */
export interface RiskFields {
  firstName: string;
  lastName: string;
  mobile: string;
  born: Date;
  gender: string;
  weight: Weight;
  height: Height;
  waist: Waist;
  /** The last test of blood glucose. */
  test?: AssessmentOption;
  /** Nothing until somebody types. */
  glucose?: string;
  /** The ids of the chosen medicines. */
  medicines: readonly string[];
}

/** Where somebody stands in the risk questionnaire, and what was answered. */
export interface RiskWay {
  /** The alias of the question in view. */
  open?: string;
  /** How many questions were answered before it. */
  position: number;
  /** Their aliases. */
  answered: readonly string[];
  basic: readonly RiskAnswer[];
  decision: readonly RiskAnswer[];
  /** The chosen options by their question, to mark them. */
  chosen: Partial<Record<string, string>>;
  /** The sex assigned at birth, asked where it isn't told by the gender. */
  atBirth?: AssessmentOption;
  step1: RiskBasics;
}

/** The page that asks for the sex assigned at birth. */
export const AT_BIRTH = 'trans';

export const sexesAtBirth: AssessmentOption[] = ['male', 'female', 'Other'].map((alias) => ({
  alias,
  options: alias.replace(/^./, (first) => first.toUpperCase()),
  optionScore: 0,
}));

/** The basic questions in the order in which they are asked. */
const order = [
  'city',
  'name',
  'dob',
  'gender',
  'weight',
  'height',
  'waist',
  'physicalActivity',
  'diabeticsHistory',
  'diabeticsSelfDeclaration',
];

const startOf = (email: string, now: number): RiskBasics => ({
  email,
  name: '',
  mobile: '',
  dob: now,
  gender: '',
  weight: '',
  height: '',
  heightInCms: 42,
  bmi: '',
  bmiString: '',
  fitnessLevel: '',
  fitnessLevelDescription: '',
  fitnessLevelDescriptionIndex: 0,
  step1Completed: true,
  answerCompleted: true,
  currentAnswerWas: '',
  currentQuestion: '',
  currentQuestionWas: '',
  heightInPoints: '',
  dobCount: 2,
  genderCount: 2,
  heightCount: 2,
  mobileCount: 2,
  nameCount: 2,
  weightCount: 2,
  heightIndexVal: 70,
  weightIndex: 65,
  weightNum: 65,
  secondTime: false,
  showGender: false,
  showInput: false,
  showDateQuestion: true,
  showGenderQuestion: true,
  showHeightQuestion: true,
  showInputQuestion: true,
  showMobileQuestion: true,
  showWeightQuestion: true,
  showFitnessLevel: true,
});

export const beginRisk = (email: string, now = Date.now()): RiskWay => ({
  position: 0,
  answered: [],
  basic: [],
  decision: [],
  chosen: {},
  step1: startOf(email, now),
});

interface KnownOfPerson {
  /** Of the sign-in. */
  name?: string | null;
  appleUserName?: string | null;
  profile: {
    firstName?: string | null;
    lastName?: string | null;
    dob?: string | null;
    mobile?: string | number | null;
    fitness?: { heightInCentimetersScale?: number | null; weightInKilogramScale?: number | null } | null;
  };
}

/** What is known before anybody types. */
export function knownFields({ name, appleUserName, profile }: KnownOfPerson, today = new Date()) {
  const words = (text: string | null | undefined) => (text ?? '').split(/\s+/).filter(Boolean);
  const [first = '', last = ''] = words(name);
  const fields = { firstName: first, lastName: last, mobile: '', born: dayIn(usualBirthDate(today)) };
  if (profile.firstName) {
    fields.firstName = profile.firstName;
    fields.lastName = profile.lastName ?? '';
    fields.mobile = String(profile.mobile ?? '')
      .replace('+91', '')
      .replace('+1', '');
    if (profile.dob) {
      fields.born = dayIn(profile.dob);
      fields.born.setHours(12);
    }
  }
  const [given, family] = words(appleUserName);
  if (given) Object.assign(fields, { firstName: given }, family && { lastName: family });
  return fields;
}

const fullName = ({ firstName, lastName }: RiskFields) => `${firstName.trim()} ${lastName.trim()}`;

/** "05-07-1980" */
export const dateText = (date: Date) => format(date, 'dd-MM-yyyy');

/** Whether somebody said that there was no test. */
export const isNoTest = (test: AssessmentOption | undefined) => /notest/i.test(String(test?.alias ?? ''));

/** The typed value, if it is a number. */
export const glucoseValue = ({ glucose = '' }: Pick<RiskFields, 'glucose'>) =>
  glucose !== '' && Number.isFinite(Number(glucose)) ? glucose : '';

export const glucoseUnit = (test: AssessmentOption | undefined) => {
  const alias = String(test?.alias ?? '').toLowerCase();
  return alias.includes('hba') ? '%' : alias.includes('bs') ? 'mg/dL' : '';
};

/** What to say about a typed value; it follows the chosen test. */
export function glucoseHint(fields: Pick<RiskFields, 'test' | 'glucose'>): string {
  if (fields.glucose === undefined) return '';
  const value = glucoseValue(fields);
  if (value === '') return 'Please enter a numeric value';
  const unit = glucoseUnit(fields.test);
  if (unit === 'mg/dL' && Math.round(Number(value)) < 70) return 'You are entering a very low value';
  const most = { '%': 10, 'mg/dL': 250, '': Infinity }[unit];
  return Number(value) > most ? 'You are entering a very high value' : '';
}

/** What an answer changes in the record that the questionnaire for a life plan goes on from. */
function basicsFrom(alias: string, fields: RiskFields, option?: AssessmentOption, place = 0): Partial<RiskBasics> {
  const { centimetres, feet } = fields.height;
  switch (alias) {
    case 'name':
      return { name: fullName(fields), mobile: fields.mobile };
    case 'dob':
      return { dob: fields.born.getTime() };
    case 'gender':
      return { gender: fields.gender };
    case 'weight':
      return { weight: String(fields.weight) };
    case 'height': {
      const { bmiVal, bmiTxt } = calculateBMI(centimetres, Number(fields.weight));
      return { height: String(feetTocm(feet)), heightInCms: feetTocm(feet), bmi: bmiVal, bmiString: bmiTxt };
    }
    case 'physicalActivity':
      return {
        fitnessLevel: String(option?.alias ?? ''),
        fitnessLevelDescription: fitnessLevelSubTitleOptions[place] ?? '',
        fitnessLevelDescriptionIndex: place,
      };
    default:
      return {};
  }
}

/** The answer to a question that isn't answered by choosing one of its options. */
function typed(alias: string, fields: RiskFields): [answer: string, alias: string | null] {
  switch (alias) {
    case 'name':
      return [fullName(fields), null];
    case 'dob':
      return [dateText(fields.born), null];
    case 'gender':
      return [fields.gender, fields.gender.toLowerCase()];
    case 'weight':
      return [String(fields.weight), null];
    case 'height':
      return [(feetTocm(fields.height.feet) / 100).toFixed(2), null];
    default:
      return [String(waistInCm(fields.waist)), null];
  }
}

export interface RiskStep {
  way: RiskWay;
  /** Goes to the server before the next question can be shown. */
  batch?: RiskBatch;
}

const record = (question: AssessmentQuestion | undefined, alias: string, answer: string, chosen: string | null) => ({
  type: question?.type ?? '',
  questionAlias: alias,
  userAnswer: answer,
  userAnserAlias: chosen,
});

const aliasOf = (option: AssessmentOption | undefined) => String(option?.alias ?? '');

/** The sex assigned at birth takes the place of the gender's answer, and no place of its own. */
function answerAtBirth(way: RiskWay, questions: readonly AssessmentQuestion[], option: AssessmentOption): RiskStep {
  const alias = aliasOf(option);
  const isOther = alias === 'Other';
  const answer = {
    ...record(
      questions.find((question) => question.alias === 'gender'),
      'gender',
      isOther ? 'Male' : alias,
      isOther ? 'male' : alias,
    ),
    mobile_number: null,
    trans_input: alias,
  };
  return {
    way: {
      ...way,
      open: 'weight',
      basic: withAnswer(way.basic, answer),
      chosen: { ...way.chosen, [AT_BIRTH]: alias },
      atBirth: option,
      step1: { ...way.step1, gender: answer.userAnswer },
    },
  };
}

/**
 * Answers the question in view, with one of its options or with what stands in the fields. Nothing comes
 * of an answer that says nothing.
 */
export function answerRisk(
  way: RiskWay,
  questions: readonly AssessmentQuestion[],
  fields: RiskFields,
  option?: AssessmentOption,
): RiskStep | undefined {
  const alias = way.open;
  if (alias === undefined || (option && !aliasOf(option))) return undefined;
  if (alias === AT_BIRTH) return option && answerAtBirth(way, questions, option);

  const question = questions.find((one) => one.alias === alias);
  const chosen = aliasOf(option);
  const moved: RiskWay = {
    ...way,
    position: way.position + 1,
    answered: [...way.answered.slice(0, way.position), alias],
    chosen: option ? { ...way.chosen, [alias]: chosen } : way.chosen,
  };

  if (alias === 'bloodGlucoseLevel') {
    const { test } = fields;
    const value = glucoseValue(fields);
    if (!test || (!value && !isNoTest(test))) return undefined;
    const ends = way.chosen.diabeticsSelfDeclaration === 'pre_diabetic';
    const answer = record(question, alias, value || (ends ? '' : '0.0'), aliasOf(test));
    const decision = withAnswer(way.decision, answer);
    if (!ends) return { way: { ...moved, decision, open: 'duration_of_diabetics' } };
    const all = withAnswer(decision, record(question, 'duration_of_diabetics', '', ''));
    return { way: { ...moved, decision: all }, batch: { stage: 'decision', answers: all } };
  }
  if (alias === 'duration_of_diabetics') {
    const decision = withAnswer(way.decision, record(question, alias, chosen, chosen));
    return { way: { ...moved, decision }, batch: { stage: 'decision', answers: decision } };
  }
  if (alias === 'do_you_have_comorbidities') {
    return { way: moved, batch: { stage: 'comorbidity', answers: [record(question, alias, chosen, chosen)] } };
  }
  if (alias === 'medicine') {
    const none = fields.medicines.length === 0;
    const selected = { selectedMedicineIds: [...fields.medicines], ...(none && { no_medicine: true }) };
    return { way: moved, batch: { stage: 'medicine', answers: [{ ...record(question, alias, '', ''), ...selected }] } };
  }

  if (alias === 'name' && !fullName(fields).trim()) return undefined;
  const isTrans = alias === 'gender' && fields.gender === 'Trans';
  const atBirth = alias === 'gender' && !isTrans ? undefined : way.atBirth;
  const [answer, answerAlias] = option ? [option.options, chosen] : typed(alias, fields);
  const place = question?.optionList?.findIndex((one) => one.alias === option?.alias) ?? 0;
  const step1 = { ...way.step1, ...basicsFrom(alias, fields, option, place) };
  const basic = withAnswer(way.basic, {
    ...record(question, alias, answer, answerAlias),
    mobile_number: alias === 'name' ? fields.mobile : null,
    trans_input: atBirth ? aliasOf(atBirth) : null,
  });
  const open = isTrans ? AT_BIRTH : order[order.indexOf(alias) + 1];
  const onward = { ...moved, open, basic, atBirth, step1 };
  if (alias !== 'diabeticsSelfDeclaration') return { way: onward };
  return { way: onward, batch: { stage: 'basic', answers: basic, step1Data: step1 } };
}

/** A question back; nothing where the questionnaire is left instead. */
export function backInRisk(way: RiskWay): RiskWay | undefined {
  if (way.answered.length === 0 || way.position === 0) return undefined;
  if (way.open === 'weight' && way.atBirth) return { ...way, open: AT_BIRTH };
  return { ...way, open: way.answered[way.position - 1], position: way.position - 1 };
}
