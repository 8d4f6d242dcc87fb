import { getLoggedInType } from '@/domain/people/roles';
import type { AppNavigation } from '@/routes';
import { tellFailure } from '@/services/ask';
import type { FailedAnswer } from '@/services/ask';
import { sendLog } from '@/services/errorLog';
import { showToast } from '@/services/notices';
import type { CareTeamMember } from '@/services/records';
import { getHealthCoachDetails } from '@/services/requests/careTeam';
import { createThread } from '@/services/requests/chat';
import { isSamePerson } from '@/domain/chat/chatMessages';
import { isThreadId } from '@/services/threads';
import { store } from '@/store';
import { currentAudioDetail } from '@/store/actions';

export const healthCoaches = ['navigator', 'healthcoordinator'];

/** The first member of a care team whose role contains one of the words. */
export const coachWithRole = (team: readonly CareTeamMember[], roles: readonly string[]) =>
  team.find(({ role }) => roles.some((word) => role?.toLowerCase().includes(word)));

/** Of the page that asks: once it is left, what comes late opens nothing. */
export type Navigation = Pick<AppNavigation, 'navigate' | 'isFocused'>;

/** The thread with somebody. Whoever writes first, its sender is the participant and its receiver the coach. */
async function threadWith(reader: string, { threadId, senderId = reader, receiverId }: CareTeamMember) {
  if (threadId !== null && threadId !== undefined) return threadId;
  if (!receiverId) return undefined;
  const now = new Date().toISOString();
  const made = await createThread({ sender_id: senderId, receiver_id: receiverId, created_at: now, updated_at: now });
  if (made.ok) return made.body.id;
  // Coaches begin in the health navigator, whose log has a name of its own for it.
  sendLog(isSamePerson(receiverId, reader) ? 'chat bubble api err' : 'create_thread api err', { error: made.reason });
  return undefined;
}

let taps = 0;

/**
 * Opens the conversation with somebody, made first if it is missing. Only the newest tap counts. The page itself
 * tells the server what has been read, so that nothing counts as read that never came into view.
 */
export async function openConversation(
  member: CareTeamMember,
  { navigate, isFocused }: Navigation,
  type?: 'query' | 'consult' | '',
): Promise<void> {
  taps += 1;
  const tap = taps;
  const reader = store.getState().product.profileDetails.id ?? '';
  const thread = await threadWith(reader, member);
  if (tap !== taps || !isFocused()) return;
  if (!isThreadId(thread)) return showToast("This conversation couldn't be opened. Please try again.");
  store.dispatch(currentAudioDetail(''));
  navigate('Chat', { navigator_detail: member, thread_id: thread, ...(type !== undefined && { type }) });
}

interface Search {
  /** Follows where nobody fits, in place of the conversations. */
  otherwise?: () => void;
  /** Says in other words why the care team can't be had. */
  tell?: (failure: FailedAnswer) => void;
}

/** Looks for the first coach of these roles, and opens what is wanted of them. */
async function meet(
  roles: readonly string[],
  participantId: string,
  { navigate, isFocused }: Navigation,
  { otherwise = () => navigate('ChatScreen'), tell = tellFailure }: Search,
  open: (coach: CareTeamMember) => unknown,
): Promise<void> {
  const team = await getHealthCoachDetails(participantId);
  if (!isFocused()) return;
  if (!team.ok) {
    tell(team);
    return;
  }
  const coach = coachWithRole(team.body, roles);
  if (!coach) return otherwise();
  await open(coach);
}

/** Opens the conversation with the first coach of these roles, who greets in it where a reason is given. */
export const openChatWith = (
  roles: readonly string[],
  participantId: string,
  navigation: Navigation,
  { type, ...search }: Search & { type?: 'query' | 'consult' } = {},
) => meet(roles, participantId, navigation, search, (coach) => openConversation(coach, navigation, type));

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
  });
