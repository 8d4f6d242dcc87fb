import type { FastifyRequest } from 'fastify';
import { askerNamed, ownOrder } from '../buyers';
import { canBeCancelled, cancel, show, type Order } from '../orders';
import { Refusal } from '../refusal';
import { parameter, type Service } from '../service';
import { deviceOrder, planOrder } from '../shopRecords';
import { noticeFor } from '../subscriptions';

/** Somebody's own, and those that they have paid for others. */
const plans = ['plan', 'nominee'];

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
  /** Everything of these types that was paid, or tried to be. */
  const history = (request: FastifyRequest, types: readonly string[]) => {
    const person = buyer(request);
    const found = person.orders.filter(({ state, wanted }) => state !== 'open' && types.includes(wanted.type));
    show(person, found);
    return newestFirst(found);
  };

  app.get('/order-details/latest/:person', (request) => planOrder(buyer(request), latest(request, plans)));
  app.get('/v2/order-details/all/:person', (request) => ({
    orderList: history(request, plans).map((order) => planOrder(buyer(request), order)),
    dashboardSubscriptionResponse: noticeFor(buyer(request)) ?? null,
  }));
  app.get('/productHistory/latest/:person', (request) => deviceOrder(latest(request, ['product'])));
  app.get('/productHistory/all/:person', (request) =>
    history(request, ['product'])
      .filter(({ state }) => state === 'paid')
      .map(deviceOrder),
  );

  app.delete('/cancel/:order/:person', (request) => {
    const person = buyer(request);
    const { order } = ownOrder(server, request, parameter(request, 'order'));
    if (canBeCancelled(order)) cancel(person, order);
    // Whoever asks again, because the answer got lost, hears the same.
    const refund = order.subscription?.refund;
    if (refund === undefined) throw new Refusal(409, 'This plan can no longer be cancelled.');
    return [
      'Your plan is cancelled.',
      ...(refund > 0 ? [`You get ${order.currency} ${refund.toFixed(2)} back within 5 to 7 working days.`] : []),
      ...(order.inInstalments ? ['No further instalments are taken.'] : []),
    ].join(' ');
  });
};
