import type { AppNavigation } from '@/routes';
import type { CareTeamMember } from '@/services/records';
import { getHealthCoachDetails } from '@/store/actions';

export const healthCoaches = ['navigator', 'healthcoordinator'];

/** The first member of a care team whose role contains one of the words. */
export const coachWithRole = (team: readonly CareTeamMember[], roles: readonly string[]) =>
  team.find(({ role }) => roles.some((word) => role?.toLowerCase().includes(word)));

/** Opens the thread with the first coach of these roles, or else the conversations. */
export async function openChatWith(
  roles: readonly string[],
  participantId: string,
  navigate: AppNavigation['navigate'],
): Promise<void> {
  const reply = await getHealthCoachDetails(participantId);
  if (reply.status !== 200) return;
  const coach = coachWithRole((await reply.json()) as CareTeamMember[], roles);
  if (coach) navigate('Chat', { navigator_detail: coach, thread_id: coach.threadId });
  else navigate('ChatScreen');
}
