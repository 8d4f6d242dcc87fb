import type { TeamMember } from '../people';

/** A member of the maker's team, whether or not one can sign in as them. */
export interface Expert {
  id: string;
  name: string;
  picture: string | null;
  specialization: string;
  role: string;
  communicationTypes: string[] | null;
}

const expert = (
  name: string,
  fullName: string,
  specialization: string,
  role: string,
  communicationTypes: string[] | null,
  picture: string | null = `/content/pictures/${name}.jpg`,
): Expert => ({ id: `coach-${name}`, name: fullName, picture, specialization, role, communicationTypes });

export const experts = [
  expert('meera', 'Meera Krishnan', 'Health Coach', 'Navigator', ['CHAT', 'APPOINTMENT']),
  expert('arjun', 'Arjun Nair', 'Nutritionist', 'Nutritionist', ['CHAT', 'APPOINTMENT']),
  expert('farida', 'Dr. Farida Sheikh', 'Doctor', 'Doctor', ['APPOINTMENT']),
  expert('dev', 'Dev Patil', 'Exercise Coach', 'ExerciseCoach', ['CHAT']),
  expert('tavi', 'Tavi', 'Virtual Assistant', 'VIRTUAL_ASSISTANT', ['CHAT'], null),
  expert('leena', 'Leena Thomas', 'Customer Service', 'HeadOfCustomerService', [], null),
  expert('anita', 'Anita Joseph', 'Health Coach', 'Navigator', ['CHAT', 'APPOINTMENT'], null),
];

/** Who looks after most participants, and after those whom another health coach has. */
const usualTeam = ['coach-meera', 'coach-arjun', 'coach-farida', 'coach-dev', 'coach-tavi', 'coach-leena'];

/** The threads that stand between a participant and the coaches; Dev has yet to be written to. */
export const careTeamOf = (participant: string, healthCoach = 'coach-meera'): TeamMember[] =>
  usualTeam
    .map((id) => (id === 'coach-meera' ? healthCoach : id))
    .map((coach) => ({
      coach,
      thread: coach === 'coach-dev' ? null : `${participant}-${coach}`,
      starred: false,
      seenByParticipant: null,
      seenByCoach: null,
    }));
