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
  // She wants to be written to at another address than her own.
  const payload = { email: 'asha@home.example' };
  expect((await asha({ method: 'POST', url, payload })).statusCode).toBe(200);
  const coming = await ranking(asha, 'steps-together');
  expect(coming?.participantRank).toBe(0);
  expect(coming?.otherParticipants?.map(({ name }) => name)).toContain('Asha Raman');
});

it('a challenge begins and ends on its own days, whenever it is looked at and however clocks change meanwhile', async () => {
  jest.useFakeTimers({
    now: Date.parse('2026-11-01T00:30-04:00'),
    doNotFake: ['nextTick', 'setImmediate', 'setTimeout'],
  });
  await server.app.inject({ method: 'POST', url: '/test/reset' });
  const seen = async () => {
    const asha = await signedIn(server.app, people.asha, 'America/New_York');
    const { challangeDays, endDate, otherParticipants } = (await ranking(asha, 'monsoon-walk')) ?? {};
    const days = challangeDays ?? [];
    const walked = otherParticipants?.find(({ name }) => name !== 'Asha Raman')?.steps?.length;
    return [days[0], days.at(-1), new Set(days).size, endDate, walked];
  };
  const challenge = ['2026-10-23', '2026-11-12', 21, '2026-11-13T04:59:59.999Z'];
  expect(await seen()).toEqual([...challenge, 9]);
  jest.setSystemTime(Date.parse('2026-11-05T23:30-05:00'));
  expect(await seen()).toEqual([...challenge, 13]);
  jest.setSystemTime(Date.parse('2026-11-30T12:00-05:00'));
  expect(await seen()).toEqual([...challenge, 21]);
  jest.useRealTimers();
});
