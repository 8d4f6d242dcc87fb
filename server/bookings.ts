import { randomUUID } from 'node:crypto';
import type { FastifyRequest } from 'fastify';
import { getLoggedInType } from '@/domain/people/roles';
import type { AvailableSlot, BookingItem, DashboardDetails, SessionCartItem, SlotQuery } from '@/services/records';
import { personName } from './care';
import { experts } from './data/careTeam';
import { dateIn, DAY, daysLater, weekdayOf } from './days';
import { bookLabTest } from './labTests';
import type { Person } from './people';
import { askerNamed } from './buyers';
import { Refusal, taken } from './refusal';
import { done, recordIn, textOf, type Server } from './service';
import type { Meeting, World } from './world';

const HALF_HOUR = 30 * 60 * 1000;
/** India's clocks never change, and its coaches live by them wherever this server runs. */
const INDIA_AHEAD = 11 * HALF_HOUR;

/** Half hours since the beginning of India's day, and which of its days that is. */
function inIndia(instant: number) {
  const halfHours = Math.floor((instant + INDIA_AHEAD) / HALF_HOUR);
  return { halfHour: halfHours % 48, day: Math.floor(halfHours / 48) };
}

/** From nine to six. */
function isWorkingTime(start: number) {
  const { halfHour } = inIndia(start);
  return start % HALF_HOUR === 0 && halfHour >= 18 && halfHour < 36;
}

/** People whom nobody can sign in as have some times of each coach's day, from half past ten on. */
function isHeldByOthers(coach: string, start: number) {
  const { halfHour, day } = inIndia(start);
  return halfHour > 20 && (halfHour + day + experts.findIndex(({ id }) => id === coach)) % 4 === 0;
}

type Pair = Pick<Meeting, 'coach' | 'participant'>;

/** What either of the two still has ahead. A session that moves is not in its own way. */
const aheadOf = (world: World, { coach, participant }: Pair, moving?: Meeting) =>
  world.meetings.filter(
    (other) =>
      other !== moving &&
      other.status === undefined &&
      (other.coach === coach || other.participant === participant) &&
      Date.parse(other.endTime) > Date.now(),
  );

/** Whether a coach works in a half hour to come, and nothing that is ahead lies in it. */
function isFree(world: World, coach: string, start: number, ahead: readonly Meeting[]) {
  const end = start + HALF_HOUR;
  const meets = ahead.some(({ startTime, endTime }) => Date.parse(startTime) < end && Date.parse(endTime) > start);
  return !meets && !isHeldByOthers(coach, start) && !world.isAway(coach, start, end);
}

/** Gives a time to two people, or refuses it: each time is given once. */
export function give(world: World, pair: Pair, start: number, moving?: Meeting) {
  const offered = isWorkingTime(start) && start > Date.now();
  if (!offered || !isFree(world, pair.coach, start, aheadOf(world, pair, moving))) throw taken();
  return { startTime: new Date(start).toISOString(), endTime: new Date(start + HALF_HOUR).toISOString() };
}

/** A person meets the coaches of their own team. */
function requireTeam({ careTeam }: Person, coach: string) {
  if (!careTeam.some((member) => member.coach === coach)) throw new Refusal(403, 'This coach is not in your team.');
}

/** The half hours in which a coach works, of two weeks at most; the days are those of a zone. */
export function slotsOf(world: World, { startDate, endDate, coachIds, participantId }: SlotQuery, zone: string) {
  const person = world.get(participantId);
  const from = Math.max(Date.parse(startDate), Date.now());
  const to = Math.min(Date.parse(endDate), from + 14 * DAY);
  if (Number.isNaN(from + to) || !Array.isArray(coachIds)) throw new Refusal(400, 'The request names no period.');
  const slots: AvailableSlot[] = [];
  for (const coach of coachIds.map(String)) {
    // A coach moves what is theirs.
    if (coach !== person.profile.id) requireTeam(person, coach);
    const ahead = aheadOf(world, { coach, participant: person.profile.id });
    for (let start = Math.ceil(from / HALF_HOUR) * HALF_HOUR; start < to; start += HALF_HOUR) {
      if (!isWorkingTime(start)) continue;
      const date = dateIn(zone, start);
      slots.push({
        startTime: new Date(start).toISOString(),
        endTime: new Date(start + HALF_HOUR).toISOString(),
        date,
        dateString: date.split('-').reverse().join('-'),
        day: weekdayOf(date),
        available: isFree(world, coach, start, ahead),
      });
    }
  }
  return slots;
}

/** A session as the app lists it, its day being that of a zone. Only a participant's has a title. */
export function bookingOf(meeting: Meeting, world: World, zone: string, reader: 'user' | 'coach'): BookingItem {
  const { slotId, participant, coach, startTime, endTime, meetLink, meetingSummary, status = 0 } = meeting;
  const expert = experts.find(({ id }) => id === coach);
  const person = world.get(participant);
  const date = dateIn(zone, Date.parse(startTime));
  return {
    id: slotId,
    status,
    startTime,
    endTime,
    day: weekdayOf(date),
    date,
    type: getLoggedInType(expert?.role),
    meetLink,
    meetingSummary,
    ...(reader === 'user' && { title: `${expert?.specialization ?? 'Session'}: ${expert?.name ?? ''}` }),
    userId: participant,
    userName: personName(person),
    userImage: person.profile.profilePictureURL,
    bookieName: expert?.name,
    bookieImage: expert?.picture,
    bookieId: coach,
  };
}

/** The booked sessions that aren't over, the soonest first. */
export const upcoming = (world: World) =>
  world.meetings
    .filter(({ endTime, status }) => status === undefined && Date.parse(endTime) > Date.now())
    .toSorted((one, other) => Date.parse(one.startTime) - Date.parse(other.startTime));

/** "Saturday", and "Saturday, 2 Jan" where a nearer Saturday could be meant. */
function dayInWords(date: string, today: string) {
  const weekday = weekdayOf(date);
  if (date < daysLater(today, 7)) return weekday;
  const day = new Date(`${date}T00:00:00Z`);
  return `${weekday}, ${day.toLocaleDateString('en-GB', { day: 'numeric', month: 'short', timeZone: 'UTC' })}`;
}

/** The sessions on a participant's home page. */
export const sessionCards = (world: World, { profile }: Person, zone: string): DashboardDetails['connectNow'] =>
  upcoming(world)
    .filter(({ participant }) => participant === profile.id)
    .map((meeting) => {
      const { date = '', bookieImage, bookieName } = bookingOf(meeting, world, zone, 'user');
      const { startTime, endTime, meetLink } = meeting;
      return {
        type: 'session',
        specialization: experts.find(({ id }) => id === meeting.coach)?.specialization,
        day: dayInWords(date, dateIn(zone, Date.now())),
        slotData: {
          bookieImage: bookieImage ?? undefined,
          bookieName,
          startTime,
          endTime,
          meetLink,
        },
      };
    });

/** The coaches on a participant's home page. The card for the health coach is about the one who looks after them. */
export const coachCards = ({ careTeam }: Person, cards: DashboardDetails['connectNow']) =>
  (cards ?? []).map((card) => {
    if (card.chat?.role !== 'Navigator') return card;
    const own = careTeam.find(({ coach }) => experts.some(({ id, role }) => id === coach && role === 'Navigator'));
    return { ...card, chat: { ...card.chat, receiver_id: own?.coach } };
  });

/** The session that a cart item asks for: one that stands already, or a time that is still free. */
function sessionWanted(server: Server, request: FastifyRequest) {
  const { world } = server;
  const { userId, startTime } = recordIn<SessionCartItem>(request, 'userId', 'startTime');
  const person = askerNamed(server, request, userId);
  const pair = { participant: person.profile.id, coach: textOf(request.body, 'bookieID') };
  requireTeam(person, pair.coach);
  const start = Date.parse(startTime);
  const standing = world.meetings.find(
    (other) =>
      other.status === undefined &&
      other.participant === pair.participant &&
      other.coach === pair.coach &&
      Date.parse(other.startTime) === start,
  );
  return standing ?? { ...pair, ...give(world, pair, start) };
}

/** Books a session. Whoever asks again, because the answer got lost, gets the one that stands. */
export function bookSession(server: Server, request: FastifyRequest): Meeting {
  const wanted = sessionWanted(server, request);
  if ('slotId' in wanted) return wanted;
  const meetLink = `https://meet.tavo.example/${wanted.coach.replace('coach-', '')}`;
  const made = { slotId: randomUUID(), ...wanted, meetLink };
  server.world.meetings.push(made);
  return made;
}

/**
 * Answers a cart item that is a session or a lab test, and undefined for anything else. A session is
 * booked by its confirmation, a lab test at once; neither shows in the carts of plans and devices.
 */
export function bookedInCart(server: Server, request: FastifyRequest): object | undefined {
  const type = textOf(request.body, 'type');
  if (type === 'feature') sessionWanted(server, request);
  else if (type === 'lab') bookLabTest(server, request);
  else return undefined;
  return done();
}
