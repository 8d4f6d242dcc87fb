import type { Person } from './people';
import type { World } from './world';

const isMap = (value: unknown): value is Map<unknown, unknown> => value instanceof Map;
const written = (records: unknown) =>
  JSON.stringify(records, (_, value: unknown) => (isMap(value) ? [...value.values()] : value));

/** Takes a person away with everything that is kept about them elsewhere. */
export function forget(world: World, person: Person) {
  const { id, email } = person.profile;
  const threads = person.careTeam.flatMap(({ thread }) => thread ?? []);
  const records = written([person, threads.map((thread) => world.threads.messagesOf(thread))]);
  // What a coach has sent to many stays for the others.
  const shared = written(world.broadcasts);
  for (const [, upload = ''] of records.matchAll(/\/content\/uploads\/([\w-]+)/g)) {
    if (!shared.includes(upload)) world.uploads.delete(upload);
  }
  // What a participant has sent and never used is theirs too. An expert's files belong to conversations.
  if (person.profile.role === 'user') {
    for (const [upload, { sender }] of world.uploads) if (sender === email) world.uploads.delete(upload);
  }
  threads.forEach((thread) => world.threads.remove(thread));
  world.people = world.people.filter((other) => other !== person);
  world.meetings = world.meetings.filter(({ participant, coach }) => participant !== id && coach !== id);
  world.leaves = world.leaves.filter(({ navigatorId }) => navigatorId !== id);
  world.broadcasts = world.broadcasts
    .filter(({ navigatorId }) => navigatorId !== id)
    .map((broadcast) => ({ ...broadcast, members: broadcast.members.filter((member) => member !== id) }));
  world.broadcastLists = world.broadcastLists
    .filter(({ navigatorId }) => navigatorId !== id)
    .map((list) => ({ ...list, broadcastUsersList: list.broadcastUsersList?.filter(({ userId }) => userId !== id) }));
}
