import { randomUUID } from 'node:crypto';
import type { SessionMove, SlotQuery } from '@/services/records';
import { weekdayOf } from '../days';
import { Refusal } from '../refusal';
import { done, parameter, personIn, required, textOf, type Service } from '../service';

const HALF_HOUR = 30 * 60 * 1000;
const DAY = 48 * HALF_HOUR;

/** Free half hours of the coming days that lie in the window. */
function freeSlots({ startDate, endDate, coachIds }: SlotQuery) {
  const [from, to] = [Math.max(Date.parse(startDate), Date.now()), Date.parse(endDate)];
  if (Number.isNaN(from) || Number.isNaN(to)) throw new Refusal(400, 'The request names no period.');
  const first = Math.ceil(from / HALF_HOUR) * HALF_HOUR;
  const starts: number[] = [];
  for (let start = first; start < Math.min(to, from + 14 * DAY); start += 4 * HALF_HOUR) starts.push(start);
  return starts.map((start) => {
    const startTime = new Date(start).toISOString();
    return {
      slotId: `${coachIds[0]}-${start}`,
      coachId: coachIds[0],
      startTime,
      endTime: new Date(start + HALF_HOUR).toISOString(),
      day: weekdayOf(startTime),
    };
  });
}

/** Plans, sessions with coaches, and what is bought. */
export const subscription: Service = (app, server) => {
  const { world } = server;

  app.get('/planDetails/:plan/:person', (request) => [
    {
      id: parameter(request, 'plan'),
      name: 'Yearly care plan',
      imageUrl: '/content/pictures/meera.svg',
      price: 11_999,
      currency: 'INR',
      description: ['Your own health coach', 'A life plan that follows your readings'],
    },
  ]);
  app.get('/product/:product/:person', (request) => ({
    id: parameter(request, 'product'),
    name: 'Glucose meter with 50 strips',
    price: 1299,
    images: ['/content/pictures/meter.svg'],
  }));

  app.post('/slots/getAvailableSlotsAndOutOfOfficeInfo', (request) => ({
    availableSlots: freeSlots(request.body as SlotQuery),
    outOfOfficeInfo: [],
  }));
  app.get('/slots/:person/:type/:role', (request) => {
    personIn(server, request);
    return freeSlots({
      coachIds: [parameter(request, 'type')],
      startDate: new Date().toISOString(),
      endDate: new Date(Date.now() + 7 * DAY).toISOString(),
      participantId: parameter(request, 'person'),
    });
  });

  app.get('/userRecentSlot/:person/:role', (request) => {
    const meetings = world.meetings.filter(({ participant }) => participant === personIn(server, request).profile.id);
    return meetings.at(-1) ?? {};
  });
  /** A meeting of the person who asks, or of a coach's participant. */
  const meeting = (request: Parameters<typeof parameter>[0], slotId: string) => {
    const found = world.meetings.find((one) => one.slotId === slotId);
    if (!found) throw new Refusal(404, 'This session is not known.');
    server.sessions.require(request, found.participant);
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
    const { slotId, startTime, endTime, day } = request.body as SessionMove;
    return Object.assign(meeting(request, slotId), { startTime, endTime, day, meetLink: null });
  });
  app.put('/meet/', (request) =>
    Object.assign(meeting(request, required(request, 'slotId')), { meetingSummary: textOf(request.body, 'meetingSummary') }),
  );
  app.delete('/meet/:slot', (request) => {
    const cancelled = meeting(request, parameter(request, 'slot'));
    world.meetings = world.meetings.filter((one) => one !== cancelled);
    return done();
  });

  app.post('/cart/v2/', () => ({ id: randomUUID() }));
  app.post('/address/:order', () => done());
  app.put('/address/v2/:address/:order', () => done());
  app.post('/autoassign/subscription', () => ({ status: 200 }));
};
