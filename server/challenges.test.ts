import type { LeaderboardRecord } from '@/services/records';
import { people, signedIn, testServer } from './testing';

const server = testServer();

const ranking = async (asha: Awaited<ReturnType<typeof signedIn>>, challenge: string) =>
  (
    await asha({ url: `/microservice_v3/challenge/challengeRanking/V2/${challenge}/participant-asha/STEP` })
  ).json<LeaderboardRecord>().stepResponse;

it('ranks those who walk by their steps, and nobody before the first day', async () => {
  const asha = await signedIn(server.app, people.asha);
  const running = await ranking(asha, 'monsoon-walk');
  const totals = (running?.otherParticipants ?? []).map(({ totalStepsTaken = 0 }) => totalStepsTaken);
  expect(totals).toEqual(totals.toSorted((one, other) => other - one));
  const own = running?.otherParticipants?.[Number(running.participantRank) - 1];
  expect(own).toMatchObject({ name: 'Asha Raman', totalStepsTaken: running?.stepsTakenByParticipant });

  const url = '/microservice_v3/challenge/userChallengeMapV2/steps-together/participant-asha';
  expect((await asha({ method: 'POST', url, payload: {} })).statusCode).toBe(200);
  const coming = await ranking(asha, 'steps-together');
  expect(coming?.participantRank).toBe(0);
  expect(coming?.otherParticipants?.map(({ name }) => name)).toContain('Asha Raman');
});

it('lists each day of a challenge once, also when clocks are put back meanwhile', async () => {
  jest.useFakeTimers({
    now: Date.parse('2026-11-01T00:30-04:00'),
    doNotFake: ['nextTick', 'setImmediate', 'setTimeout'],
  });
  const asha = await signedIn(server.app, people.asha, 'America/New_York');
  const days = (await ranking(asha, 'monsoon-walk'))?.challangeDays ?? [];
  jest.useRealTimers();
  expect([days[0], days.at(-1), new Set(days).size]).toEqual(['2026-10-23', '2026-11-12', 21]);
});
