import { randomUUID } from 'node:crypto';
import type { CareTeamMember, ChatMessage, DashboardDetails } from '@/services/records';
import { experts } from './data/careTeam';
import { personName } from './care';
import { chatMessage, messageKey } from './chatMessages';
import type { Person, TeamMember } from './people';
import { Refusal } from './refusal';
import type { World } from './world';

/** A participant and one member of the team; both ends read their rows from it. */
interface Pair {
  participant: Person;
  member: TeamMember;
}

/** A coach finds nobody who is on hold: they were promised to hear nothing. */
function pairsOf(world: World, reader: Person): Pair[] {
  if (reader.profile.role === 'user') return reader.careTeam.map((member) => ({ participant: reader, member }));
  const active = world.people.filter(({ suspended }) => !suspended);
  return active.flatMap((participant) =>
    participant.careTeam.filter(({ coach }) => coach === reader.profile.id).map((member) => ({ participant, member })),
  );
}

const pairWith = (world: World, thread: string): Pair | undefined =>
  world.people
    .flatMap((participant) => participant.careTeam.map((member) => ({ participant, member })))
    .find(({ member }) => member.thread !== null && member.thread === thread);

/** The ids of the participant and the coach who share a thread. */
export function endsOf(world: World, thread: string): { participant?: string; coach?: string } {
  const pair = pairWith(world, thread);
  return { participant: pair?.participant.profile.id, coach: pair?.member.coach };
}

const unreadIn = (world: World, { profile }: Person, { member }: Pair) =>
  world.threads.newFor(
    profile.id,
    member.thread,
    profile.role === 'user' ? member.seenByParticipant : member.seenByCoach,
  );

/** How many messages somebody hasn't seen, in each of their conversations. */
export const unreadOf = (world: World, reader: Person) =>
  pairsOf(world, reader).map((pair) => unreadIn(world, reader, pair));

/** The coaches on a participant's home page who have written something that waits to be read. */
export const messageCards = (world: World, reader: Person): NonNullable<DashboardDetails['connectNow']> =>
  pairsOf(world, reader)
    .filter((pair) => unreadIn(world, reader, pair) > 0)
    .map(({ member }) => ({ type: 'newMessage', chat: { receiver_id: member.coach } }));

/** The people whom somebody can write to, whoever wrote last first. */
export function conversationsOf(world: World, reader: Person): CareTeamMember[] {
  const asCoach = reader.profile.role !== 'user';
  return pairsOf(world, reader)
    .toSorted((one, other) => world.threads.latest(other.member.thread) - world.threads.latest(one.member.thread))
    .map((pair) => {
      const { participant, member } = pair;
      const expert = experts.find(({ id }) => id === member.coach);
      const shown: CareTeamMember = asCoach
        ? {
            id: participant.profile.id,
            name: personName(participant),
            user_image: participant.profile.profilePictureURL ?? null,
            specialization: null,
            role: 'user',
            communicationTypes: ['CHAT', 'APPOINTMENT'],
          }
        : {
            id: member.coach,
            name: expert?.name,
            user_image: expert?.picture,
            specialization: expert?.specialization,
            role: expert?.role,
            communicationTypes: expert?.communicationTypes,
          };
      return {
        ...shown,
        threadId: member.thread,
        senderId: participant.profile.id,
        receiverId: member.coach,
        senderLastSeen: member.seenByCoach,
        receiverLastSeen: member.seenByParticipant,
        receiverStar: member.starred,
        unread: unreadIn(world, reader, pair),
      };
    });
}

export const unreadCountOf = (world: World, reader: Person) =>
  unreadOf(world, reader).reduce((sum, unread) => sum + unread, 0);

/** The pair of a thread that belongs to the reader; anybody else is refused. */
export function ownPair(world: World, reader: Person, thread: string): Pair {
  const pair = pairsOf(world, reader).find(({ member }) => member.thread !== null && member.thread === thread);
  if (!pair) throw new Refusal(403, 'This conversation is not yours.');
  return pair;
}

export function noteSeen(world: World, reader: Person, thread: string) {
  const { member } = ownPair(world, reader, thread);
  member[reader.profile.role === 'user' ? 'seenByParticipant' : 'seenByCoach'] = new Date().toISOString();
}

/** Writes into a thread. Messages of the same moment need times of their own, which order them. */
export function write(world: World, writer: Person, thread: string, content: ChatMessage, at = Date.now()) {
  const { id, profilePictureURL: picture } = writer.profile;
  const key = messageKey(at, randomUUID().replaceAll('-', '').slice(0, 12));
  const message = chatMessage(thread, { id, name: personName(writer), picture }, new Date(at), content);
  world.threads.add(thread, key, { ...message });
}

/** The thread of a participant with a coach of theirs, and whether it has just been made. */
export function threadWith(participant: Person, coach: string): { id: string; isNew: boolean } {
  const member = participant.careTeam.find((one) => one.coach === coach);
  if (!member) throw new Refusal(403, 'This expert is not in your care team.');
  const isNew = member.thread === null;
  member.thread ??= randomUUID();
  return { id: member.thread, isNew };
}
