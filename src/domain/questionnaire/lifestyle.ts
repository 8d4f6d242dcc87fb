/*
 * Defines the questions of the second step and turns their answers into the record that is stored.
 * `beginLifestyle` restores a finished step or starts a new talk, if possible with the fitness
 * level of the risk assessment. The talk functions then run through the list of
 * `lifestyleQuestions`, where `opensWith` fills a field from the answers and `take` returns new
 * answers. `step2Record` finally translates the talk into the record's own field names, and
 * `lifestyleIn` translates back, so a field added to one usually concerns the other.
 */
import { isBELVANSUGARUser, isKZTUser, isPomuUser } from '../people/partners';
import type { Origin, Source } from '../people/partners';
import type { RiskBasics, Step2Record } from '../records/questionnaire';
import { caloriesOption, fitnessLevelOptions, fitnessLevelSubTitleOptions, stepsOptions } from './options';
import { sleepHours, sleepText, sleepTimesIn, usualSleep } from './sleep';
import { asksForClinic, isCode, sourceCodeOf, sourceRows } from './sources';
import { beginTalk, completeTalk } from './talk';
import type { Talk, TalkQuestion } from './talk';

/**
 * These name questions, not fields of the answers: the question "mealPreference" fills
 * `mealPrefrence`, and "caloryConsumption" fills `calorieConsumption`.
 */
export type LifestyleKey =
  | 'fitnessLevel'
  | 'excerciseType'
  | 'steps'
  | 'excerciseTime'
  | 'mealPreference'
  | 'caloryConsumption'
  | 'sleep'
  | 'source'
  | 'Clinic';

/** The second step's answers, spelt as the step log knows them. */
export interface Step2Answers {
  fitnessLevel: string;
  fitnessLevelSubTitle: string;
  excerciseType: string[];
  steps: string;
  excerciseTime: string;
  mealPrefrence: string;
  illness: null;
  calorieConsumption: string;
  /**
   * Both times stay null until the sleep question is taken, even while its field already shows the
   * usual times.
   */
  sleepTime: string | null;
  wakeUpTime: string | null;
  sleepPercentile: string;
  /**
   * Hours as a number once the sleep is answered, an empty text before.
   */
  totalHourDifference: number | string;
  source: string;
  pomuClinicSelected: string;
  selectedClinicId: string;
  selectedClinic: string;
}

/**
 * Every new talk shares this object, so a `take` must copy the answers instead of changing them.
 */
const noAnswers: Step2Answers = {
  fitnessLevel: '',
  fitnessLevelSubTitle: '',
  excerciseType: [],
  steps: '',
  excerciseTime: '',
  mealPrefrence: '',
  illness: null,
  calorieConsumption: '',
  sleepTime: null,
  wakeUpTime: null,
  sleepPercentile: '',
  totalHourDifference: '',
  source: '',
  pomuClinicSelected: '',
  selectedClinicId: '',
  selectedClinic: '',
};

/**
 * Looks up the description at the level's own place; an unknown level gives place -1 and thus an
 * empty text.
 */
const describe = (level: string) =>
  fitnessLevelSubTitleOptions[fitnessLevelOptions.findIndex((option) => option === level)] ?? '';

export interface LifestyleTile {
  /** What is kept of it. */
  value: string;
  title: string;
  subtitle?: string;
}

/**
 * Pairs values and titles by place, and the titles decide how many tiles there are. Reordering one
 * list alone would store a different answer from the one shown.
 */
const tiles = (values: readonly string[], titles: readonly (string | readonly [string, string])[]): LifestyleTile[] =>
  titles.map((title, place) => {
    const [first, subtitle] = typeof title === 'string' ? [title] : title;
    return { value: values[place] ?? '', title: first, subtitle };
  });

export const fitnessTiles = tiles(fitnessLevelOptions, [
  ['Heavy', '(Daily, intense exercises)'],
  ['Moderate', '(3-5 days a week)'],
  ['Light', '(1-2 days a week)'],
  ['Sedentary', '(No exercise at all)'],
]);
/**
 * The third title, "4k-6k", stands for the stored "4,000-6,000".
 */
export const stepTiles = tiles(stepsOptions, ['0k-2k', '2k-4k', '4k-6k', '6k-10k', '10k-12k', '>12k', "Don't know"]);
export const calorieTiles = tiles(caloriesOption, [
  '0-1,500',
  '1,500-1,750',
  '1,750-2,000',
  '2,000-2,250',
  '2,250-2,500',
  '>2,500',
  "Don't know",
]);

const plain = (...values: string[]) => tiles(values, values);
/** The exercises of the two pages. */
export const exerciseTiles = [
  tiles(['Yoga', 'Walking', 'Gym workout', 'Running'], ['Yoga', 'Walking', 'Gym Workout', 'Running']),
  plain('Callisthenics', 'Others'),
] as const;
export const exerciseTimeTiles = plain('After waking up', 'Post breakfast', 'Evening', 'Post dinner');
export const mealTiles = plain('Veg', 'Non-Veg');

/** Where the person came from, and what that asks for. */
export interface Provenance {
  sources: readonly Source[];
  /** The code from the link that opened the app. */
  referralCode: string;
  role?: string | null;
  /** None known: the partner has none. Undefined while they load or after a failure. */
  clinics?: readonly { _id: string; name: string }[];
  /** The clinic of the profile. */
  ownClinic?: { _id: string; name: string };
}

type Question = TalkQuestion<LifestyleKey, Step2Answers>;

/**
 * `key` and `field` are separate because their spellings differ for some questions.
 */
const textQuestion = (
  key: LifestyleKey,
  field: 'steps' | 'excerciseTime' | 'mealPrefrence' | 'calorieConsumption',
): Question => ({
  key,
  step: 12.5,
  // Empty before the first answer, so `tapRing` refuses a tap until something is chosen.
  opensWith: (answers) => answers[field],
  take: (answers, pending) => ({ ...answers, [field]: String(pending) }),
});

/** The second step's questions, in their order. */
export function lifestyleQuestions({ sources, referralCode, role, clinics, ownClinic }: Provenance): Question[] {
  // The order matters: a talk looks for the next question only behind the current one, so the
  // clinic must stand after the source that leads to it.
  return [
    {
      key: 'fitnessLevel',
      step: 12.5,
      restarts: 'excerciseType',
      opensWith: ({ fitnessLevel }) => fitnessLevel,
      // Level and description change together: "Light" also sets "1-2 days a week, light
      // exercises".
      take: (answers, pending) => ({
        ...answers,
        fitnessLevel: String(pending),
        fitnessLevelSubTitle: describe(String(pending)),
      }),
    },
    {
      key: 'excerciseType',
      step: 12.5,
      opensWith: ({ excerciseType }) => excerciseType,
      // Expects a list; a plain text would be split into its letters.
      take: (answers, pending) => ({ ...answers, excerciseType: [...pending] }),
    },
    textQuestion('steps', 'steps'),
    textQuestion('excerciseTime', 'excerciseTime'),
    textQuestion('mealPreference', 'mealPrefrence'),
    textQuestion('caloryConsumption', 'calorieConsumption'),
    {
      key: 'sleep',
      step: 12,
      // Unless both times are known, the field opens with "07:00 AM - 11:00 PM", so a tap without
      // any change is already an answer.
      opensWith: ({ sleepTime, wakeUpTime }) =>
        sleepText(sleepTime && wakeUpTime ? { sleep: sleepTime, wakeUp: wakeUpTime } : usualSleep),
      // The text has the waking time first. The usual times give 7 - 23 + 24 = 8 hours.
      take: (answers, pending) => {
        const times = sleepTimesIn(String(pending));
        return {
          ...answers,
          sleepTime: times.sleep,
          wakeUpTime: times.wakeUp,
          totalHourDifference: sleepHours(times),
        };
      },
    },
    {
      key: 'source',
      step: 12.5,
      leadsTo: 'Clinic',
      obligatory: true,
      // A referral code wins over any earlier source. Without both, the field holds "QV", so it
      // doesn't open empty.
      opensWith: ({ source }) => referralCode || sourceCodeOf(sources, source),
      take: (answers, pending) => ({ ...answers, source: String(pending) }),
    },
    {
      key: 'Clinic',
      step: 12.5,
      obligatory: true,
      // Judged by the answers after the source was taken. Only a known, empty list skips the
      // question; `undefined` still lets it come up.
      isAsked: ({ source }) => asksForClinic(sources, sourceCodeOf(sources, source), role) && clinics?.length !== 0,
      // By its id: two clinics may have the same name.
      opensWith: ({ selectedClinicId }) => selectedClinicId || (ownClinic?._id ?? ''),
      take: (answers, pending) => {
        const clinic = clinics?.find(({ _id }) => _id === pending);
        // An id that isn't in the list leaves the answers as they were.
        if (!clinic) return answers;
        const { _id, name } = clinic;
        return { ...answers, pomuClinicSelected: name, selectedClinic: name, selectedClinicId: _id };
      },
    },
  ];
}

/** The answers of a finished step; nothing if it isn't finished. */
function lifestyleIn(record: Partial<Step2Record>): Step2Answers | undefined {
  // A half-finished record isn't resumed; the step then starts anew.
  if (record.step2Completed !== true) return undefined;
  return {
    ...noAnswers,
    fitnessLevel: record.fitnessLevel ?? '',
    fitnessLevelSubTitle: record.fitnessLevelDescription ?? '',
    excerciseType: record.exerciseType ?? [],
    steps: record.steps ?? '',
    excerciseTime: record.exerciseTime ?? '',
    mealPrefrence: record.mealPrefrence ?? '',
    calorieConsumption: record.calorieConsumption ?? '',
    sleepTime: record.sleepTime ?? null,
    wakeUpTime: record.wakeUpTime ?? null,
    totalHourDifference: record.sleepDuration ?? '',
    source: record.source ?? '',
    pomuClinicSelected: record.selectedClinic ?? '',
    selectedClinic: record.selectedClinic ?? '',
    selectedClinicId: record.selectedClinicId ?? '',
  };
}

/** Starts the second step: as it was finished, or with the fitness level of the risk assessment. */
export function beginLifestyle(
  questions: Question[],
  stored: Partial<Step2Record>,
  risk: Partial<RiskBasics>,
): Talk<LifestyleKey, Step2Answers> {
  const before = lifestyleIn(stored);
  if (before) {
    // A record without a clinic leaves that question unanswered, so it doesn't count towards the
    // ring: 99.5 percent instead of 112.
    const answered = questions.map(({ key }) => key).filter((key) => key !== 'Clinic' || before.selectedClinic !== '');
    return completeTalk(before, answered);
  }
  // Place 0 is a real level, "Heavy"; a missing index becomes -1, which finds nothing.
  const fitnessLevel = fitnessLevelOptions[risk.fitnessLevelDescriptionIndex ?? -1];
  if (!fitnessLevel) return beginTalk(questions, noAnswers);
  const known = {
    ...noAnswers,
    fitnessLevel,
    fitnessLevelSubTitle: risk.fitnessLevelDescription || describe(fitnessLevel),
  };
  // The level is known but not marked as answered, so changing it later still moves the ring once.
  return beginTalk(questions, known, [], 'excerciseType');
}

interface PartnerFacts {
  product: Origin;
  /**
   * Read only for a KZT user; the record gets empty texts for whatever is absent.
   */
  enquiry: { EnquiryID?: string; ClinicID?: string; ClinicName?: string };
}

/** Whom the partner's systems know the participant by. */
function partnerFields(answers: Step2Answers, sources: readonly Source[], { product, enquiry }: PartnerFacts) {
  const sourceCode = sourceCodeOf(sources, answers.source);
  const kzt = isKZTUser(product);
  const pomu = isPomuUser(product);
  // A typed source that matches no listed code gives an empty short code, unless the product
  // decides it.
  const known = sources.some((source) => isCode(source, sourceCode));
  return {
    clinicId: (kzt ? enquiry.ClinicID : pomu ? answers.selectedClinicId : '') ?? '',
    clinicName: (kzt ? enquiry.ClinicName : pomu ? answers.selectedClinic : '') ?? '',
    partnerSystemPrimaryId: (kzt && enquiry.EnquiryID) || '',
    partnerShortCode: kzt ? 'KZT' : isBELVANSUGARUser(product) ? 'BELVANSUGAR' : known ? sourceCode : '',
  };
}

/**
 * The record marks "no match" with null, not with -1.
 */
const placeIn = (options: readonly string[], value: string) => {
  const place = options.indexOf(value);
  return place < 0 ? null : place;
};

/** What the step keeps: finished, and every field closed. */
export function step2Record(
  { answers, answered }: Talk<LifestyleKey, Step2Answers>,
  provenance: Provenance,
  partner: PartnerFacts,
): Step2Record {
  const { sources, referralCode, role } = provenance;
  const sourceCode = sourceCodeOf(sources, answers.source);
  // A clinic chosen earlier isn't enough: the present source and role must still ask for one, or
  // the three clinic answers are stored as null.
  const withClinic = asksForClinic(sources, sourceCode, role) && answers.selectedClinic !== '';
  // Call this for a completed talk, since the record is marked as finished without a look at
  // `completed`. A source "QV" is stored as "qv" in `source` but unchanged in `sourceInput`, and a
  // referral code keeps its spelling. `fitnessCount` is 1 when the level came from the risk
  // assessment and was never tapped.
  return {
    fitnessLevel: answers.fitnessLevel,
    fitnessLevelDescription: answers.fitnessLevelSubTitle,
    sleepSchedule: '',
    exerciseType: answers.excerciseType,
    sleepTime: answers.sleepTime,
    wakeUpTime: answers.wakeUpTime,
    steps: answers.steps,
    exerciseTime: answers.excerciseTime,
    mealPrefrence: answers.mealPrefrence,
    calorieConsumption: answers.calorieConsumption,
    sleepDuration: answers.totalHourDifference,
    source: referralCode || answers.source.toLowerCase(),
    pomuClinicSelected: withClinic ? answers.selectedClinic : null,
    selectedClinic: withClinic ? answers.selectedClinic : null,
    selectedClinicId: withClinic ? answers.selectedClinicId : null,
    showFitnessQuestion: true,
    step2Completed: true,
    showFitnessLevel: false,
    matchedFitnessIndex: placeIn(fitnessLevelOptions, answers.fitnessLevel),
    currentQuestion: '',
    showExcerciseQuestion: true,
    showStepsCount: false,
    matchedStepsIndex: placeIn(stepsOptions, answers.steps),
    showStepsQuestion: true,
    showCaloryQuestion: true,
    showExcerciseTimeQuestion: true,
    showExcerciseTime: false,
    currentValue: '',
    answerCompleted: true,
    showMealQuestion: true,
    showMealPreference: false,
    matchedCaloryIndex: placeIn(caloriesOption, answers.calorieConsumption),
    showSleepQuestion: true,
    showSleepTime: false,
    showSourceQuestion: true,
    sourceInput: answers.source,
    sourcesData: sourceRows(sources, referralCode),
    fitnessCount: answered.includes('fitnessLevel') ? 2 : 1,
    excerciseTypeCount: 2,
    stepsCount: 2,
    excerciseTimeCount: 2,
    mealPrefrenceCount: 2,
    calorieConsumptionCount: 2,
    sleepTimeCount: 2,
    sourceCount: 2,
    showClinicQuestion: withClinic,
    clinicCount: withClinic ? 2 : 1,
    sourceFrom: sourceCode,
    ReferalInput: referralCode,
    ...partnerFields(answers, sources, partner),
  };
}
