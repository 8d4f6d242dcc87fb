import { toggled } from '../basics/toggled';
import type { ConditionDetails, Step3Record } from '../records/questionnaire';
import {
  CVDComp,
  diabeticT1Comp,
  diabeticT2Comp,
  diseaseOptions,
  hypertensionComp,
  NO_COMPLICATION,
  OTHER_CONDITIONS,
} from './options';
import type { ConditionOption } from './options';
import { NO_ANSWER } from './talk';
import type { LifestyleTile } from './lifestyle';

const [PRE_DIABETIC, T1, T2, PRE_HYPERTENSIVE, HYPERTENSIVE, HEART, COVID, NOTHING] = diseaseOptions.map(
  ({ name }) => name,
) as [string, string, string, string, string, string, string, string];

const ofDiabetes = [PRE_DIABETIC, T1, T2];
const ofPressure = [PRE_HYPERTENSIVE, HYPERTENSIVE, HEART];

export const isOfDiabetes = (condition: string) => ofDiabetes.includes(condition);
export const isOfPressure = (condition: string) => ofPressure.includes(condition);

/** The conditions of a record from outside; none if it has no list. */
export const conditionsIn = ({ diseaseDetails }: { diseaseDetails?: ConditionDetails[] | null }) =>
  Array.isArray(diseaseDetails) ? diseaseDetails : [];

/** The conditions that are asked about further, in the order of the questions. */
const closely: Record<string, readonly Readonly<ConditionOption>[]> = {
  [T1]: diabeticT1Comp,
  [T2]: diabeticT2Comp,
  [HYPERTENSIVE]: hypertensionComp,
  [HEART]: CVDComp,
};

export const UNKNOWN = "Don't know";
export const SWAPPED_PRESSURE = 'The systolic value must be the higher one. Please check both.';
export const CONFIRM_PRESSURE = 'Confirm Blood Pressure before editing';

export const durationTiles: LifestyleTile[] = [
  { value: '<2 years', title: 'Less than 2 years' },
  { value: '2-10 years', title: '2-10 years' },
  { value: '10-15 years', title: '10-15 years' },
  { value: '>15 years', title: 'More than 15 years' },
];

export const medicationTiles: LifestyleTile[] = [
  { value: 'Not on medication', title: 'Not on medicine', subtitle: "(I don't take any medicines)" },
  {
    value: "Don't miss any dose on an average week",
    title: "Don't miss any doses",
    subtitle: '(On an average week)',
  },
  { value: 'Miss 1-2 doses a week', title: 'Miss 1-2 doses', subtitle: '(In a week)' },
  { value: 'Miss 3-4 doses a week', title: 'Miss 3-4 doses', subtitle: '(In a week)' },
  { value: 'Miss 5-6 doses a week', title: 'Miss 5-6 doses', subtitle: '(In a week)' },
  {
    value: 'Completely skip medecines / insulin prescribed',
    title: 'I am on Insulin/ \nI miss all my doses',
  },
];

export const selfTestingTiles: LifestyleTile[] = [
  { value: 'Routinely do it week after week', title: 'Routinely do it', subtitle: '(Week after week)' },
  { value: "On most weeks it's adequate", title: 'On most weeks', subtitle: "(It's adequate)" },
  { value: 'Somewhat', title: 'Somewhat', subtitle: '(Every quarter or six months)' },
  { value: 'Very occasional', title: 'Very occasionally', subtitle: '(Once or twice a year)' },
  { value: "Don't do it at all", title: "Don't do it all", subtitle: "(Haven't done in last 5 years)" },
];

type Topic = 'duration' | 'complications';

export type HistoryKey =
  'conditions' | `${Topic}:${string}` | 'hba1c' | 'pressure' | 'covid' | 'medication' | 'selfTesting';

type Answer = readonly string[];
type Answers = Partial<Record<string, Answer>>;

/** The third step. Every answer is a list of texts, most of them of one. */
export interface DiseaseHistory {
  /** What the controls show: what was chosen, confirmed or not. */
  chosen: Answers;
  confirmed: Answers;
  /** What was typed as another condition, by the question. */
  typed: Partial<Record<string, string>>;
  /** An answer that a pencil has opened. */
  editing?: HistoryKey;
  /** Into how many parts the ring is divided. */
  ringParts: number;
  /** The next tap doesn't move the ring: it ends an edit. */
  ringRests: boolean;
}

export const noHistoryYet: DiseaseHistory = {
  chosen: { hba1c: ['6.5'], pressure: ['120', '80'] },
  confirmed: {},
  typed: {},
  ringParts: 100,
  ringRests: false,
};

const isOneOf = (names: readonly string[], chosen: readonly string[] = []) =>
  chosen.some((name) => names.includes(name));

/** The questions that the confirmed conditions lead to, in their order. */
export function historyQuestions({ confirmed }: DiseaseHistory): HistoryKey[] {
  const conditions = confirmed.conditions;
  if (!conditions) return ['conditions'];
  const further = Object.keys(closely).filter((name) => conditions.includes(name));
  return [
    'conditions',
    ...further.flatMap((name): HistoryKey[] => [`duration:${name}`, `complications:${name}`]),
    ...(isOneOf(ofDiabetes, conditions) ? (['hba1c'] as const) : []),
    ...(isOneOf(ofPressure, conditions) ? (['pressure'] as const) : []),
    ...(conditions.includes(COVID) ? (['covid'] as const) : []),
    'medication',
    'selfTesting',
  ];
}

/** The question whose control is open; none once everything is told. */
export const openQuestion = (history: DiseaseHistory): HistoryKey | undefined =>
  history.editing ?? historyQuestions(history).find((key) => !history.confirmed[key]);

/** How far the ring stands with these answers, in per cent. */
export const percentTold = (history: DiseaseHistory) =>
  openQuestion(history) ? (100 * Object.keys(history.confirmed).length) / history.ringParts : 100;

/** What stands in the conversation: the open question is the last. What was told behind it comes back with its answer. */
export function shownQuestions(history: DiseaseHistory): HistoryKey[] {
  const questions = historyQuestions(history);
  const open = openQuestion(history);
  return open ? questions.slice(0, questions.indexOf(open) + 1) : questions;
}

const [topicOf, conditionOf] = [(key: string) => key.split(':')[0], (key: string) => key.split(':')[1] ?? ''];

export function historyQuestionText(key: HistoryKey): string {
  const condition = conditionOf(key);
  const patient = condition === HEART ? condition : `${condition} patient`;
  switch (topicOf(key)) {
    case 'conditions':
      return 'Are you any of the below?';
    case 'duration':
      return `Since when have you been a ${patient}?`;
    case 'complications':
      return `Do you have any complications as a ${patient}?`;
    case 'hba1c':
      return 'What is your latest HbA1c test result?';
    case 'pressure':
      return 'What is your latest Blood Pressure reading?';
    case 'covid':
      return 'Have you completed 10 days after getting diagnosed positive on Covid-19 test?';
    case 'medication':
      return 'Are you regular with your medications?';
    default:
      return 'Do you self-test regularly? (weight / blood glucose / blood pressure)';
  }
}

/** The rows of a question that offers a list. */
export const rowsOf = (key: HistoryKey): readonly Readonly<ConditionOption>[] =>
  key === 'conditions' ? diseaseOptions : (closely[conditionOf(key)] ?? []);

/** What can't stand beside a condition. */
function excludedBy(condition: string): readonly string[] {
  if (condition === NOTHING) return diseaseOptions.map(({ name }) => name).filter((name) => name !== NOTHING);
  const group = ofDiabetes.includes(condition)
    ? ofDiabetes
    : [PRE_HYPERTENSIVE, HYPERTENSIVE].includes(condition)
      ? [PRE_HYPERTENSIVE, HYPERTENSIVE]
      : [];
  return [NOTHING, ...group.filter((name) => name !== condition)];
}

const standAlone = [OTHER_CONDITIONS, NO_COMPLICATION];

/** Ticks or unticks a row of a list, and unticks what can't stand beside it. */
export function tickRow(history: DiseaseHistory, key: HistoryKey, name: string): DiseaseHistory {
  const others = (one: string) => {
    if (one === name) return true;
    if (key === 'conditions') return !excludedBy(name).includes(one);
    return !standAlone.includes(name) && !standAlone.includes(one);
  };
  const ticked = toggled(history.chosen[key] ?? [], name).filter(others);
  const inOrder = rowsOf(key).filter((row) => ticked.includes(row.name));
  return choose(
    history,
    key,
    inOrder.map((row) => row.name),
  );
}

/** Puts what a control shows, until the ring takes it. */
export const choose = (history: DiseaseHistory, key: HistoryKey, answer: Answer): DiseaseHistory => ({
  ...history,
  chosen: { ...history.chosen, [key]: answer },
});

export const typeCondition = (history: DiseaseHistory, key: HistoryKey, text: string): DiseaseHistory => ({
  ...history,
  typed: { ...history.typed, [key]: text },
});

/** How an answer reads, a line for each part. */
export function answerLines({ confirmed, chosen, typed }: DiseaseHistory, key: HistoryKey): string[] {
  // Ruler and wheels hold an answer from the start, and it follows them.
  const answer = (key === 'hba1c' || key === 'pressure' ? chosen : confirmed)[key] ?? [];
  if (key === 'pressure') return [`${answer.join('/')} mm Hg`];
  return answer.map((line) => {
    if (line !== OTHER_CONDITIONS) return line;
    const text = typed[key];
    return text === undefined ? 'Others' : `Others: ${text}`;
  });
}

/** The ruler has no place for an unknown result. */
const onRuler = (answer: Answer | undefined): Answer => (answer?.[0] === UNKNOWN || !answer ? ['6.5'] : answer);

/** Opens an answer again; a blood pressure that isn't confirmed yet has to be so first. */
export function reopenHistory(history: DiseaseHistory, key: HistoryKey): { history: DiseaseHistory; message?: string } {
  if (openQuestion(history) === 'pressure' && key !== 'covid') return { history, message: CONFIRM_PRESSURE };
  const answer = history.confirmed[key] ?? [];
  const opened = choose(history, key, key === 'hba1c' ? onRuler(answer) : answer);
  return { history: { ...opened, editing: key, ringRests: true } };
}

const partsOf = (conditions: readonly string[]) => {
  const weight = (name: string) => (name === NOTHING ? 0 : name in closely ? 3 : 1);
  const sum = conditions.reduce((total, name) => total + weight(name), 0);
  return sum === 9 ? sum + 1 : sum + 2;
};

/** Forgets what was told of conditions that aren't chosen any more. */
function forgetOthers(history: DiseaseHistory, conditions: Answer): DiseaseHistory {
  const kept = <Value>(answers: Partial<Record<string, Value>>) =>
    Object.fromEntries(
      Object.entries(answers).filter(([key]) => !key.includes(':') || conditions.includes(conditionOf(key))),
    );
  const { chosen, confirmed, typed } = history;
  return { ...history, chosen: kept(chosen), confirmed: kept(confirmed), typed: kept(typed) };
}

function takeConditions(before: DiseaseHistory, conditions: Answer): DiseaseHistory {
  const history = forgetOthers(before, conditions);
  const confirmed: Answers = { ...history.confirmed, conditions };
  const chosen: Answers = { ...history.chosen };
  if (!isOneOf(ofDiabetes, conditions)) {
    delete confirmed.hba1c;
    chosen.hba1c = onRuler(chosen.hba1c);
  }
  if (!isOneOf(ofPressure, conditions)) delete confirmed.pressure;
  if (!conditions.includes(COVID)) {
    delete confirmed.covid;
    delete chosen.covid;
  }
  return { ...history, chosen, confirmed, ringParts: partsOf(conditions) };
}

interface HistoryTapped {
  history: DiseaseHistory;
  progress: number;
  message?: string;
  /** Everything is told and sent with this tap. */
  finished?: boolean;
}

/** A tap on the ring: takes the open answer, or sends all once everything is told. */
export function tapHistory(before: DiseaseHistory): HistoryTapped {
  const key = openQuestion(before);
  if (!key) return { history: before, progress: 0, finished: true };
  const answer = before.chosen[key] ?? [];
  if (answer.length === 0) {
    const history = key === 'conditions' ? forgetOthers(before, []) : before;
    return { history, progress: 0, message: NO_ANSWER };
  }
  if (key === 'pressure' && Number(answer[0]) <= Number(answer[1])) {
    return { history: before, progress: 0, message: SWAPPED_PRESSURE };
  }
  const taken =
    key === 'conditions'
      ? takeConditions(before, answer)
      : { ...before, confirmed: { ...before.confirmed, [key]: answer } };
  // The tap that takes changed conditions leaves the end of the edit to the next one.
  const history = { ...taken, editing: undefined, ringRests: before.editing === 'conditions' };
  const isComplete = openQuestion(history) === undefined;
  const skipsRing = before.ringRests || (key === 'conditions' && answer.includes(NOTHING));
  return { history, progress: (skipsRing ? 0 : 100 / before.ringParts) + (isComplete ? 100 : 0) };
}

function detailsOf({ confirmed, typed }: DiseaseHistory, name: string): ConditionDetails {
  if (name === COVID) return { name, recoveringFromTenDays: confirmed.covid?.[0] ?? '' };
  if (!(name in closely)) {
    return { name, duration: '', complications: { appSuggestion: [], others: [] }, complicationCount: 0 };
  }
  const appSuggestion = [...(confirmed[`complications:${name}`] ?? [])];
  const other = appSuggestion.includes(OTHER_CONDITIONS) ? (typed[`complications:${name}`] ?? null) : '';
  return {
    name,
    duration: confirmed[`duration:${name}`]?.[0] ?? '',
    complications: { appSuggestion, others: ['other complications', other] },
    complicationCount: appSuggestion.length,
  };
}

/** What the step keeps and sends. */
export function step3Record(
  history: DiseaseHistory,
  { coordinator, programCode }: { coordinator: Step3Record['coachData']; programCode: string },
): Step3Record {
  const { confirmed } = history;
  const conditions = confirmed.conditions ?? [];
  const [systolic, diastolic] = confirmed.pressure ?? [];
  const [hba1c = UNKNOWN] = confirmed.hba1c ?? [];
  const covid = conditions.includes(COVID);
  return {
    diseaseDetails: conditions.map((name) => detailsOf(history, name)),
    hba1cLevel: hba1c === UNKNOWN ? '' : hba1c,
    bpDiastolicValue: Number(diastolic) || 80,
    bpSystolicValue: Number(systolic) || 120,
    missingDose: confirmed.medication?.[0] ?? '',
    selfTesting: confirmed.selfTesting?.[0] ?? '',
    covid,
    covidSelected: covid ? 1 : 0,
    tenDayRecovery: covid && confirmed.covid?.[0] === 'Yes',
    coachData: coordinator,
    programCode: programCode || null,
  };
}
