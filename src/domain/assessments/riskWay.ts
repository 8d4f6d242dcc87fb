import type { AssessmentOption, AssessmentQuestion, RiskAnswer } from '../records/assessments';
import type { RiskBasics } from '../records/questionnaire';
import { feetTocm } from '../basics/units';
import { withAnswer } from './answers';
import { glucoseValue, isNoTest } from './glucoseTest';
import { waistInCm } from './measures';
import { basicsFrom, beginBasics } from './riskBasics';
import { fullName } from '../people/names';
import { dateText } from './riskFields';
import type { RiskFields } from './riskFields';
import type { RiskBatch } from './riskResume';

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

/** Whether a page belongs to the questions that everybody is asked first. */
export const isBasicPage = (alias: string | undefined) => alias === AT_BIRTH || order.includes(alias ?? '');

export const beginRisk = (email: string, now = Date.now()): RiskWay => ({
  position: 0,
  answered: [],
  basic: [],
  decision: [],
  chosen: {},
  step1: beginBasics(email, now),
});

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

  if (alias === 'name' && !fullName(fields)) return undefined;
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

/** A question back; nothing where the questionnaire is left instead. Who goes on later has only the questions from there. */
export function backInRisk(way: RiskWay, questions: readonly AssessmentQuestion[]): RiskWay | undefined {
  if (way.open === 'weight' && way.atBirth) return { ...way, open: AT_BIRTH };
  const open = way.answered[way.position - 1];
  if (!questions.some(({ alias }) => alias === open)) return undefined;
  return { ...way, open, position: way.position - 1 };
}
