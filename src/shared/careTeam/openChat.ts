import { getLoggedInType } from '@/domain/people/roles';
import type { AppNavigation } from '@/routes';
import { tellFailure } from '@/services/ask';
import type { FailedAnswer } from '@/services/ask';
import type { CareTeamMember } from '@/services/records';
import { getHealthCoachDetails } from '@/services/requests/careTeam';

export const healthCoaches = ['navigator', 'healthcoordinator'];

/** The first member of a care team whose role contains one of the words. */
export const coachWithRole = (team: readonly CareTeamMember[], roles: readonly string[]) =>
  team.find(({ role }) => roles.some((word) => role?.toLowerCase().includes(word)));

/** Of the page that asks: once it is left, what comes late opens nothing. */
type Navigation = Pick<AppNavigation, 'navigate' | 'isFocused'>;

interface Search {
  /** Follows where nobody fits, in place of the conversations. */
  otherwise?: () => void;
  /** Says in other words why the care team can't be had. */
  tell?: (failure: FailedAnswer) => void;
}

/** Looks for the first coach of these roles, and opens what there is of them. */
async function meet(
  roles: readonly string[],
  participantId: string,
  { navigate, isFocused }: Navigation,
  { otherwise = () => navigate('ChatScreen'), tell = tellFailure }: Search,
  open: (coach: CareTeamMember) => boolean,
): Promise<void> {
  const team = await getHealthCoachDetails(participantId);
  if (!isFocused()) return;
  if (!team.ok) {
    tell(team);
    return;
  }
  const coach = coachWithRole(team.body, roles);
  if (!coach || !open(coach)) otherwise();
}

/** Opens the thread with the first coach of these roles, who greets in it where a reason is given. */
export const openChatWith = (
  roles: readonly string[],
  participantId: string,
  navigation: Navigation,
  { type, ...search }: Search & { type?: 'query' | 'consult' } = {},
) =>
  meet(roles, participantId, navigation, search, (coach) => {
    if (!coach.threadId) return false;
    navigation.navigate('Chat', { navigator_detail: coach, thread_id: coach.threadId, ...(type && { type }) });
    return true;
  });

/** Opens the free times of the first coach of these roles. */
export const openTimesWith = (
  roles: readonly string[],
  participantId: string,
  navigation: Navigation,
  search: Search = {},
) =>
  meet(roles, participantId, navigation, search, ({ name, user_image, receiverId, role }) => {
    const profilepic = user_image ?? undefined;
    navigation.navigate('SlotBooking', { name, profilepic, receiverId, type: getLoggedInType(role) });
    return true;
  });
