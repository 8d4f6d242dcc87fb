import type { FastifyRequest } from 'fastify';
import { askerNamed, ownOrder } from '../buyers';
import { canBeCancelled, refundOf, show, type Order } from '../orders';
import { Refusal } from '../refusal';
import { parameter, type Service } from '../service';
import { deviceOrder, planOrder } from '../shopRecords';
import { noticeFor } from '../subscriptions';

const newestFirst = (orders: readonly Order[]) =>
  orders.toSorted((one, other) => Date.parse(other.createdAt) - Date.parse(one.createdAt));

/** What was bought, and the end of a plan. */
export const orders: Service = (app, server) => {
  const buyer = (request: FastifyRequest) => askerNamed(server, request, parameter(request, 'person'));

  /** The newest of the paid orders of these types, which has now been shown. */
  const latest = (request: FastifyRequest, types: readonly string[]) => {
    const person = buyer(request);
    const [newest] = newestFirst(
      person.orders.filter(({ state, wanted }) => state === 'paid' && types.includes(wanted.type)),
    );
    if (!newest) throw new Refusal(404, 'You have not ordered anything yet.');
    show(person, [newest]);
    return newest;
  };
  /** Everything of one type that was paid, or tried to be. */
  const history = (request: FastifyRequest, type: string) => {
    const person = buyer(request);
    const found = person.orders.filter(({ state, wanted }) => state !== 'open' && wanted.type === type);
    show(person, found);
    return newestFirst(found);
  };

  app.get('/order-details/latest/:person', (request) => planOrder(latest(request, ['plan', 'nominee'])));
  app.get('/v2/order-details/all/:person', (request) => ({
    orderList: history(request, 'plan').map(planOrder),
    dashboardSubscriptionResponse: noticeFor(buyer(request)) ?? null,
  }));
  app.get('/productHistory/latest/:person', (request) => deviceOrder(latest(request, ['product'])));
  app.get('/productHistory/all/:person', (request) =>
    history(request, 'product')
      .filter(({ state }) => state === 'paid')
      .map(deviceOrder),
  );

  app.delete('/cancel/:order/:person', (request) => {
    const person = buyer(request);
    const { order, person: owner } = ownOrder(server, request, parameter(request, 'order'));
    if (owner !== person || !order.subscription || !canBeCancelled(order)) {
      throw new Refusal(409, 'This plan can no longer be cancelled.');
    }
    order.subscription.cancelled = true;
    const refund = refundOf(order);
    if (refund === 0) return 'Your plan is cancelled.';
    return `Your plan is cancelled. You get ${order.currency} ${refund.toFixed(2)} back within 5 to 7 working days.`;
  });
};
