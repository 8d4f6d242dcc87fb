import { withAnswer } from '@/domain/assessments/answers';
import type {
  AssessmentQuestion,
  GlucoseTarget,
  RiskAnswer,
  RiskAssessmentReply,
  RiskAssessmentRequest,
  RiskProgress,
} from '@/services/records';
import {
  basicQuestions,
  comorbidityQuestions,
  decisionQuestions,
  doctorFirst,
  medicineQuestions,
  riskMessages,
  targetMessages,
  targets,
} from '../data/assessments/risk';
import { ageOn } from '../lifePlans/facts';
import type { Person } from '../people';
import { Refusal } from '../refusal';

const stages: readonly AssessmentQuestion[][] = [
  basicQuestions,
  decisionQuestions,
  comorbidityQuestions,
  medicineQuestions,
];
const stageOf = (alias: string) => stages.findIndex((stage) => stage.some((question) => question.alias === alias));

const notReadable = () => new Refusal(400, "The answers couldn't be read.");

/** The answers by alias, as far as the stage that they have come to needs them. */
function reader(answers: readonly RiskAnswer[]) {
  const find = (alias: string) => answers.find(({ questionAlias }) => questionAlias === alias);
  const text = (alias: string) => find(alias)?.userAnswer ?? '';
  return {
    find,
    text,
    number: (alias: string) => {
      const value = text(alias) === '' ? NaN : Number(text(alias));
      if (!Number.isFinite(value)) throw notReadable();
      return value;
    },
    /** The chosen option, by the server's own table. */
    option: (alias: string) => {
      const question = stages.flat().find((one) => one.alias === alias);
      const option = question?.optionList?.find((one) => one.alias === find(alias)?.userAnserAlias);
      if (!option) throw notReadable();
      return { alias: String(option.alias), points: option.optionScore ?? 0 };
    },
  };
}
type Answers = ReturnType<typeof reader>;

const word = (points: number, high: number) => (points === 0 ? 'Low' : points < high ? 'Medium' : 'High');
const steps = (value: number, [first, second]: [number, number]) => (value < first ? 0 : value < second ? 1 : 2);

/** The Indian Diabetes Risk Score with the points of its four factors. */
export function riskScore(answers: readonly RiskAnswer[], today: string) {
  const { text, number, option } = reader(answers);
  const born = text('dob').split('-').reverse().join('-');
  const age = ageOn(today, born);
  if (!/^\d{4}-\d\d-\d\d$/.test(born) || !(age >= 0 && age <= 130)) throw notReadable();
  const isFemale = text('gender').toLowerCase() === 'female';
  const agePoints = [0, 20, 30][steps(age, [35, 50])] ?? 0;
  const waistPoints = steps(number('waist'), isFemale ? [80, 90] : [90, 100]) * 10;
  const activityPoints = option('physicalActivity').points;
  const familyPoints = option('diabeticsHistory').points;
  return {
    score: agePoints + waistPoints + activityPoints + familyPoints,
    factors: {
      ageRisk: word(agePoints, 30),
      waistRisk: word(waistPoints, 20),
      physicalRisk: word(activityPoints, 30),
      familyDiabRisk: word(familyPoints, 20),
    },
  };
}

const levelOf = (score: number) => (score < 30 ? 'low' : score < 60 ? 'medium' : 'high');

/** What the last test says, if there was one. */
function testIn({ number, option }: Answers) {
  const words = targets[option('bloodGlucoseLevel').alias];
  if (!words) return undefined;
  const value = number('bloodGlucoseLevel');
  const [from, to] = words.safe;
  return { ...words, value, isSafe: value >= from && value < to };
}

function ofPrediabetes(answers: Answers, score: number): RiskProgress {
  const test = testIn(answers);
  const above = test && test.value >= test.prediabetesBelow;
  return {
    endCode: 'end7',
    idrsRiskLevel: above || levelOf(score) === 'high' ? 'High' : 'Medium',
    recommendationMessage:
      test?.isSafe === false ? doctorFirst.value : above ? riskMessages.aboveRange : riskMessages.prediabetes,
    // The app praises whoever gets one.
    glucoseMessage:
      test?.isSafe && test.value < test.usualBelow ? `Your value of ${test.value} lies in the usual range.` : '',
  };
}

/** How sure one can be of the target: the shorter the diabetes and the nearer the value, the more. */
function confidenceOf(duration: string, value: number, near: number): string {
  const hurdles = ['below_1', '1_to_5', '5_to_10', 'above_10'].indexOf(duration) + (value > near ? 1 : 0);
  return hurdles <= 1 ? 'High' : hurdles === 2 ? 'Moderate' : 'Low';
}

function targetOf(answers: Answers): GlucoseTarget {
  const test = testIn(answers);
  if (!test) return { graphType: 4, type: 'HbA1c', bgRecommendation: targetMessages.untested };
  const { type, value, goal, near, later } = test;
  const takesNone = (answers.find('medicine')?.selectedMedicineIds ?? []).length === 0;
  if (value <= goal) {
    const medicineRecommendation = takesNone ? targetMessages.reachedWithout : targetMessages.reached;
    return { graphType: 2, type, medicineRecommendation };
  }
  const target = {
    type,
    targetString: String(value <= near ? goal : later),
    bgRecommendation: targetMessages.reachable,
  };
  // Whoever has just learnt of it may well need none yet.
  if (takesNone && answers.option('duration_of_diabetics').alias === 'below_1') return { graphType: 1, ...target };
  return {
    graphType: 3,
    ...target,
    medicineRecommendation: takesNone ? targetMessages.takesNone : targetMessages.takes,
    medicationStopped: takesNone,
  };
}

function ofDiabetes(answers: Answers): RiskProgress {
  const test = testIn(answers);
  const condition = answers.option('do_you_have_comorbidities').alias;
  const reason =
    test?.isSafe === false
      ? doctorFirst.value
      : answers.option('diabeticsSelfDeclaration').alias === 'type1'
        ? doctorFirst.type1
        : ['heart', 'kidney'].includes(condition)
          ? doctorFirst.condition
          : undefined;
  if (reason) return { endCode: 'end5', recommendationMessage: reason };
  const duration = answers.option('duration_of_diabetics').alias;
  return {
    endCode: 'end4',
    confidenceLevel: test ? confidenceOf(duration, test.value, test.near) : null,
    targetRangeResponse: targetOf(answers),
  };
}

const endCodes = { low: 'end1', medium: 'end2', high: 'end3' } as const;

/** What the answers end in; nothing while there are more questions for the person. */
function endOf(given: readonly RiskAnswer[], stage: number, today: string): RiskProgress | undefined {
  const answers = reader(given);
  const { score, factors } = riskScore(given, today);
  const declared = answers.option('diabeticsSelfDeclaration').alias;
  const level = levelOf(score);
  const scored = { idrsRiskLevel: word(['low', 'medium', 'high'].indexOf(level), 2), ...factors };
  if (declared === 'nodiabetic') {
    return { ...scored, endCode: endCodes[level], recommendationMessage: riskMessages[level] };
  }
  if (declared === 'donotknow') return { ...scored, endCode: 'end6', recommendationMessage: riskMessages.unknown };
  if (declared === 'pre_diabetic' && stage >= 1) return { ...scored, ...ofPrediabetes(answers, score) };
  return stage === 3 ? { ...scored, ...ofDiabetes(answers) } : undefined;
}

/**
 * The diabetes risk questionnaire: keeps a batch of answers and tells which questions come next, or what
 * came of it. The basic answers begin a new attempt; an answer sent again takes the place of the old one.
 */
export function riskAssessment(person: Person, step: RiskAssessmentRequest, today: string): RiskAssessmentReply {
  const kept = person.riskTaken;
  if (!step.questions?.length) {
    return { assessment: { questions: basicQuestions }, previousResponse: kept.attempt ?? kept.result ?? null };
  }
  const stage = Math.max(...step.questions.map(({ questionAlias }) => stageOf(questionAlias)));
  if (stage < 0) throw notReadable();
  const before: RiskProgress = stage === 0 ? {} : (kept.attempt ?? kept.result ?? {});
  const earlier = (before.questions ?? []).filter(({ questionAlias }) => stageOf(questionAlias) < stage);
  if (stage > 0 && earlier.length === 0) throw new Refusal(409, 'Please begin the assessment again.');
  const questions = step.questions.reduce<RiskAnswer[]>(withAnswer, earlier);
  const attempt = { status: 0, questions, extraAppTempData: step.extraAppTempData ?? before.extraAppTempData };
  const end = endOf(questions, stage, today);
  const progress = end ? { ...attempt, ...end, status: 1 } : attempt;
  person.riskTaken = end ? { result: progress } : { ...kept, attempt: progress };
  return { assessment: { questions: end ? null : (stages[stage + 1] ?? null) }, previousResponse: progress };
}
