import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useLoaded } from '@/components/useLoaded';
import { checkNavigator } from '@/domain/people/roles';
import { getConversations, getUpcomingSessions } from '@/services/requests/chat';
import { lastLookTold } from '@/shared/careTeam/lookedAt';
import { useAppSelector } from '@/store';

export const filters = {
  'All Chats': { starred: false, unread: false },
  'Unread Chats': { starred: false, unread: true },
  'Starred Chats': { starred: true, unread: false },
} as const;

export type FilterName = keyof typeof filters;

const onFocus = { onFocus: true };

/** The reader's conversations under a filter, and the sessions that are still to come. */
export function useConversations(first: FilterName) {
  const { id, role, unreadCount = 0 } = useAppSelector((state) => state.product.profileDetails);
  const [filter, setFilter] = useState(first);
  const members = useLoaded(
    id && `${id}/${filter}`,
    async () => {
      await lastLookTold();
      return getConversations(id ?? '', { ...filters[filter], sortByUserUpdatedAt: true });
    },
    onFocus,
  );
  // The profile is the first to know of a message that arrives while the list is in view.
  const counted = useRef(unreadCount);
  const markNew = useEffectEvent(() => {
    if (unreadCount > counted.current) void members.reload();
    counted.current = unreadCount;
  });
  useEffect(() => markNew(), [unreadCount]);
  const sessions = useLoaded(id, () => getUpcomingSessions(id ?? '', checkNavigator(role)), onFocus);
  return {
    filter,
    setFilter,
    members,
    upcoming: (sessions.value ?? []).filter(({ status }) => status === 0 || status === 3),
    sessions,
  };
}
