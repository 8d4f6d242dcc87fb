/*
 * Holds the diabetes risk questionnaire, its texts and the glucose limits for judging a value. The
 * questions come in four lists: the basic ones first, then test and duration, other conditions,
 * and medicines. Options can carry points, and the aliases of the glucose tests are also the keys
 * of `targets`, which ties an answer to its limits.
 */
import { fitnessLevelOptions, fitnessLevelSubTitleOptions } from '@/domain/questionnaire/options';
import type { AssessmentOption, AssessmentQuestion } from '@/services/records';
import { objectId } from '../objectId';

/**
 * Points can be left out and then count as 0, so only choices that bear on the score need them.
 */
type Choice = [alias: string, wording: string, points?: number];

/**
 * Without `choices` the spread adds nothing, and the question has no `optionList` key at all.
 * Option ids are made from the question's alias and the choice's, so the same choice alias in two
 * questions still gives two different seeds.
 */
const question = (alias: string, text: string, choices?: readonly Choice[]): AssessmentQuestion => ({
  alias,
  type: 'risk',
  question: text,
  ...(choices && {
    optionList: choices.map(
      ([choice, options, optionScore = 0]): AssessmentOption => ({
        id: objectId(`${alias} ${choice}`),
        options,
        alias: choice,
        optionScore,
      }),
    ),
  }),
});

/** Points for exercise, from the most active to those who do none. */
const activityPoints = [0, 20, 20, 30];

/**
 * The exercise choices are put together by position from the levels, their descriptions and
 * `activityPoints`, so all three must keep the same order. A level without a description shows its
 * own name, and one without points gets 0. At place 2 somebody gets 20 points, and one parent with
 * diabetes adds 10. Birth date and waist have no options and so bring no points from here.
 */
export const basicQuestions = [
  question('city', 'Which city do you live in?', [
    ['chennai', 'Chennai'],
    ['bengaluru', 'Bengaluru'],
    ['mumbai', 'Mumbai'],
    ['delhi', 'Delhi'],
    ['hyderabad', 'Hyderabad'],
    ['pune', 'Pune'],
    ['other', 'Other'],
  ]),
  question('name', 'What is your name, and how can we reach you?'),
  question('dob', 'When were you born, [[Name]]?'),
  question('gender', 'What is your gender?'),
  question('weight', 'How much do you weigh?'),
  question('height', 'How tall are you?'),
  question('waist', 'How much does your waist measure, [[Name]]?'),
  question(
    'physicalActivity',
    'How much do you exercise?',
    fitnessLevelOptions.map((level, place) => [
      level,
      fitnessLevelSubTitleOptions[place] ?? level,
      activityPoints[place],
    ]),
  ),
  question('diabeticsHistory', 'Do your parents have diabetes?', [
    ['no_parent', 'Neither of them', 0],
    ['one_parent', 'One of them', 10],
    ['both_parents', 'Both of them', 20],
  ]),
  question('diabeticsSelfDeclaration', '[[Name]], do you have diabetes?', [
    ['type2', 'Yes, type 2'],
    ['type1', 'Yes, type 1'],
    ['pre_diabetic', 'I have prediabetes'],
    ['nodiabetic', 'No'],
    ['donotknow', "I don't know"],
  ]),
];

/**
 * The first three aliases of `bloodGlucoseLevel` must match the keys of `targets`. 'notest' has no
 * entry there, because there is no value to judge.
 */
export const decisionQuestions = [
  question('bloodGlucoseLevel', 'Which of these tests did you have last, and what was the value?', [
    ['hba1c', 'HbA1c'],
    ['fasting_bs', 'Blood sugar before breakfast'],
    ['after_meal_bs', 'Blood sugar two hours after a meal'],
    ['notest', 'I had none in the last three months'],
  ]),
  question('duration_of_diabetics', 'Since when do you know of your diabetes?', [
    ['below_1', 'Less than a year'],
    ['1_to_5', '1 to 5 years'],
    ['5_to_10', '5 to 10 years'],
    ['above_10', 'More than 10 years'],
  ]),
];

export const comorbidityQuestions = [
  question('do_you_have_comorbidities', 'Do you live with another condition?', [
    ['none', 'None'],
    ['pressure', 'High blood pressure'],
    ['cholesterol', 'High cholesterol'],
    ['thyroid', 'Thyroid'],
    ['heart', 'Heart disease'],
    ['kidney', 'Kidney disease'],
  ]),
];

export const medicineQuestions = [question('medicine', 'Which medicines do you take for your diabetes?')];

export const riskMessages = {
  low: 'Your risk of diabetes is probably low. Keep moving and eating well, and ask again in a year.',
  medium: 'Your risk of diabetes is moderate. A blood test tells you more, and small changes lower it.',
  high: 'Your risk of diabetes is high. Please have your blood sugar tested soon.',
  unknown: 'A simple blood test tells you whether you have diabetes. Please have one soon.',
  prediabetes: 'You can keep prediabetes from going further: with food, movement and regular tests.',
  aboveRange: 'The value that you gave is higher than usual in prediabetes. Please show it to your doctor soon.',
};

/** Why a doctor should look first. */
export const doctorFirst = {
  value: 'The value that you gave needs a doctor’s eye. Please talk to one today.',
  type1: 'Type 1 diabetes needs a plan that is made with your doctor.',
  condition: 'With your other condition a doctor should look at your plan first.',
};

/**
 * In each entry the numbers rise from `goal` over `later` to `near`, all inside `safe`, and
 * `usualBelow` lies under `prediabetesBelow`. For HbA1c that is 6.5, 7.5 and 9 within 4 to 12.
 * Keep this order when changing a limit, or the ranges overlap.
 */
interface TargetWords {
  /** What the chart's axis says. */
  type: string;
  /** Who is here already keeps to it. */
  goal: number;
  /** Up to `near` the goal can be reached in half a year, from there `later`. */
  near: number;
  /**
   * A milder aim than `goal`, for those who start too high to reach it in that time.
   */
  later: number;
  /** Outside of these a doctor should look first. */
  safe: [from: number, to: number];
  /** Below this no value speaks of diabetes. */
  usualBelow: number;
  /** From here on prediabetes is no longer likely. */
  prediabetesBelow: number;
}

/**
 * Being `Partial`, a lookup with an unknown test gives undefined, which callers have to handle.
 * Each entry has its own scale, so limits can't be compared between HbA1c and the mg/dL tests.
 */
export const targets: Partial<Record<string, TargetWords>> = {
  hba1c: { type: 'HbA1c', goal: 6.5, near: 9, later: 7.5, safe: [4, 12], usualBelow: 5.7, prediabetesBelow: 6.5 },
  fasting_bs: {
    type: 'Fasting sugar (mg/dL)',
    goal: 110,
    near: 180,
    later: 130,
    safe: [70, 300],
    usualBelow: 100,
    prediabetesBelow: 126,
  },
  after_meal_bs: {
    type: 'Sugar after a meal (mg/dL)',
    goal: 140,
    near: 250,
    later: 180,
    safe: [70, 300],
    usualBelow: 140,
    prediabetesBelow: 200,
  },
};

/**
 * The first four texts end without a full stop, the last two with one.
 */
export const targetMessages = {
  reachable: 'With your coach you can bring your glucose to this in six months',
  untested: 'A test of your HbA1c comes first. Then we show you where you can be in six months',
  reached: 'You are where you should be. Keep taking your medicines as your doctor has prescribed them',
  reachedWithout: 'You are where you should be. Keep it up, and have your values checked as often as your doctor says',
  takes: 'Take your medicines as prescribed. When your values get better, your doctor decides whether they change.',
  takesNone: 'You take no medicine for your diabetes now. Please ask your doctor whether that is right for you.',
};
