import { fullName } from '@/domain/people/names';
import type { Person } from './people';
import type { World } from './world';

/**
 * Whether a participant is in a coach's care. The care teams are the one table of that: access, the
 * coach's lists, the chat and the broadcasts all follow them.
 */
export const isInCareOf = (participant: Person, coach: Person | undefined) =>
  coach !== undefined && participant.careTeam.some((member) => member.coach === coach.profile.id);

/** Everybody whom a coach looks after, by name. Accounts on hold are left out: their plans can't be opened. */
export const participantsOf = (world: World, coach: Person) =>
  world.people
    .filter((person) => !person.suspended && isInCareOf(person, coach))
    .toSorted((one, other) => personName(one).localeCompare(personName(other)));

export const personName = ({ profile }: Person) => fullName(profile);
