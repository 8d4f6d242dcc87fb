import { format } from 'date-fns/format';
import { statusText } from '@/domain/bookings/bookingItems';
import { path, queryValue } from '../addresses';
import { anything, ask, recordOf, SOON } from '../ask';
import type { Answer, Shape } from '../ask';
import { EndpointTable } from '../endpoints';
import { recordList, recordWithLists } from '../keptRecords';
import { lookedUp } from '../lookedUp';
import type {
  AvailableSlot,
  BookingItem,
  DeviceProduct,
  SessionCartItem,
  SessionMove,
  SessionSummary,
  SlotQuery,
} from '../records';

const { GETSLOTLIST, SUBSCRIPTIONPLAN } = EndpointTable;
const acceptsJson = true;
const MEETING = `${SUBSCRIPTIONPLAN}meet/`;

/** What doesn't say from when to when can't be booked. */
const withSlots: Shape<{ availableSlots: AvailableSlot[] }> = (body) => {
  const record = recordWithLists<{ availableSlots?: AvailableSlot[] }>('availableSlots')(body);
  const whole = record?.availableSlots?.filter(({ startTime, endTime }) => startTime && endTime) ?? [];
  const dayOf = ({ startTime }: AvailableSlot) => format(new Date(startTime), 'dd-MM-yyyy');
  return record && { availableSlots: whole.map((slot) => ({ ...slot, dateString: slot.dateString ?? dayOf(slot) })) };
};

/** The times in which a coach works, beside the days on which the coach is away. */
export const getAvailableSlotsNew = (query: SlotQuery) => ask(GETSLOTLIST, withSlots, { method: 'POST', body: query });

export const getAvailableSlots = ({ userId, type, role }: { userId: string; type: string; role: string }) =>
  ask(
    `${SUBSCRIPTIONPLAN}slots/${role === 'user' ? path(userId, type, role) : path(userId, role, 'navigator')}`,
    anything,
    { timeout: SOON },
  );

/** The latest session between the person and a member of the care team. */
export const getRecentSlot = ({ senderId, role }: { senderId: string; role: string }) =>
  ask(`${SUBSCRIPTIONPLAN}userRecentSlot/${path(senderId, role)}`, recordOf<BookingItem>(), { timeout: SOON });

/** Finds out whether a session can be had; its confirmation books it. */
export const addSessionToCart = (body: SessionCartItem) =>
  ask(EndpointTable.SUBSCRIPTIONADDTOCART, anything, { method: 'POST', body, success: [200] });

const beginsAt = ({ startTime }: BookingItem, time: string) => new Date(startTime ?? '').getTime() === Date.parse(time);

/** Books a session. Where the answer got lost, the session that was booked last tells whether it is this one. */
export async function confirmSession(body: SessionCartItem): Promise<Answer<BookingItem>> {
  const address = EndpointTable.FEATURECHECKOUTCONFIRM;
  const answer = await ask(address, recordOf<BookingItem>(), { method: 'POST', body, success: [200] });
  return lookedUp(answer, async (timeout) => {
    const latest = await getLatestSession(body.userId, false, timeout);
    const isThis = latest.ok && latest.body.bookieId === body.bookieID && beginsAt(latest.body, body.startTime);
    return isThis ? latest.body : undefined;
  });
}

/** The session that was booked last; a record without fields when there is none. */
export const getLatestSession = (reader: string, asCoach: boolean, timeout?: number) =>
  ask(
    `${asCoach ? EndpointTable.FEATURENAVIGATORRESULT : EndpointTable.FEATURERESULT}${path(reader)}/0`,
    recordOf<BookingItem>(),
    { timeout },
  );

/** All sessions of a participant or of a coach, those that are over included. */
export const getAllSessions = (reader: string, asCoach: boolean, timeout?: number) =>
  ask(
    `${asCoach ? EndpointTable.FEATURENAVIGATORRESULTALL : EndpointTable.FEATURERESULTALL}${path(reader)}/0`,
    recordList<BookingItem>(),
    { timeout },
  );

/** Who changes a session, and as which side of it. */
interface SessionSide {
  reader: string;
  asCoach: boolean;
}

/** A change of a session. Where the answer got lost, the sessions of whoever made it tell. */
const changed = (
  answer: Answer<unknown>,
  slotId: string,
  { reader, asCoach }: SessionSide,
  isMade: (session: BookingItem) => boolean,
) =>
  lookedUp(answer, async (timeout) => {
    const all = await getAllSessions(reader, asCoach, timeout);
    return all.ok ? all.body.find((one) => String(one.id) === slotId && isMade(one)) : undefined;
  });

export const updateSession = async (session: SessionMove, side: SessionSide) =>
  changed(
    await ask(`${SUBSCRIPTIONPLAN}rescheduleMeet/`, anything, { method: 'PUT', body: session, acceptsJson }),
    session.slotId,
    side,
    (one) => beginsAt(one, session.startTime),
  );

export const reScheduleSlot = updateSession;

export const updateMeetLink = (meeting: object) =>
  ask(MEETING, anything, { method: 'POST', body: meeting, acceptsJson });

/** Ends a session that has taken place. */
export const updateMeetSummary = async (summary: SessionSummary, side: SessionSide) =>
  changed(
    await ask(MEETING, anything, { method: 'PUT', body: summary, acceptsJson }),
    summary.slotId,
    side,
    (one) => statusText(one.status) === 'Completed',
  );

export const cancelSession = async ({ slotId, reason }: { slotId: string; reason: string }, side: SessionSide) =>
  changed(
    await ask(`${MEETING}${path(slotId)}?reason=${queryValue(reason)}`, anything, { method: 'DELETE', acceptsJson }),
    slotId,
    side,
    (one) => statusText(one.status) === 'Cancelled',
  );

/** A device that the shop sells. */
export const getDeviceDetails = ({ productId, profileId }: { productId: string; profileId: string }) =>
  ask(`${SUBSCRIPTIONPLAN}product/${path(productId, profileId)}`, recordOf<DeviceProduct>(), {
    timeout: SOON,
  });
