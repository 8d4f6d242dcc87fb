import type { AppNavigation } from '@/routes';
import { tellFailure } from '@/services/ask';
import type { CareTeamMember } from '@/services/records';
import { getHealthCoachDetails } from '@/services/requests/careTeam';

export const healthCoaches = ['navigator', 'healthcoordinator'];

/** The first member of a care team whose role contains one of the words. */
export const coachWithRole = (team: readonly CareTeamMember[], roles: readonly string[]) =>
  team.find(({ role }) => roles.some((word) => role?.toLowerCase().includes(word)));

/** Opens the thread with the first coach of these roles; without one, or without a thread, the conversations. */
export async function openChatWith(
  roles: readonly string[],
  participantId: string,
  navigate: AppNavigation['navigate'],
): Promise<void> {
  const team = await getHealthCoachDetails(participantId);
  if (!team.ok) {
    tellFailure(team);
    return;
  }
  const coach = coachWithRole(team.body, roles);
  if (coach?.threadId) navigate('Chat', { navigator_detail: coach, thread_id: coach.threadId });
  else navigate('ChatScreen');
}
