import { randomUUID } from 'node:crypto';
import { isDeepStrictEqual } from 'node:util';
import type { FastifyRequest } from 'fastify';
import { checkNavigator } from '@/domain/people/roles';
import type { SavedBroadcastList, BroadcastMessageRequest, BroadcastRecipient, ChatMessage } from '@/services/records';
import { isInCareOf, personName, participantsOf } from '../care';
import { threadWith, write } from '../conversations';
import { plans } from '../data/offers';
import type { Person } from '../people';
import { Refusal } from '../refusal';
import { done, parameter, personIn, recordIn, recordsIn, required, textOf, type Service } from '../service';
import { subscriptionsOf } from '../subscriptions';

/** For so long the same words to the same list are taken for a request whose answer got lost. */
const SAME_WITHIN = 5 * 60 * 1000;

const NAME_MARK = '<customer name>';

/** One entry for each plan of a participant, or a single one without. */
function recipientsOf(person: Person): (BroadcastRecipient & { isActive?: boolean })[] {
  const { id, profilePictureURL } = person.profile;
  const who = { userId: id, userName: personName(person), profilePicture: profilePictureURL ?? '' };
  const subscribed = subscriptionsOf(person);
  if (subscribed.length === 0) return [{ ...who, planId: '', subscribedPlan: 'None' }];
  return subscribed.map(({ planId, planName, isActive }) => ({ ...who, planId, subscribedPlan: planName, isActive }));
}

/** What coaches write to many participants at once. */
export const broadcasts: Service = (app, server) => {
  const { world, sessions } = server;
  app.get('/getAllPlans', () => plans.map(({ id, name }) => ({ planId: id, planName: name })));

  app.get('/broadcastUsers/:plan/:person/:kind/:active', (request): BroadcastRecipient[] => {
    const [plan, kind, active] = ['plan', 'kind', 'active'].map((name) => parameter(request, name));
    return participantsOf(world, personIn(server, request))
      .flatMap(recipientsOf)
      .filter(({ planId }) => plan === '_' || planId === plan)
      .filter(({ isActive }) => kind === 'ALL' || (kind === 'SUBSCRIBED') === (isActive !== undefined))
      .filter(({ isActive }) => active === '_' || String(isActive) === active)
      .map(({ isActive: _, ...recipient }) => recipient);
  });

  const asker = (request: FastifyRequest) => {
    const coach = world.get(sessions.emailOf(request));
    if (!checkNavigator(coach.profile.role)) throw new Refusal(403, 'Only experts can write to many.');
    return coach;
  };
  /** Those of a list who are in the coach's care, now. Whoever was picked for two plans is still one person. */
  const membersOf = (coach: Person, list: readonly BroadcastRecipient[] = []) => {
    const picked = new Map(list.toReversed().map((entry) => [entry.userId, entry]));
    return list.filter((entry) => {
      const person = world.find(entry.userId);
      return picked.get(entry.userId) === entry && person !== undefined && isInCareOf(person, coach);
    });
  };
  const sentMembers = (request: FastifyRequest) =>
    membersOf(
      asker(request),
      recordsIn<BroadcastRecipient>(recordIn<SavedBroadcastList>(request).broadcastUsersList).map(
        ({ userId, userName, planId, profilePicture, subscribedPlan }) => ({
          userId: textOf({ userId }, 'userId'),
          userName: textOf({ userName }, 'userName'),
          planId: textOf({ planId }, 'planId'),
          profilePicture: textOf({ profilePicture }, 'profilePicture'),
          subscribedPlan: textOf({ subscribedPlan }, 'subscribedPlan'),
        }),
      ),
    );
  const ownList = (request: FastifyRequest, id: string) => {
    const list = world.broadcastLists.find((one) => one.id === id);
    if (!list) throw new Refusal(404, 'This list is not known.');
    sessions.checkOwner(request, list.navigatorId);
    return list;
  };

  app.get('/broadcastUsers/:list', (request) =>
    membersOf(asker(request), ownList(request, parameter(request, 'list')).broadcastUsersList),
  );
  // People may have left since the coach opened the list: these routes leave them out and save the rest.
  const judgesMembers = { config: { judges: 'broadcastUsersList' } };
  app.post('/saveBroadcastList/', judgesMembers, (request) => {
    const wanted = {
      title: textOf(request.body, 'title'),
      navigatorId: asker(request).profile.id,
      broadcastUsersList: sentMembers(request),
    };
    const same = world.broadcastLists.find(({ id: _, createdAt: __, ...list }) => isDeepStrictEqual(list, wanted));
    const list = same ?? { id: randomUUID(), createdAt: Date.now(), ...wanted };
    if (!same) world.broadcastLists.push(list);
    return { broadcastDTOList: list };
  });
  app.put('/updatBroadcastUserList/', judgesMembers, (request) => {
    const list = ownList(request, required(request, 'id'));
    list.broadcastUsersList = sentMembers(request);
    return { broadcastDTOList: list };
  });
  app.get('/broadcastLists/:person', (request) => {
    const coach = personIn(server, request);
    return world.broadcastLists
      .filter(({ navigatorId }) => navigatorId === coach.profile.id)
      .map(({ broadcastUsersList, ...list }) => ({
        broadcastDTOList: list,
        count: membersOf(coach, broadcastUsersList).length,
      }));
  });

  /** Puts a broadcast into the thread of each member: the file first, then the text with the member's name. */
  const deliver = (
    coach: Person,
    person: Person,
    { message, attachmentType, attachmentURL }: BroadcastMessageRequest,
  ) => {
    const { id: thread } = threadWith(person, coach.profile.id);
    const file: ChatMessage[] = attachmentURL ? [{ message_type: attachmentType, media_asset_url: attachmentURL }] : [];
    const text: ChatMessage[] = message ? [{ body: message.replaceAll(NAME_MARK, () => personName(person)) }] : [];
    [...file, ...text].forEach((content, place) => write(world, coach, thread, content, Date.now() + place));
  };
  app.post('/broadcastMessage', (request) => {
    const sent = recordIn<BroadcastMessageRequest>(request);
    const coach = asker(request);
    const list = ownList(request, required(request, 'id'));
    const message = textOf(sent, 'message').trim();
    const attachmentURL = textOf(sent, 'attachmentURL');
    if (!message && !attachmentURL) throw new Refusal(400, 'There is nothing to send.');
    const broadcast = {
      id: list.id,
      title: list.title ?? '',
      message,
      attachmentURL,
      attachmentType: sent.attachmentType === 'pdf' ? 'pdf' : attachmentURL ? 'img' : '',
      navigatorId: coach.profile.id,
    } as const;
    const isSame = (other: (typeof world.broadcasts)[number]) =>
      Date.now() - other.createdAt < SAME_WITHIN &&
      (['id', 'message', 'attachmentURL', 'navigatorId'] as const).every((field) => other[field] === broadcast[field]);
    const members = membersOf(coach, list.broadcastUsersList).map(({ userId }) => world.get(userId));
    // Whoever is on hold was promised to hear nothing.
    const people = members.filter(({ suspended }) => !suspended);
    if (people.length === 0) throw new Refusal(400, 'Nobody on this list is in your care any more.');
    // Sent again, it still goes to those who have joined the list since.
    const before = world.broadcasts.find(isSame);
    const missed = people.filter(({ profile }) => !before?.members.includes(profile.id));
    missed.forEach((person) => deliver(coach, person, broadcast));
    const reached = missed.map(({ profile }) => profile.id);
    if (before) before.members.push(...reached);
    else world.broadcasts.push({ ...broadcast, createdAt: Date.now(), members: reached });
    return done();
  });
  app.get('/returnBroadcastMessages/:person', (request) => {
    const { id } = personIn(server, request).profile;
    return world.broadcasts
      .filter(({ navigatorId }) => navigatorId === id)
      .map(({ members, ...message }) => ({ broadcastDTOList: message, count: members.length }))
      .reverse();
  });
};
