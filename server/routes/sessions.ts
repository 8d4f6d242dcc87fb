import { randomUUID } from 'node:crypto';
import type { FastifyRequest } from 'fastify';
import { getLoggedInType } from '@/domain/roles';
import type { BookingItem, SessionMove, SlotQuery } from '@/services/records';
import { experts } from '../data/careTeam';
import { demoSessions } from '../data/sessions';
import { weekdayOf } from '../days';
import { Refusal } from '../refusal';
import { done, parameter, personIn, recordIn, required, textOf, type Service } from '../service';
import type { Meeting, World } from '../world';

const HALF_HOUR = 30 * 60 * 1000;
const DAY = 48 * HALF_HOUR;

/** Free half hours of a coach, in the daytime of the coming two weeks. */
function freeSlots({ startDate, endDate, coachIds: [coach = ''] }: SlotQuery, world: World) {
  const from = Math.max(Date.parse(startDate), Date.now());
  const to = Math.min(Date.parse(endDate), from + 14 * DAY);
  if (Number.isNaN(from + to)) throw new Refusal(400, 'The request names no period.');
  const taken = new Set(
    world.meetings.filter((meeting) => meeting.coach === coach).map(({ startTime }) => Date.parse(startTime)),
  );
  const starts: number[] = [];
  for (let start = Math.ceil(from / HALF_HOUR) * HALF_HOUR; start < to; start += HALF_HOUR) {
    const hour = new Date(start).getHours();
    if (hour >= 9 && hour < 18 && !taken.has(start) && !world.isAway(coach, start, start + HALF_HOUR))
      starts.push(start);
  }
  return starts.map((start) => {
    const startTime = new Date(start).toISOString();
    return {
      slotId: `${coach}-${start}`,
      coachId: coach,
      startTime,
      endTime: new Date(start + HALF_HOUR).toISOString(),
      day: weekdayOf(startTime),
    };
  });
}

/** A session as the app lists it. Only a participant's has a title. */
function bookingOf(meeting: Meeting, world: World, reader: 'user' | 'coach'): BookingItem {
  const { slotId, participant, coach, startTime, endTime, day, meetLink } = meeting;
  const expert = experts.find(({ id }) => id === coach);
  const { firstName, lastName, profilePictureURL } = world.get(participant).profile;
  return {
    id: slotId,
    status: 0,
    startTime,
    endTime,
    day,
    meetLink,
    ...(reader === 'user' && { title: `${expert?.specialization ?? 'Session'}: ${expert?.name ?? ''}` }),
    userName: [firstName, lastName].filter(Boolean).join(' '),
    userImage: profilePictureURL,
    bookieName: expert?.name,
    bookieImage: expert?.picture,
    bookieId: coach,
  };
}

/** Sessions with coaches, and the times that are free for them. */
export const sessions: Service = (app, server) => {
  const { world } = server;

  app.post('/slots/getAvailableSlotsAndOutOfOfficeInfo', (request) => ({
    availableSlots: freeSlots(recordIn<SlotQuery>(request, 'coachIds'), world),
    outOfOfficeInfo: [],
  }));
  app.get('/slots/:person/:type/:role', (request) => {
    const participantId = personIn(server, request).profile.id;
    const [startDate, endDate] = [new Date(), new Date(Date.now() + 7 * DAY)].map((time) => time.toISOString()) as [
      string,
      string,
    ];
    return freeSlots({ coachIds: [parameter(request, 'type')], startDate, endDate, participantId }, world);
  });

  const known = () => [...demoSessions(new Date()), ...world.meetings];
  const upcoming = () =>
    known()
      .filter(({ endTime }) => Date.parse(endTime) > Date.now())
      .toSorted((one, other) => Date.parse(one.startTime) - Date.parse(other.startTime));

  app.get('/userRecentSlot/:person/:role', (request) => {
    const { id } = personIn(server, request).profile;
    const isOfRole = ({ coach }: Meeting) =>
      getLoggedInType(experts.find((expert) => expert.id === coach)?.role) === parameter(request, 'role');
    const found = upcoming().find((one) => one.participant === id && isOfRole(one));
    return found ? bookingOf(found, world, 'user') : {};
  });
  app.get('/slotHistory/upcoming/:person/0', (request) => {
    const { id } = personIn(server, request).profile;
    return upcoming()
      .filter(({ participant }) => participant === id)
      .map((one) => bookingOf(one, world, 'user'));
  });
  app.get('/slotHistoryNavigator/upcoming/:person/0', (request) => {
    const { id } = personIn(server, request).profile;
    return upcoming()
      .filter(({ coach }) => coach === id)
      .map((one) => bookingOf(one, world, 'coach'));
  });
  /** A meeting of the person who asks, or of a coach's participant. */
  const meeting = (request: FastifyRequest, slotId: string) => {
    const found = world.meetings.find((one) => one.slotId === slotId);
    if (!found) throw new Refusal(404, 'This session is not known.');
    server.sessions.checkOwner(request, found.participant);
    return found;
  };
  app.post('/meet/', (request) => {
    const participant = required(request, 'participantId');
    const startTime = required(request, 'startTime');
    const made = {
      slotId: textOf(request.body, 'slotId') || randomUUID(),
      participant: world.get(participant).profile.id,
      coach: textOf(request.body, 'coachId'),
      startTime,
      endTime: textOf(request.body, 'endTime'),
      day: weekdayOf(startTime),
      meetLink: textOf(request.body, 'meetLink') || null,
    };
    world.meetings.push(made);
    return made;
  });
  app.put('/rescheduleMeet/', (request) => {
    const { slotId, startTime, endTime, day } = recordIn<SessionMove>(request, 'slotId', 'startTime');
    return Object.assign(meeting(request, slotId), { startTime, endTime, day, meetLink: null });
  });
  app.put('/meet/', (request) =>
    Object.assign(meeting(request, required(request, 'slotId')), {
      meetingSummary: textOf(request.body, 'meetingSummary'),
    }),
  );
  app.delete('/meet/:slot', (request) => {
    const cancelled = meeting(request, parameter(request, 'slot'));
    world.meetings = world.meetings.filter((one) => one !== cancelled);
    return done();
  });
};
