import type { ExerciseRoutine } from '@/services/records';
import { people, signedIn, testServer } from './testing';

const server = testServer();
const who = { email: 'asha@tavo.example', participantId: 'participant-asha' };
const exerciseDate = '23-12-2026';

test('a log changes the exercises that it lists and leaves the others, also under the same id elsewhere', async () => {
  const ask = await signedIn(server.app, people.asha);
  const post = (end: string, payload: object) =>
    ask({ method: 'POST', url: `/onboarding_v2/v2/exercise/${end}`, payload: { ...who, exerciseDate, ...payload } });
  const log = (exercisePlanData: ExerciseRoutine) => post('create/log', { exercisePlanData });
  await log({ coolDownExercises: [{ id: 'calf', status: 'COMPLETE', completedSets: 2 }] });
  await log({ mainExercises: [{ id: 'squat', status: 'COMPLETE', completedSets: 3 }], coolDownExercises: [] });

  const routine = (await post('get/log', {})).json<ExerciseRoutine>();
  const done = [routine.warmUpExercises, routine.mainExercises, routine.coolDownExercises].map((group) =>
    group?.filter(({ status }) => status).map(({ id, completedSets }) => `${id} ${completedSets}`),
  );
  expect(done).toEqual([[], ['squat 3'], ['calf 2']]);
  expect((await post('get/log', { exerciseDate: 'soon' })).statusCode).toBe(400);
});

test('a jump in a film gets the part that it asks for', async () => {
  const film = '/content/films/squat.mp4';
  const reply = await server.app.inject({ url: film, headers: { range: 'bytes=4-11' } });
  expect([reply.statusCode, reply.rawPayload.toString('latin1')]).toEqual([206, expect.stringContaining('ftyp')]);
  const kept = { range: 'bytes=4-11', 'if-range': String(reply.headers.etag) };
  expect((await server.app.inject({ url: film, headers: kept })).statusCode).toBe(206);
  expect((await server.app.inject({ url: film, headers: { ...kept, 'if-range': '"older"' } })).statusCode).toBe(200);
  expect((await server.app.inject('/content/films/..%2f..%2fmain.mp4')).statusCode).toBe(404);
});
