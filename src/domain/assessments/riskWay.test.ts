/*
 * Plays through the risk questionnaire and checks its batches, the way back, the stored record to
 * resume from and the fields known beforehand. The walk helper feeds answers one by one to
 * answerRisk, each starting from the way that the last one returned, and pagesBack follows
 * backInRisk until it gives nothing. Later stages are entered directly through at, so their tests
 * need no ten answers first.
 */
import type { AssessmentOption, AssessmentQuestion } from '../records/assessments';
import { glucoseHint } from './glucoseTest';
import { heightOf } from './measures';
import { knownFields } from './riskFields';
import type { RiskFields } from './riskFields';
import { resumedBatch, resumeRecord } from './riskResume';
import { answerRisk, AT_BIRTH, backInRisk, beginRisk, sexesAtBirth } from './riskWay';
import type { RiskStep, RiskWay } from './riskWay';

const option = (alias: string, options = alias): AssessmentOption => ({ alias, options });
const question = (alias: string, ...options: AssessmentOption[]): AssessmentQuestion => ({
  alias,
  type: `${alias} type`,
  optionList: options,
});

const active = ['Heavy', 'Moderate', 'Light', 'Sedentary'].map((level) => option(level, `${level} exercise`));
/**
 * The six questions without options are answered from the fields. Activity must stay at index 7,
 * where a test below cuts the list.
 */
const questions = [
  question('city', option('chennai', 'Chennai')),
  ...['name', 'dob', 'gender', 'weight', 'height', 'waist'].map((alias) => question(alias)),
  question('physicalActivity', ...active),
  question('diabeticsHistory', option('one_parent', 'One of them')),
  question('diabeticsSelfDeclaration', option('nodiabetic', 'No'), option('pre_diabetic', 'Before'), option('type2')),
  question('bloodGlucoseLevel', option('hba1c')),
  question('duration_of_diabetics', option('below_1')),
];

/**
 * The values show the conversions: the spaces around the first name go, month 6 is July as months
 * count from 0, and the waist is in inches, 33.0708661 × 2.54 being 84 cm.
 */
const fields: RiskFields = {
  firstName: ' Mary Ann ',
  lastName: 'Rao',
  mobile: '+919000000403',
  born: new Date(1980, 6, 5),
  gender: 'Female',
  weight: 65,
  height: heightOf(171),
  waist: 33.0708661,
  medicines: [],
};

/**
 * beginRisk leaves no question open, and answerRisk takes no answer without one, so the first is
 * opened here.
 */
const begun: RiskWay = { ...beginRisk('pia@tavo.example', 0), open: 'city' };

/** Answers what stands open: with an option by its alias, with changed fields, or as it is. */
function walk(way: RiskWay, ...answers: (string | Partial<RiskFields>)[]): RiskStep {
  return answers.reduce<RiskStep>(
    ({ way: now }, answer) => {
      const options =
        now.open === AT_BIRTH ? sexesAtBirth : questions.find(({ alias }) => alias === now.open)?.optionList;
      const chosen = typeof answer === 'string' ? options?.find(({ alias }) => alias === answer) : undefined;
      // An alias that matches no option leaves chosen undefined, and the page is then answered
      // from the unchanged fields.
      const step = answerRisk(now, questions, { ...fields, ...(typeof answer === 'object' && answer) }, chosen);
      // A refused answer gives no way to go on from, so the walk fails here and names the page.
      if (!step) throw new Error(`"${now.open}" took no answer`);
      return step;
    },
    { way },
  );
}

const pagesBack = (way: RiskWay): (string | undefined)[] => {
  const before = backInRisk(way, questions);
  return before ? [before.open, ...pagesBack(before)] : [];
};

/**
 * City by its option, then name, dob, gender, weight, height and waist from the fields: seven
 * answers, which leave physicalActivity in view.
 */
const upToActivity = ['chennai', {}, {}, {}, {}, {}, {}] as const;

test('all basic answers go in one batch, with the record for the life plan', () => {
  const { way, batch } = walk(begun, ...upToActivity, 'Light', 'one_parent', 'nodiabetic');
  expect(way.position).toBe(10);
  expect(
    batch?.answers.map(({ questionAlias, userAnswer, userAnserAlias }) => [questionAlias, userAnswer, userAnserAlias]),
  ).toEqual([
    ['city', 'Chennai', 'chennai'],
    ['name', 'Mary Ann Rao', null],
    ['dob', '05-07-1980', null],
    ['gender', 'Female', 'female'],
    ['weight', '65', null],
    ['height', '1.70', null],
    ['waist', '84', null],
    ['physicalActivity', 'Light exercise', 'Light'],
    ['diabeticsHistory', 'One of them', 'one_parent'],
    ['diabeticsSelfDeclaration', 'No', 'nodiabetic'],
  ]);
  expect(batch?.answers[1]).toMatchObject({ type: 'name type', mobile_number: '+919000000403', trans_input: null });
  expect(batch?.step1Data).toMatchObject({
    email: 'pia@tavo.example',
    name: 'Mary Ann Rao',
    dob: fields.born.getTime(),
    weight: '65',
    height: '170',
    bmi: '22.2',
    bmiString: 'healthy',
    fitnessLevelDescription: '1-2 days a week, light exercises',
    fitnessLevelDescriptionIndex: 2,
  });
});

test('the sex assigned at birth takes the place of the gender, and no step of its own', () => {
  const trans = walk(begun, 'chennai', {}, {}, { gender: 'Trans' });
  // Four answers so far: city, name, dob and gender. The page for the sex at birth doesn't raise
  // the position, so it is still 4 once that is answered.
  expect(trans.way).toMatchObject({ open: AT_BIRTH, position: 4 });
  const { way } = walk(trans.way, 'Other');
  expect(way).toMatchObject({ open: 'weight', position: 4, step1: { gender: 'Male' } });
  expect(way.basic.at(-1)).toMatchObject({ userAnswer: 'Male', userAnserAlias: 'male', trans_input: 'Other' });
  expect(pagesBack(way)).toEqual([AT_BIRTH, 'gender', 'dob', 'name', 'city']);

  // The first step back reaches the sex at birth at the same position, the second the gender at
  // position 3.
  const atGender = backInRisk(backInRisk(way, questions) ?? way, questions) ?? way;
  const changed = walk(atGender, { gender: 'Male' }).way;
  // A gender other than Trans clears the earlier sex at birth, or the way back would still pass
  // its page.
  expect(changed).toMatchObject({ open: 'weight', atBirth: undefined });
  expect(changed.basic.at(-1)).toMatchObject({ userAnswer: 'Male', trans_input: null });
  expect(pagesBack(changed)).toEqual(['gender', 'dob', 'name', 'city']);
});

test('who goes back and forth again retraces the same pages', () => {
  const { way } = walk(begun, ...upToActivity);
  // From position 7 two steps back give 5, where answered holds height. The aliases from there on
  // stay in the list until the next answer cuts them off, which keeps pages from appearing twice.
  const twoBack = backInRisk(backInRisk(way, questions) ?? way, questions) ?? way;
  expect(twoBack.open).toBe('height');
  const again = walk(twoBack, {}, {}).way;
  expect(pagesBack(again)).toEqual(pagesBack(way));
  // Answers given again replace the earlier ones, so seven stay seven.
  expect(again.basic).toHaveLength(7);
});

test('who goes on behind a stage has no questions of that stage to go back to', () => {
  const { way } = walk(begun, ...upToActivity);
  // The last answered page is waist, and the cut list starts right behind it.
  expect(backInRisk(way, questions.slice(7))).toBeUndefined();
});

/**
 * A way set directly behind the basic stage. The aliases 'before' only fill ten places; the
 * declared option matters, as pre_diabetic ends the stage with the glucose question.
 */
const at = (open: string, declared = 'type2'): RiskWay => ({
  ...begun,
  open,
  position: 10,
  answered: Array<string>(10).fill('before'),
  chosen: { diabeticsSelfDeclaration: declared },
});
const [hba1c, noTest] = [option('hba1c'), option('notest')];

// The last column is the recorded answer, or undefined where the step is refused. Without a
// readable number an answer counts only if "no test" was chosen, and is then '0.0', or '' for
// prediabetes.
test.each<[string, string, Partial<RiskFields>, string | undefined]>([
  ['a value', 'type2', { test: hba1c, glucose: '8.2' }, '8.2'],
  ['no test', 'type2', { test: noTest }, '0.0'],
  ['a value typed before "no test"', 'type2', { test: noTest, glucose: '8.2' }, '8.2'],
  ['no number', 'type2', { test: hba1c, glucose: '1.2.3' }, undefined],
  ['no number, and no test', 'type2', { test: noTest, glucose: '.' }, '0.0'],
  ['no choice', 'type2', { glucose: '8.2' }, undefined],
  ['prediabetes without a test', 'pre_diabetic', { test: noTest }, ''],
])('%s answers the glucose question of somebody with %s', (_, declared, given, answer) => {
  const step = answerRisk(at('bloodGlucoseLevel', declared), questions, { ...fields, ...given });
  expect(step?.way.decision[0]?.userAnswer).toBe(answer);
  if (declared === 'pre_diabetic') {
    // With prediabetes the duration isn't asked: an empty answer for it is added, and both go at
    // once.
    expect(step?.batch?.answers.map(({ questionAlias }) => questionAlias)).toEqual([
      'bloodGlucoseLevel',
      'duration_of_diabetics',
    ]);
  } else if (step) {
    expect(step.way.open).toBe('duration_of_diabetics');
  }
});

// A field never filled gets no hint, an emptied one does. For hba1c 10 passes and 10.1 is too
// high; for fasting_bs 69.5 passes and 69.4 is too low.
test.each<[string, string | undefined, string]>([
  ['hba1c', undefined, ''],
  ['hba1c', '', 'Please enter a numeric value'],
  ['hba1c', '1.2.3', 'Please enter a numeric value'],
  ['hba1c', '10', ''],
  ['hba1c', '10.1', 'You are entering a very high value'],
  ['fasting_bs', '69.4', 'You are entering a very low value'],
  ['fasting_bs', '69.5', ''],
  ['fasting_bs', '251', 'You are entering a very high value'],
])('%s of "%s": "%s"', (alias, glucose, hint) => expect(glucoseHint({ test: option(alias), glucose })).toBe(hint));

test('medicines are sent by their ids, or as none', () => {
  const sent = (medicines: string[]) =>
    answerRisk(at('medicine'), questions, { ...fields, medicines })?.batch?.answers[0];
  expect(sent(['m1', 'm2'])).toEqual({
    type: '',
    questionAlias: 'medicine',
    userAnswer: '',
    userAnserAlias: '',
    selectedMedicineIds: ['m1', 'm2'],
  });
  expect(sent([])).toMatchObject({ selectedMedicineIds: [], no_medicine: true });
});

test('only its owner goes on from what the phone holds', () => {
  const { batch } = walk(begun, ...upToActivity, 'Light', 'one_parent', 'type2');
  const kept = JSON.stringify(batch && resumeRecord(batch, 'pia@tavo.example'));
  // The owner's address is compared without regard to case, and the batch must survive the round
  // trip through JSON.
  expect(resumedBatch(kept, 'PIA@tavo.example')).toEqual(batch);
  expect(resumedBatch(kept, 'asha@tavo.example')).toBeUndefined();
});

const comorbidity = {
  type: '',
  questionAlias: 'do_you_have_comorbidities',
  userAnswer: 'none',
  userAnserAlias: 'none',
};
const named = { type: '', questionAlias: 'name', userAnswer: 'Pia Demo', userAnserAlias: null };
// All rows but the last must give undefined without throwing: broken JSON is caught, and the owner
// 5 is compared as the text '5'. The last record names no owner, so it is accepted, and its stage
// comes from next.
test.each<[string, string | null, unknown]>([
  ['nothing', null, undefined],
  ['the end of a questionnaire', 'null', undefined],
  ['what is no record', '{"type', undefined],
  ['a record without a type', '{"data":[]}', undefined],
  [
    'an earlier record of somebody else',
    JSON.stringify({ type: 'diabeticsSelfDeclaration', data: [named], step1Data: { email: 'asha@tavo.example' } }),
    undefined,
  ],
  ['no answers', JSON.stringify({ type: 'diabeticsSelfDeclaration', data: [] }), undefined],
  ['an empty place', JSON.stringify({ type: 'diabeticsSelfDeclaration', data: [named, null] }), undefined],
  [
    'an answer that is no text',
    JSON.stringify({ type: 'diabeticsSelfDeclaration', data: [{ ...named, userAnswer: 5 }] }),
    undefined,
  ],
  ['an owner who is no text', JSON.stringify({ email: 5, type: 'diabeticsSelfDeclaration', data: [named] }), undefined],
  [
    'an earlier record of nobody in particular',
    JSON.stringify({ type: 'do_you_have_comorbidities', data: comorbidity, next: 'setassementQuestionsDiaCalcuation' }),
    { stage: 'comorbidity', answers: [comorbidity] },
  ],
])('resuming from %s', (_, text, batch) => expect(resumedBatch(text, 'pia@tavo.example')).toEqual(batch));

// The profile's names win over those of the sign-in, and +91 is taken off its mobile number. A
// single Apple name replaces the first name only, so 'Rao' stays.
test.each([
  [
    { name: 'Pia Demo Rao', profile: {} },
    { firstName: 'Pia', lastName: 'Demo', mobile: '' },
  ],
  [
    { name: 'x', profile: { firstName: 'Mary Ann', lastName: 'Rao', mobile: '+919000000403', dob: '05-07-1980' } },
    { firstName: 'Mary Ann', lastName: 'Rao', mobile: '9000000403', born: new Date(1980, 6, 5) },
  ],
  [
    { appleUserName: 'Lata', profile: { firstName: 'x', lastName: 'Rao' } },
    { firstName: 'Lata', lastName: 'Rao' },
  ],
])('%o is known before anybody types', (known, found) => expect(knownFields(known)).toMatchObject(found));
