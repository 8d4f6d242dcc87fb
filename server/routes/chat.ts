import type { ChatFilter } from '@/services/records';
import { conversationsOf, noteSeen, ownPair, threadWith } from '../conversations';
import { Refusal } from '../refusal';
import { done, parameter, personIn, required, type Service } from '../service';
import { broadcasts } from './broadcasts';

/** Care teams and their conversations. */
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
    const [sender, receiver] = [required(request, 'sender_id'), required(request, 'receiver_id')];
    // A coach begins it too, with somebody whose care team they are in.
    const asCoach = world.find(sessions.emailOf(request))?.profile.id === receiver;
    const participant = asCoach ? world.find(sender) : sessions.requireSelf(request, sender);
    if (!participant) throw new Refusal(403, 'This person is not in your care.');
    const { id, isNew } = threadWith(participant, receiver);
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
  broadcasts(app, server);
};
