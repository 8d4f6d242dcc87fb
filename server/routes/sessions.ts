import type { FastifyRequest } from 'fastify';
import { getLoggedInType } from '@/domain/people/roles';
import type { SessionMove, SlotQuery } from '@/services/records';
import { bookingOf, bookSession, give, slotsOf, upcoming } from '../bookings';
import { experts } from '../data/careTeam';
import { Refusal } from '../refusal';
import { done, parameter, personIn, recordIn, required, textOf, zoneOf, type Service } from '../service';
import type { Meeting } from '../world';

const WEEK = 7 * 24 * 60 * 60 * 1000;
const [COMPLETED, CANCELLED] = [1, 2] as const;

const roleOf = (coach: string) => getLoggedInType(experts.find(({ id }) => id === coach)?.role);

/** Sessions with coaches, and the times that are free for them. */
export const sessions: Service = (app, server) => {
  const { world } = server;

  app.post('/slots/getAvailableSlotsAndOutOfOfficeInfo', (request) => ({
    availableSlots: slotsOf(world, recordIn<SlotQuery>(request, 'coachIds', 'participantId'), zoneOf(request)),
    outOfOfficeInfo: [],
  }));
  app.get('/slots/:person/:type/:role', (request) => {
    const { profile, careTeam } = personIn(server, request);
    const [startDate, endDate] = [Date.now(), Date.now() + WEEK].map((time) => new Date(time).toISOString());
    const coachIds = careTeam.map(({ coach }) => coach).filter((coach) => roleOf(coach) === parameter(request, 'type'));
    const query = { coachIds, startDate: startDate ?? '', endDate: endDate ?? '', participantId: profile.id };
    return slotsOf(world, query, zoneOf(request)).filter(({ available }) => available);
  });

  const listed = (request: FastifyRequest, meetings: Meeting[], side: 'participant' | 'coach') => {
    const { id } = personIn(server, request).profile;
    const reader = side === 'coach' ? 'coach' : 'user';
    return meetings.filter((one) => one[side] === id).map((one) => bookingOf(one, world, zoneOf(request), reader));
  };
  /** The next session with an expert of a role; a coach, to whom the other one is a "user", gets their own. */
  app.get('/userRecentSlot/:person/:role', (request) => {
    const role = parameter(request, 'role');
    const participant = personIn(server, request).profile.id;
    const asker = world.get(server.sessions.emailOf(request)).profile.id;
    const next = upcoming(world).find(
      (one) => one.participant === participant && (role === 'user' ? one.coach === asker : roleOf(one.coach) === role),
    );
    return next ? bookingOf(next, world, zoneOf(request), next.coach === asker ? 'coach' : 'user') : {};
  });
  app.get('/slotHistory/upcoming/:person/0', (request) => listed(request, upcoming(world), 'participant'));
  app.get('/slotHistoryNavigator/upcoming/:person/0', (request) => listed(request, upcoming(world), 'coach'));
  app.get('/slotHistory/all/:person/0', (request) => listed(request, world.meetings, 'participant'));
  app.get('/slotHistoryNavigator/all/:person/0', (request) => listed(request, world.meetings, 'coach'));
  /** The one that was booked last, for either side. */
  app.get('/slotHistory/latest/:person/0', (request) => {
    const booked = world.meetings.filter(({ status }) => status === undefined);
    const own = (['participant', 'coach'] as const).flatMap((side) => listed(request, booked, side));
    return own.at(-1) ?? {};
  });

  app.post('/confirm-order/feature', (request) =>
    bookingOf(bookSession(server, request), world, zoneOf(request), 'user'),
  );

  /** A session of the person who asks: the participant's or, for some of its parts, only the coach's. */
  const ownSession = (request: FastifyRequest, slotId: string, sides: ('participant' | 'coach')[]) => {
    const found = world.meetings.find((one) => one.slotId === slotId);
    if (!found) throw new Refusal(404, 'This session is not known.');
    const asker = world.find(server.sessions.emailOf(request))?.profile.id;
    if (!sides.some((side) => found[side] === asker)) throw new Refusal(403, 'This session is somebody else’s.');
    return found;
  };
  const either: ('participant' | 'coach')[] = ['participant', 'coach'];

  /** Sets up the meeting of a session. */
  app.post('/meet/', (request) => {
    const session = ownSession(request, required(request, 'slotId'), ['coach']);
    session.meetLink = textOf(request.body, 'meetLink') || session.meetLink;
    return done();
  });
  app.put('/rescheduleMeet/', (request) => {
    const { startTime } = recordIn<SessionMove>(request, 'slotId', 'startTime');
    const session = ownSession(request, required(request, 'slotId'), either);
    if (session.status === CANCELLED) throw new Refusal(409, 'This session has been cancelled.');
    // Who asks again, because the answer got lost, finds the session where it is to be.
    if (Date.parse(startTime) !== Date.parse(session.startTime)) {
      Object.assign(session, give(world, session, Date.parse(startTime), session));
      delete session.status;
    }
    return done();
  });
  app.put('/meet/', (request) => {
    const session = ownSession(request, required(request, 'slotId'), ['coach']);
    if (session.status === CANCELLED) throw new Refusal(409, 'This session has been cancelled.');
    session.status = COMPLETED;
    session.meetingSummary = textOf(request.body, 'meetingSummary') || session.meetingSummary;
    return done();
  });
  app.delete('/meet/:slot', (request) => {
    const session = ownSession(request, parameter(request, 'slot'), either);
    // A coach also cancels a session to which nobody came.
    const isOwn = world.find(server.sessions.emailOf(request))?.profile.id === session.participant;
    const isOver = isOwn && session.status === undefined && Date.parse(session.endTime) <= Date.now();
    if (session.status === COMPLETED || isOver) throw new Refusal(409, 'This session has taken place.');
    session.status = CANCELLED;
    session.reason ??= textOf(request.query, 'reason');
    return done();
  });
};
