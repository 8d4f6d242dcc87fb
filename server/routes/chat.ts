import { randomUUID } from 'node:crypto';
import type { FastifyRequest } from 'fastify';
import type { BroadcastList, BroadcastMessageRequest, BroadcastRecipient, ChatFilter } from '@/services/records';
import { isInCareOf } from '../care';
import { conversationsOf, noteSeen, ownPair, threadWith } from '../conversations';
import { plans } from '../data/offers';
import { Refusal } from '../refusal';
import { done, parameter, personIn, recordIn, required, type Service } from '../service';

/** Care teams, and what coaches write to many participants at once. */
export const chat: Service = (app, server) => {
  const { world, sessions } = server;

  app.get('/list/:person/1', (request) => conversationsOf(world, personIn(server, request)));
  app.post('/filterlist/:person', (request) => {
    const { starred, unread } = (request.body ?? {}) as Partial<ChatFilter>;
    return conversationsOf(world, personIn(server, request)).filter(
      (row) => (!starred || row.receiverStar) && (!unread || (row.unread ?? 0) > 0),
    );
  });
  app.post('/create_thread', (request, reply) => {
    const participant = sessions.requireSelf(request, required(request, 'sender_id'));
    const { id, isNew } = threadWith(participant, required(request, 'receiver_id'));
    return reply.code(isNew ? 201 : 200).send({ id });
  });
  app.post('/bubble/:person/:thread', (request) => {
    const { email } = personIn(server, request).profile;
    noteSeen(world, sessions.requireSelf(request, email), parameter(request, 'thread'));
    return done();
  });
  app.post('/thread/star/:person/:thread', (request) => {
    const coach = sessions.requireSelf(request, personIn(server, request).profile.email);
    const { member } = ownPair(world, coach, parameter(request, 'thread'));
    if (coach.profile.role === 'user') throw new Refusal(403, 'Only experts can star a conversation.');
    member.starred = !member.starred;
    return done();
  });
  app.get('/getAllPlans', () => plans.map(({ id, name }) => ({ planId: id, planName: name })));

  app.get('/broadcastUsers/:plan/:person/:kind/:active', (request): BroadcastRecipient[] => {
    const coach = personIn(server, request);
    const [plan, kind] = [parameter(request, 'plan'), parameter(request, 'kind')];
    return world.people
      .filter((one) => isInCareOf(one, coach))
      .map(({ profile, plan: lifePlan }) => ({
        userId: profile.id,
        userName: `${profile.firstName} ${profile.lastName}`,
        planId: lifePlan.defaultPlanId ?? '',
        profilePicture: profile.profilePictureURL,
        subscribedPlan: lifePlan.subscriptionPurcahse ? 'Yearly care plan' : null,
      }))
      .filter((one) => plan === '_' || one.planId === plan)
      .filter((one) => kind === 'ALL' || (kind === 'SUBSCRIBED') === Boolean(one.subscribedPlan));
  });

  const ownList = (request: FastifyRequest, id: string) => {
    const list = world.broadcastLists.find((one) => one.id === id);
    if (!list) throw new Refusal(404, 'This list is not known.');
    sessions.checkOwner(request, list.navigatorId);
    return list;
  };
  app.get('/broadcastUsers/:list', (request) => ownList(request, parameter(request, 'list')).broadcastUsersList ?? []);
  app.post('/saveBroadcastList/', (request) => {
    const list = { ...recordIn<BroadcastList>(request, 'navigatorId'), id: randomUUID(), createdAt: Date.now() };
    world.broadcastLists.push(list);
    return { broadcastDTOList: list };
  });
  app.put('/updatBroadcastUserList/', (request) => {
    const list = ownList(request, required(request, 'id'));
    list.broadcastUsersList = recordIn<BroadcastList>(request).broadcastUsersList ?? [];
    return { broadcastDTOList: list };
  });
  app.get('/broadcastLists/:person', (request) => {
    const { id } = personIn(server, request).profile;
    return world.broadcastLists
      .filter(({ navigatorId }) => navigatorId === id)
      .map((list) => ({ broadcastDTOList: list, count: list.broadcastUsersList?.length ?? 0 }));
  });
  app.post('/broadcastMessage', (request) => {
    const message = recordIn<BroadcastMessageRequest>(request);
    ownList(request, message.id);
    world.broadcasts.push({ ...message, createdAt: Date.now() });
    return done();
  });
  app.get('/returnBroadcastMessages/:person', (request) => {
    const { id } = personIn(server, request).profile;
    return world.broadcasts
      .filter(({ navigatorId }) => navigatorId === id)
      .map((message) => ({
        broadcastDTOList: message,
        count: world.broadcastLists.find((list) => list.id === message.id)?.broadcastUsersList?.length ?? 0,
      }));
  });
};
