import type { InjectOptions } from 'fastify';
import { settings } from '@/platform/settings';
import type {
  AssessmentAnswer,
  AssessmentList,
  HealthCampRecord,
  RiskAnswer,
  RiskAssessmentReply,
} from '@/services/records';
import { riskScore } from './assessments/risk';
import { stressQuestions } from './data/assessments/scales';
import { objectId } from './data/objectId';
import { people, signedIn, testServer } from './testing';

const server = testServer();
const stressId = objectId('Mental:Mental');

type Ask = (options: InjectOptions) => ReturnType<Awaited<ReturnType<typeof signedIn>>>;

const riskAnswer = (questionAlias: string, answer: string): RiskAnswer => ({
  type: 'risk',
  questionAlias,
  userAnswer: answer,
  userAnserAlias: answer,
});

/** The basic answers: born, sex, waist, exercise, parents, and what is known of diabetes. */
const basics = (...values: readonly string[]) =>
  ['dob', 'gender', 'waist', 'physicalActivity', 'diabeticsHistory', 'diabeticsSelfDeclaration'].map((alias, place) =>
    riskAnswer(alias, values[place] ?? ''),
  );

async function risk(ask: Ask, email: string, questions: RiskAnswer[] | null) {
  const payload = { email, assessmentId: settings.diabetesAssessmentId, questions };
  return (await ask({ method: 'POST', url: '/microservice_v3/assessment/v4', payload })).json<RiskAssessmentReply>();
}

const yearsAgo = (years: number) => `15-06-${new Date().getFullYear() - years}`;

/** Age, sex, waist, exercise and parents; the points are those that the app's explanation of the score names. */
it.each([
  ['14-06-1991', 'male', '89', 'Heavy', 'no_parent', 20],
  ['16-06-1991', 'male', '89', 'Heavy', 'no_parent', 0],
  ['16-06-1976', 'male', '89', 'Heavy', 'no_parent', 20],
  ['15-06-1976', 'male', '89', 'Heavy', 'no_parent', 30],
  ['16-06-2000', 'Male', '90', 'Heavy', 'no_parent', 10],
  ['16-06-2000', 'Male', '99', 'Heavy', 'no_parent', 10],
  ['16-06-2000', 'Male', '100', 'Heavy', 'no_parent', 20],
  ['16-06-2000', 'female', '79', 'Heavy', 'no_parent', 0],
  ['16-06-2000', 'Female', '80', 'Heavy', 'no_parent', 10],
  ['16-06-2000', 'Female', '90', 'Heavy', 'no_parent', 20],
  ['16-06-2000', 'Female', '79', 'Light', 'no_parent', 20],
  ['16-06-2000', 'Female', '79', 'Sedentary', 'one_parent', 40],
  ['01-01-1950', 'Female', '90', 'Sedentary', 'both_parents', 100],
] as const)('born %s, %s, %s cm, %s, %s: %i points', (...facts) => {
  const points = facts[5];
  expect(riskScore(basics(...(facts.slice(0, 5) as string[])), '2026-06-15').score).toBe(points);
});

it.each([
  ['young and fit', [yearsAgo(25), 'female', '79', 'Heavy', 'no_parent', 'nodiabetic'], 'Low', 'end1'],
  ['Pia', ['14-03-1978', 'Female', '84', 'Moderate', 'no_parent', 'nodiabetic'], 'Medium', 'end2'],
  ['a man with the same waist', [yearsAgo(25), 'Male', '89', 'Sedentary', 'no_parent', 'nodiabetic'], 'Medium', 'end2'],
  ['all against them', [yearsAgo(70), 'male', '100', 'Sedentary', 'both_parents', 'nodiabetic'], 'High', 'end3'],
  ['who does not know', [yearsAgo(25), 'Male', '89', 'Heavy', 'no_parent', 'donotknow'], 'Low', 'end6'],
] as const)('%s: %s', async (_, values, idrsRiskLevel, endCode) => {
  const ask = await signedIn(server.app, people.asha);
  const { previousResponse } = await risk(ask, 'asha@tavo.example', basics(...values));
  expect(previousResponse).toMatchObject({ idrsRiskLevel, endCode, status: 1 });
});

/** Known diabetes: the test and its value, since when, another condition, medicines. */
it.each([
  ['a doctor first', ['hba1c', '13', 'below_1', 'none', true], { endCode: 'end5' }],
  ['a doctor first', ['hba1c', '82', 'below_1', 'none', true], { endCode: 'end5' }],
  ['a doctor first', ['hba1c', '8.2', 'below_1', 'kidney', true], { endCode: 'end5' }],
  [
    'no test',
    ['notest', '0.0', 'below_1', 'none', true],
    { confidenceLevel: null, targetRangeResponse: { graphType: 4 } },
  ],
  [
    'reached',
    ['hba1c', '6.5', 'above_10', 'none', true],
    {
      confidenceLevel: 'Low',
      targetRangeResponse: { graphType: 2, medicineRecommendation: expect.stringContaining('medicines') },
    },
  ],
  [
    'reached without medicine',
    ['hba1c', '6.5', 'above_10', 'none', false],
    { targetRangeResponse: { graphType: 2, medicineRecommendation: expect.not.stringContaining('medicine') } },
  ],
  [
    'no medicine yet',
    ['fasting_bs', '150', 'below_1', 'none', false],
    { confidenceLevel: 'High', targetRangeResponse: { graphType: 1, targetString: '110' } },
  ],
  [
    'with medicine',
    ['hba1c', '8.2', '5_to_10', 'pressure', true],
    {
      confidenceLevel: 'Moderate',
      targetRangeResponse: { graphType: 3, targetString: '6.5', medicationStopped: false },
    },
  ],
  [
    'without medicine',
    ['hba1c', '10', 'above_10', 'none', false],
    { confidenceLevel: 'Low', targetRangeResponse: { graphType: 3, targetString: '7.5', medicationStopped: true } },
  ],
] as const)('known diabetes, %s: %o', async (_, [test, value, since, condition, takes], result) => {
  const ask = await signedIn(server.app, people.asha);
  const email = 'asha@tavo.example';
  const stages: RiskAnswer[][] = [
    basics('14-03-1978', 'Female', '90', 'Light', 'one_parent', 'type2'),
    [{ ...riskAnswer('bloodGlucoseLevel', value), userAnserAlias: test }, riskAnswer('duration_of_diabetics', since)],
    [riskAnswer('do_you_have_comorbidities', condition)],
    [{ ...riskAnswer('medicine', ''), selectedMedicineIds: takes ? ['metformin'] : [] }],
  ];
  const replies: RiskAssessmentReply[] = [];
  for (const stage of stages) replies.push(await risk(ask, email, stage));
  expect(replies.map((reply) => reply.assessment?.questions?.[0]?.alias)).toEqual([
    'bloodGlucoseLevel',
    'do_you_have_comorbidities',
    'medicine',
    undefined,
  ]);
  expect(replies.at(-1)?.previousResponse).toMatchObject({ endCode: 'end4', ...result });
  // A reply that was lost on its way: the same answer comes again.
  expect((await risk(ask, email, stages[3] ?? [])).previousResponse).toEqual(replies.at(-1)?.previousResponse);
});

it.each([
  ['hba1c', '5.6', 'Medium', 'You can keep', 'Your value of 5.6'],
  ['hba1c', '5.7', 'Medium', 'You can keep', ''],
  ['hba1c', '6.5', 'High', 'higher than usual', ''],
  ['hba1c', '12', 'High', 'one today', ''],
  ['fasting_bs', '99', 'Medium', 'You can keep', 'Your value of 99'],
  ['fasting_bs', '69', 'Medium', 'one today', ''],
  ['after_meal_bs', '200', 'High', 'higher than usual', ''],
  ['notest', '', 'Medium', 'You can keep', ''],
])('prediabetes with %s of "%s" ends behind the test', async (test, value, idrsRiskLevel, advice, praise) => {
  const ask = await signedIn(server.app, people.asha);
  const email = 'asha@tavo.example';
  await risk(ask, email, basics(yearsAgo(40), 'Female', '79', 'Light', 'one_parent', 'pre_diabetic'));
  const glucose = { ...riskAnswer('bloodGlucoseLevel', value), userAnserAlias: test };
  const { previousResponse } = await risk(ask, email, [glucose, riskAnswer('duration_of_diabetics', '')]);
  expect(previousResponse).toMatchObject({
    endCode: 'end7',
    idrsRiskLevel,
    recommendationMessage: expect.stringContaining(advice),
    glucoseMessage: praise ? expect.stringContaining(praise) : '',
  });
});

const stressAnswer = (place: number, choice: number): AssessmentAnswer => {
  const { alias, questionCategory, optionList } = stressQuestions[place] ?? {};
  const option = optionList?.[choice];
  return {
    type: 'mental',
    questionAlias: alias ?? '',
    question_option_type: 'selection',
    userAnswer: option?.options ?? '',
    no_medicine: false,
    userAnserAlias: option?.alias ?? '',
    questionCategory: questionCategory ?? '',
    optionScore: 0,
  };
};

async function stress(ask: Ask, questions: AssessmentAnswer[] | null, email = 'asha@tavo.example') {
  const payload = { email, assessmentId: stressId, questions };
  return (await ask({ method: 'POST', url: '/microservice_v3/healthCamp_v2', payload })).json<HealthCampRecord>();
}

test('an attempt goes on where it was left, and the card keeps the last result until there is a new one', async () => {
  const ask = await signedIn(server.app, people.asha);
  const card = async () => {
    const list = (await ask({ url: '/microservice_v3/userAssessment/asha@tavo.example' })).json<AssessmentList>();
    return list.assessmentList[1];
  };
  const before = await card();
  expect(before).toMatchObject({ isFirstTime: false, isValidContinue: false });
  expect((await stress(ask, null)).previousResponse).toBeNull();
  await stress(ask, []);
  expect(await card()).toEqual(before);

  await stress(ask, [stressAnswer(0, 3), stressAnswer(1, 3)]);
  await stress(ask, [stressAnswer(0, 0)]);
  const { previousResponse } = await stress(ask, null);
  expect(previousResponse?.nextQuestionType).toBe(stressQuestions[2]?.alias);
  expect(previousResponse?.questions).toEqual([stressAnswer(0, 0), stressAnswer(1, 3)]);
  expect(await card()).toEqual({ ...before, isValidContinue: true });

  const all = stressQuestions.map((_, place) => stressAnswer(place, 3));
  const { previousResponse: result } = await stress(ask, all);
  expect(result).toMatchObject({ nextQuestionType: 'test_completed', testResult: 'Needs immediate attention' });
  expect(result?.categoryResult).toHaveLength(6);
  expect((await card())?.previousResponse).toEqual(result);
});

test('nobody is told that all is well while one part of life needs care', async () => {
  const ask = await signedIn(server.app, people.asha);
  const answers = stressQuestions.map(({ questionCategory }, place) =>
    stressAnswer(place, questionCategory === 'illness' ? 3 : 0),
  );
  const { previousResponse } = await stress(ask, answers);
  expect(previousResponse).toMatchObject({
    testResult: 'Moderate',
    fullTestMessage: expect.stringMatching(/pressure/),
  });
});

it.each([
  ['a coach', people.coach],
  ['a stranger', people.isha],
])('%s neither answers nor reads for somebody else', async (_, mobile) => {
  const ask = await signedIn(server.app, mobile);
  const email = 'asha@tavo.example';
  const requests: InjectOptions[] = [
    { method: 'POST', url: '/microservice_v3/assessment/v4', payload: { email, assessmentId: 'x', questions: null } },
    {
      method: 'POST',
      url: '/microservice_v3/healthCamp_v2',
      payload: { email, assessmentId: stressId, questions: [] },
    },
    { method: 'POST', url: '/onboarding_v2/v2/participant/v2/guest/create', payload: { email, name: 'Other' } },
    { url: `/microservice_v3/userAssessment/${email}` },
    { url: `/microservice_v3/assessmentReport/${email}/mental` },
    { url: `/microservice_v3/assessmentReport/${email}/fitness` },
    { url: `/microservice_v3/holisticReport/${email}` },
  ];
  const statuses = await Promise.all(requests.map(async (request) => (await ask(request)).statusCode));
  expect(new Set(statuses)).toEqual(new Set([mobile === people.coach ? 403 : 401]));
});

test('without a session nobody gets an account', async () => {
  const payload = { email: 'new@tavo.example', name: 'New' };
  const reply = await server.app.inject({
    method: 'POST',
    url: '/onboarding_v2/v2/participant/v2/guest/create',
    payload,
  });
  expect(reply.statusCode).toBe(401);
});

test('what a newcomer has told is kept; somebody with a plan keeps their own', async () => {
  const facts = {
    name: 'Maria del Mar',
    gender: 'Female',
    dob: '01-02-1990',
    height: 171,
    weight: '64.86',
    role: 'Doctor',
  };
  const profileAfter = async (mobile: string, email: string) => {
    const ask = await signedIn(server.app, mobile);
    await ask({ method: 'POST', url: '/onboarding_v2/v2/participant/v2/guest/create', payload: { email, ...facts } });
    const plan = await ask({ url: `/microservice_v3/pra_v2/${email}` });
    return { ...(await ask({ url: `/microservice_v3/profile/${email}` })).json<object>(), plan: plan.statusCode };
  };
  expect(await profileAfter('9000000403', 'pia@tavo.example')).toMatchObject({
    firstName: 'Maria',
    lastName: 'del Mar',
    role: 'user',
    fitness: { heightInCentimetersScale: 171, weightInKilogramScale: 64.86 },
    plan: 200,
  });
  expect(await profileAfter(people.asha, 'asha@tavo.example')).toMatchObject({
    firstName: 'Asha',
    age: 48,
    fitness: { heightInCentimetersScale: 162 },
  });
});

it.each([
  [people.asha, 'asha@tavo.example', [200, 404, 200, 404]],
  [people.withWatch, 'kavya@tavo.example', [200, 200, 200, 200]],
])('%s: reports come with the first result', async (mobile, email, statuses) => {
  const ask = await signedIn(server.app, mobile);
  const paths = [
    'assessmentReport/:/mental',
    'assessmentReport/:/nutrition',
    'assessmentReport/:/fitness',
    'holisticReport/:',
  ];
  const replies = await Promise.all(paths.map((path) => ask({ url: `/microservice_v3/${path.replace(':', email)}` })));
  expect(replies.map(({ statusCode }) => statusCode)).toEqual(statuses);
  const address = new URL(replies[0]?.body ?? '');
  expect(decodeURIComponent(address.pathname)).toMatch(/^[^_]+_Stress report\.pdf$/);
  expect((await server.app.inject(address.pathname)).body).toMatch(/^%PDF-[^]*Overall: /);
});
