import { randomUUID } from 'node:crypto';
import type { FastifyRequest } from 'fastify';
import type { AddToCartRequest, OrderAddress, SessionMove, SlotQuery } from '@/services/records';
import { weekdayOf } from '../days';
import { Refusal } from '../refusal';
import { done, parameter, personIn, query, required, textOf, type Service } from '../service';
import type { Meeting } from '../world';

const HALF_HOUR = 30 * 60 * 1000;
const DAY = 48 * HALF_HOUR;

/** Free half hours of a coach, in the daytime of the coming two weeks. */
function freeSlots({ startDate, endDate, coachIds: [coach = ''] }: SlotQuery, meetings: readonly Meeting[]) {
  const from = Math.max(Date.parse(startDate), Date.now());
  const to = Math.min(Date.parse(endDate), from + 14 * DAY);
  if (Number.isNaN(from + to)) throw new Refusal(400, 'The request names no period.');
  const taken = new Set(
    meetings.filter((meeting) => meeting.coach === coach).map(({ startTime }) => Date.parse(startTime)),
  );
  const starts: number[] = [];
  for (let start = Math.ceil(from / HALF_HOUR) * HALF_HOUR; start < to; start += HALF_HOUR) {
    const hour = new Date(start).getHours();
    if (hour >= 9 && hour < 18 && !taken.has(start)) starts.push(start);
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
    availableSlots: freeSlots(request.body as SlotQuery, world.meetings),
    outOfOfficeInfo: [],
  }));
  app.get('/slots/:person/:type/:role', (request) => {
    const participantId = personIn(server, request).profile.id;
    const [startDate, endDate] = [new Date(), new Date(Date.now() + 7 * DAY)].map((time) => time.toISOString()) as [
      string,
      string,
    ];
    return freeSlots({ coachIds: [parameter(request, 'type')], startDate, endDate, participantId }, world.meetings);
  });

  app.get('/userRecentSlot/:person/:role', (request) => {
    const meetings = world.meetings.filter(({ participant }) => participant === personIn(server, request).profile.id);
    return meetings.at(-1) ?? {};
  });
  /** A meeting of the person who asks, or of a coach's participant. */
  const meeting = (request: FastifyRequest, slotId: string) => {
    const found = world.meetings.find((one) => one.slotId === slotId);
    if (!found) throw new Refusal(404, 'This session is not known.');
    server.sessions.check(request, found.participant);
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
    Object.assign(meeting(request, required(request, 'slotId')), {
      meetingSummary: textOf(request.body, 'meetingSummary'),
    }),
  );
  app.delete('/meet/:slot', (request) => {
    const cancelled = meeting(request, parameter(request, 'slot'));
    world.meetings = world.meetings.filter((one) => one !== cancelled);
    return done();
  });

  app.post('/cart/v2/', (request) => {
    const item = request.body as AddToCartRequest;
    const order = { id: randomUUID(), participant: world.get(required(request, 'userId')).profile.id, item };
    world.orders.push(order);
    return order;
  });
  const deliver = (request: FastifyRequest) => {
    const order = world.orders.find(({ id }) => id === parameter(request, 'order'));
    if (!order) throw new Refusal(404, 'This order is not known.');
    server.sessions.check(request, order.participant);
    order.address = request.body as OrderAddress;
    return done();
  };
  app.post('/address/:order', deliver);
  app.put('/address/v2/:address/:order', deliver);
  app.post('/autoassign/subscription', (request) => {
    const { profile } = world.get(query(request, 'participantId'));
    profile.subscriptionPlans = [
      ...(profile.subscriptionPlans ?? []),
      { isActive: true, programCode: query(request, 'programCode') },
    ];
    return { status: 200 };
  });
};
