import { randomUUID } from 'node:crypto';
import type { FastifyRequest } from 'fastify';
import type { AddToCartRequest, OrderAddress } from '@/services/records';
import { carePlan, glucoseMeter } from '../data/offers';
import { Refusal } from '../refusal';
import { done, parameter, query, recordIn, required, type Service } from '../service';

/** Plans and devices, the cart, and what was bought. */
export const shop: Service = (app, server) => {
  const { world } = server;

  app.get('/planDetails/:plan/:person', (request) => [{ id: parameter(request, 'plan'), ...carePlan }]);
  app.get('/product/:product/:person', (request) => ({ id: parameter(request, 'product'), ...glucoseMeter }));

  app.post('/cart/v2/', (request) => {
    const item = recordIn<AddToCartRequest>(request);
    const order = { id: randomUUID(), participant: world.get(required(request, 'userId')).profile.id, item };
    world.orders.push(order);
    return order;
  });
  const deliver = (request: FastifyRequest) => {
    const order = world.orders.find(({ id }) => id === parameter(request, 'order'));
    if (!order) throw new Refusal(404, 'This order is not known.');
    server.sessions.checkOwner(request, order.participant);
    order.address = recordIn<OrderAddress>(request);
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
