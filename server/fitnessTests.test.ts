import { fitnessAnswer, fitnessTestAt, type FitnessRoute } from '@/domain/assessments/fitness';
import type { AssessmentList, HealthCampRecord } from '@/services/records';
import { allAssessments } from './assessments/catalogue';
import { people, signedIn, testServer } from './testing';

const server = testServer();
const email = 'asha@tavo.example';
type Value = string | number;

const idOf = (route: FitnessRoute) =>
  allAssessments.find(({ assessmentType }) => assessmentType.includes(fitnessTestAt(route).word))?.assessmentId ?? '';

/** Asha with a test: hands in values for its questions, or looks at its card. */
async function taking(route: FitnessRoute) {
  const ask = await signedIn(server.app, people.asha);
  const test = fitnessTestAt(route);
  const send = async (...values: Value[]) => {
    const questions = values.map((value, place) => fitnessAnswer(test, test.questions[place]?.alias ?? '', value));
    const payload = { email, assessmentId: idOf(route), questions };
    const reply = await ask({ method: 'POST', url: '/microservice_v3/healthCamp_v2', payload });
    return reply.statusCode === 200 ? (reply.json<HealthCampRecord>().previousResponse ?? null) : reply.statusCode;
  };
  const card = async () => {
    const reply = await ask({ url: `/microservice_v3/userAssessment/${email}` });
    return reply.json<AssessmentList>().assessmentList.find(({ assessmentId }) => assessmentId === idOf(route));
  };
  return { ask, send, card };
}

it.each<[FitnessRoute, [Value[], Value[], Value[]]]>([
  ['Endurance', [['13.00'], ['09.00'], ['08.59']]],
  ['Endurance', [['100.05'], ['11.40'], ['02.11']]],
  ['UpperBody', [[9], [10], [20]]],
  ['LowerBody', [[11], [12], [17]]],
  ['CoreStrength', [['14'], ['15'], ['30']]],
  [
    'Flexibility',
    [
      [4, 2],
      [3, 2],
      [1, 2],
    ],
  ],
  [
    'BodyComposition',
    [
      [96, 160],
      [80, 160],
      [79, 160],
    ],
  ],
])('%s can end in each level: %j', async (route, tries) => {
  const { send } = await taking(route);
  const results = [];
  for (const values of tries) results.push(await send(...values));
  expect(results).toMatchObject(
    ['Low', 'Average', 'Good'].map((testResult) => ({ testResult, nextQuestionType: 'test_completed' })),
  );
});

it.each<[FitnessRoute, Value[]]>([
  ['Endurance', ['00.01']],
  ['Endurance', ['02.10']],
  ['Endurance', ['7.5']],
  ['UpperBody', [0]],
  ['CoreStrength', ['101']],
  ['Flexibility', [9]],
  ['BodyComposition', [90, 0]],
])('%s refuses %j', async (route, values) => {
  expect(await (await taking(route)).send(...values)).toBe(400);
});

test('an abort changes neither a result nor the card; the first of two answers is kept until a retake', async () => {
  const upper = await taking('UpperBody');
  const before = await upper.card();
  expect(before).toMatchObject({ isFirstTime: false, previousResponse: { testResult: 'Average' } });
  await upper.send('');
  expect(await upper.card()).toEqual(before);

  const flexibility = await taking('Flexibility');
  expect(await flexibility.card()).toMatchObject({ isFirstTime: true, isValidContinue: false });
  await flexibility.send(2);
  expect(await flexibility.card()).toMatchObject({
    isValidContinue: true,
    previousResponse: { nextQuestionType: 'twist_stretch', questions: [{ userAnswer: '2' }] },
  });
  const retake = { email, assessmentId: idOf('Flexibility'), questions: null, retake: true };
  await flexibility.ask({ method: 'POST', url: '/microservice_v3/healthCamp_v2', payload: retake });
  expect(await flexibility.card()).toMatchObject({ isValidContinue: false, previousResponse: null });
});

test('the report holds the latest result of each test', async () => {
  const { ask, send } = await taking('Endurance');
  await send('14.00');
  await send('08.00');
  const address = new URL((await ask({ url: `/microservice_v3/assessmentReport/${email}/fitness` })).body);
  expect(decodeURIComponent(address.pathname)).toMatch(/_Fitness report\.pdf$/);
  const { body } = await server.app.inject(address.pathname);
  expect(body.match(/Overall: \w+/g)).toEqual(['Overall: Good', 'Overall: Average']);
});
