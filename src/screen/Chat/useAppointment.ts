import { format } from 'date-fns/format';
import { useLoaded } from '@/components/useLoaded';
import { getLoggedInType } from '@/domain/people/roles';
import { showToast } from '@/services/notices';
import type { BookingItem, CareTeamMember } from '@/services/records';
import { getRecentSlot } from '@/services/requests/sessions';

/** The recent session of the participant with somebody of the other one's role, and when it is in words. */
export function useAppointment({ senderId, role }: CareTeamMember): { item: BookingItem; words: string } | undefined {
  const session = useLoaded(
    senderId && `${senderId}/${role}`,
    () => getRecentSlot({ senderId: senderId ?? '', role: getLoggedInType(role) }),
    {
      // It may have been moved or cancelled on the page that it opens.
      onFocus: true,
      onAnswer: (answer) => !answer.ok && answer.status === undefined && showToast(answer.reason),
    },
  );
  // One that may have been moved or cancelled since isn't told.
  const item = session.failure === undefined ? session.value : undefined;
  const start = new Date(item?.startTime ?? NaN);
  if (!item || Number.isNaN(start.getTime())) return undefined;
  return { item, words: `Appointment on\n${format(start, 'do MMM')} at ${format(start, 'h:mmaaa')}` };
}
