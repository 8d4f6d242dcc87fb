import { useRef } from 'react';
import { isSamePerson } from '@/domain/chat/chatMessages';
import { sendLog } from '@/services/errorLog';
import { showToast } from '@/services/notices';
import type { CareTeamMember } from '@/services/records';
import { createThread } from '@/services/requests/chat';
import { isThreadId } from '@/services/threads';
import { lookAt } from '@/shared/careTeam/lookedAt';
import { useAppNavigation } from '@/routes';
import { store, useAppDispatch } from '@/store';
import { currentAudioDetail } from '@/store/actions';

const FAILED = 'This conversation could not be opened. Please try again.';

/** Opens the thread with somebody of the list; the first words with a coach make one. Only the newest tap counts. */
export function useOpenThread() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const newest = useRef(0);

  const threadWith = async (reader: string, { threadId, receiverId }: CareTeamMember) => {
    if (threadId !== null && threadId !== undefined) return threadId;
    // Only participants begin a thread: in a coach's rows the coach is the receiver.
    if (!receiverId || isSamePerson(receiverId, reader)) return undefined;
    const now = new Date().toISOString();
    const made = await createThread({ sender_id: reader, receiver_id: receiverId, created_at: now, updated_at: now });
    if (made.ok) return made.body.id;
    sendLog('create_thread api err', { error: made.reason });
    return undefined;
  };

  return async (member: CareTeamMember) => {
    const tap = ++newest.current;
    const reader = store.getState().product.profileDetails.id ?? '';
    const thread = await threadWith(reader, member);
    const told = isThreadId(thread) && (await lookAt(reader, thread));
    if (tap !== newest.current || !navigation.isFocused()) return;
    if (!told) return showToast(FAILED);
    dispatch(currentAudioDetail(''));
    navigation.navigate('Chat', { navigator_detail: member, thread_id: thread });
  };
}
