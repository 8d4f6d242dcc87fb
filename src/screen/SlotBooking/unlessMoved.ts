import { loadAnew } from '@/components/loadAnew';
import { SOON, soon } from '@/services/ask';
import type { Answer } from '@/services/ask';
import type { BookingItem } from '@/services/records';
import { getAllSessions } from '@/services/requests/sessions';
import { store } from '@/store';
import { sessionSide } from '@/store/selectors';

export const MOVED = 'This appointment has been moved. Please look at its new time.';

/**
 * Changes a session that is still at the time which the page shows. Whoever cancels one time must not lose another
 * one, to which the other side has moved the session.
 */
export async function unlessMoved(
  item: BookingItem,
  change: (side: ReturnType<typeof sessionSide>) => Promise<Answer<unknown>>,
): Promise<Answer<unknown>> {
  const side = sessionSide(store.getState());
  const sessions = await soon(getAllSessions(side.reader, side.asCoach, SOON));
  const now = sessions?.find(({ id = '' }) => String(id) === String(item.id));
  const startOf = ({ startTime = '' }: BookingItem) => new Date(startTime).getTime();
  if (!now || startOf(now) === startOf(item)) return change(side);
  loadAnew();
  return { ok: false, reason: MOVED, unsent: true };
}
