import type { FastifyRequest } from 'fastify';
import type { QuizAnswerRecord } from '@/services/records';
import { challengeOf, challengeRecord, rankingOf } from '../challenges';
import { threadWith, write } from '../conversations';
import { challengeCoaches } from '../data/challenges';
import { experts } from '../data/careTeam';
import { Refusal } from '../refusal';
import { done, parameter, personIn, recordIn, required, type Service } from '../service';

/** Challenges, who takes part in them, and answers to the questions of banners. */
export const challenges: Service = (app, server) => {
  const { world, sessions } = server;
  const named = (request: FastifyRequest) => {
    const person = personIn(server, request);
    return { person, challenge: challengeOf(world, person, parameter(request, 'challenge')) };
  };

  app.get('/challenge/findChallenge/V2/:challenge/:person', (request) => {
    const { person, challenge } = named(request);
    return challengeRecord(person, challenge);
  });
  app.get('/challenge/challengeRanking/V2/:challenge/:person/:type', (request) => {
    const { person, challenge } = named(request);
    return rankingOf(world, person, challenge);
  });
  app.get('//challenge/challenge/coach', () => challengeCoaches);
  for (const path of ['userChallengeMapV2', 'userChallengeMap']) {
    // Whoever registers may want to be written to at another address.
    app.post(`/challenge/${path}/:challenge/:person`, { config: { judges: 'email' } }, (request) => {
      const { person, challenge } = named(request);
      sessions.requireSelf(request, person.profile.email);
      person.challenges.set(challenge.id, (request.body as object | undefined) ?? {});
      return done();
    });
  }

  /** The answer stands in the conversation with the health coach. */
  app.post('/quizMessage', (request) => {
    const person = sessions.requireSelf(request, required(request, 'userId'));
    const { userAnswer } = recordIn<QuizAnswerRecord>(request, 'userAnswer');
    const coach = person.careTeam.find((member) => experts.find(({ id }) => id === member.coach)?.role === 'Navigator');
    if (!coach) throw new Refusal(404, 'You have no health coach yet.');
    const { id: thread } = threadWith(person, coach.coach);
    const body = String(userAnswer);
    const newest = Object.values(world.threads.messagesOf(thread)).at(-1);
    // The same answer twice in a row: the reply to the first one got lost.
    if (newest?.body !== body || newest.user_id !== person.profile.id) write(world, person, thread, { body });
    return done();
  });
};
