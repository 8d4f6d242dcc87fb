/*
 * Gives four demo people a history of assessments. Short lists of choices or values become answers
 * in the shape of the records, and these go through `riskAssessment` or `takeAssessment` instead
 * of being stored here. The risk questionnaire is sent in steps, while scales and fitness tests go
 * in one call each.
 */
import { subMonths } from 'date-fns/subMonths';
import { fitnessAnswer, fitnessTestAt } from '@/domain/assessments/fitness';
import type { FitnessRoute } from '@/domain/assessments/fitness';
import { fullName } from '@/domain/people/names';
import { completeTalk } from '@/domain/questionnaire/talk';
import { dayIn, step1Record } from '@/domain/questionnaire/aboutYou';
import { fitnessLevelOptions, fitnessLevelSubTitleOptions } from '@/domain/questionnaire/options';
import { getInches } from '@/domain/basics/units';
import { settings } from '@/platform/settings';
import type { AssessmentAnswer, AssessmentQuestion, RiskAnswer } from '@/services/records';
import { allAssessments } from '../../assessments/catalogue';
import { takeAssessment } from '../../assessments/exchange';
import { riskAssessment } from '../../assessments/risk';
import type { Person } from '../../people';

/**
 * An index into both `fitnessLevelOptions` and `fitnessLevelSubTitleOptions`, so that the level
 * and its description stay a pair.
 */
const LIGHT = 2;

/**
 * The alias repeats the answer only when it is left out. An explicit null stays null, as for typed
 * answers such as the waist, which match no option.
 */
const riskAnswer = (questionAlias: string, userAnswer: string, userAnserAlias: string | null = userAnswer): RiskAnswer => ({
  type: 'risk',
  questionAlias,
  userAnswer,
  userAnserAlias,
});

/** What the app keeps of the basic answers for the questionnaire that makes a life plan. */
function basicsOf({ profile }: Person) {
  const { email, gender, mobile, dob, fitness } = profile;
  const answers = {
    name: fullName(profile),
    gender: gender ?? 'Female',
    mobile: `+91${mobile}`,
    date: dayIn(dob ?? '').getTime(),
    inches: getInches(fitness?.heightInCentimetersScale ?? 165),
    weight: fitness?.weightInKilogramScale ?? 65,
  };
  return {
    ...step1Record(completeTalk(answers, []), email),
    fitnessLevel: fitnessLevelOptions[LIGHT],
    fitnessLevelDescription: fitnessLevelSubTitleOptions[LIGHT],
    fitnessLevelDescriptionIndex: LIGHT,
  };
}

/** Lets somebody answer the risk questionnaire: the basic questions, and with known diabetes those that follow. */
function takeRisk(person: Person, declared: string, today: string) {
  const { email, dob = '', gender } = person.profile;
  // Each call sends one step for the same person, assessment and day. Only the first passes
  // `extra`, with the basic answers.
  const send = (questions: RiskAnswer[], extra = {}) =>
    riskAssessment(person, { email, assessmentId: settings.diabetesAssessmentId, questions, ...extra }, today);
  send(
    [
      riskAnswer('city', 'Chennai', 'chennai'),
      riskAnswer('dob', dob ?? '', null),
      riskAnswer('gender', gender ?? 'Female'),
      riskAnswer('waist', '90', null),
      riskAnswer('physicalActivity', fitnessLevelSubTitleOptions[LIGHT], fitnessLevelOptions[LIGHT]),
      riskAnswer('diabeticsHistory', 'One of them', 'one_parent'),
      riskAnswer('diabeticsSelfDeclaration', declared),
    ],
    { extraAppTempData: basicsOf(person) },
  );
  // 'type2' goes on to the follow-up steps; 'nodiabetic' ends after the basic questions.
  if (!declared.startsWith('type')) return;
  // The answer holds the value and the alias names the test it came from: 7.8 as an HbA1c.
  send([riskAnswer('bloodGlucoseLevel', '7.8', 'hba1c'), riskAnswer('duration_of_diabetics', '1_to_5')]);
  send([riskAnswer('do_you_have_comorbidities', 'pressure')]);
  send([{ ...riskAnswer('medicine', ''), selectedMedicineIds: ['metformin'] }]);
}

function answerOf(question: AssessmentQuestion, choice: number): AssessmentAnswer {
  // Questions without options have a null `optionList`, so `option` is undefined and a typed value
  // takes its place below: 2.5 for `fat3`, otherwise 4.
  const option = question.optionList?.[choice];
  return {
    type: question.type ?? '',
    questionAlias: question.alias,
    question_option_type: question.question_option_type ?? '',
    userAnswer: option?.options ?? (question.alias === 'fat3' ? '2.5' : '4'),
    no_medicine: false,
    userAnserAlias: option?.alias ?? '',
    questionCategory: question.questionCategory ?? '',
    optionScore: option?.optionScore ?? null,
  };
}

/** Lets somebody answer so many questions of an assessment, with one choice after the other. */
function take(person: Person, type: string, choices: readonly number[], count?: number) {
  const assessment = allAssessments.find(({ assessmentType }) => assessmentType === type);
  const questions = assessment?.scale?.questions.slice(0, count) ?? [];
  // The choices repeat when there are more questions than choices: with [0, 1, 2, 1] the sixth
  // question has place 5, 5 % 4 is 1, and so it gets choice 1. Without a `count` the slice above
  // keeps all questions.
  takeAssessment(person, {
    email: person.profile.email,
    assessmentId: assessment?.assessmentId ?? '',
    questions: questions.map((question, place) => answerOf(question, choices[place % choices.length] ?? 0)),
  });
}

/** Lets somebody do a fitness test, with a value for each of its questions. */
function takeFitness(person: Person, route: FitnessRoute, ...values: readonly (string | number)[]) {
  const test = fitnessTestAt(route);
  takeAssessment(person, {
    email: person.profile.email,
    assessmentId: allAssessments.find(({ assessmentType }) => assessmentType.includes(test.word))?.assessmentId ?? '',
    questions: test.questions.map(({ alias }, place) => fitnessAnswer(test, alias, values[place] ?? '')),
  });
}

/**
 * Values stand in the order of the test's questions, so a test with two questions needs two. The
 * time is a string because the number 08.20 would lose its zeros.
 */
const kavyasFitness: readonly [FitnessRoute, ...(string | number)[]][] = [
  ['Endurance', '08.20'],
  ['UpperBody', 12],
  ['LowerBody', 18],
  ['CoreStrength', 9],
  ['Flexibility', 2, 2],
  ['BodyComposition', 78, 161],
];

interface DemoPeople {
  asha: Person;
  kiran: Person;
  isha: Person;
  kavya: Person;
}

/** What the demo people have taken before. */
export function demoAssessments({ asha, kiran, isha, kavya }: DemoPeople, now: Date) {
  // One month back, cut to the date in UTC. Only the risk assessments are given this day.
  const today = subMonths(now, 1).toISOString().slice(0, 10);
  take(asha, 'Mental:Mental', [0, 1, 2, 1]);
  take(asha, 'Mental:Nutrition', [1, 0, 2], 8);
  takeFitness(asha, 'UpperBody', 11);

  takeRisk(kiran, 'nodiabetic', today);
  takeRisk(isha, 'type2', today);

  takeRisk(kavya, 'type2', today);
  take(kavya, 'Mental:Mental', [0, 1, 0]);
  // A second round of the same assessment, with just its first four questions, each answered with
  // choice 1.
  take(kavya, 'Mental:Mental', [1, 1], 4);
  take(kavya, 'Mental:Nutrition', [0, 1, 0]);
  for (const [route, ...values] of kavyasFitness) takeFitness(kavya, route, ...values);
}
