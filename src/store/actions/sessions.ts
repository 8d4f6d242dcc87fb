import { queryValue } from '@/services/addresses';
import { EndpointTable } from '@/services/endpoints';
import type { SessionMove, SessionSummary, SlotQuery } from '@/services/records';
import { change, outcomeOf, path, post, readSoon } from './sending';

const { GETSLOTLIST, SUBSCRIPTIONPLAN } = EndpointTable;
const MEETING = `${SUBSCRIPTIONPLAN}meet/`;
const MEETING_FAILED = 'error in update meet';

export const getAvailableSlotsNew = (query: SlotQuery) => post(GETSLOTLIST, query, 'error in get slots new');

export const getAvailableSlots = ({ userId, type, role }: { userId: string; type: string; role: string }) =>
  readSoon(
    `${SUBSCRIPTIONPLAN}slots/${role === 'user' ? path(userId, type, role) : path(userId, role, 'navigator')}`,
    'error in get slots data',
  );

/** The latest session between the person and a member of the care team. */
export const getRecentSlot = ({ senderId, role }: { senderId: string; role: string }) =>
  readSoon(`${SUBSCRIPTIONPLAN}userRecentSlot/${path(senderId, role)}`);

const move = (session: SessionMove, remark: string) =>
  outcomeOf(change('PUT', `${SUBSCRIPTIONPLAN}rescheduleMeet/`, session), remark);

export const updateSession = (session: SessionMove) => move(session, MEETING_FAILED);

export const reScheduleSlot = (session: SessionMove) => move(session, 'error in reschedule slots data');

export const updateMeetLink = (meeting: object) => outcomeOf(change('POST', MEETING, meeting), MEETING_FAILED);

export const updateMeetSummary = (summary: SessionSummary) =>
  outcomeOf(change('PUT', MEETING, summary), MEETING_FAILED);

export const cancelSession = ({ slotId, reason }: { slotId: string; reason: string }) =>
  outcomeOf(change('DELETE', `${MEETING}${path(slotId)}?reason=${queryValue(reason)}`), MEETING_FAILED);

export const getDeviceDetails = ({ productId, profileId }: { productId: string; profileId: string }) =>
  readSoon(`${SUBSCRIPTIONPLAN}product/${path(productId, profileId)}`);
