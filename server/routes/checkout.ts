import type { FastifyReply } from 'fastify';
import type { GatewayOrder } from '@/services/records';
import { ownOrder } from '../buyers';
import { billOf, cartOf, change, type Order } from '../orders';
import { markPaid, openPayment, proves } from '../payments';
import type { Person } from '../people';
import { Refusal } from '../refusal';
import { done, parameter, recordIn, required, type Service } from '../service';
import { canPayInThree } from '../shopRecords';

/** The last part of a checkout's address for each kind of order. */
const kinds = { subscription_v2: 'plan', nominee: 'nominee', product: 'product' } as const;

/** Asks for the money of an order, and believes the payment provider alone. */
export const checkout: Service = (app, server) => {
  /** Whether nothing is left to pay, because it is paid or costs nothing. */
  const isSettled = (person: Person, order: Order) => {
    if (order.state === 'paid') return true;
    if (cartOf(person) !== order) throw new Refusal(409, 'Your cart holds something else by now.');
    if (order.wanted.type === 'product' && !order.address) throw new Refusal(400, 'Please add a delivery address.');
    if (billOf(order).totalPrice > 0) return false;
    markPaid(server, person, order);
    return true;
  };
  const nothingToPay = (reply: FastifyReply) => reply.code(202).send();

  for (const [ending, type] of Object.entries(kinds)) {
    app.post(`/checkout/:order/${ending}`, (request, reply): GatewayOrder | FastifyReply => {
      const { person, order } = ownOrder(server, request, parameter(request, 'order'));
      if (order.wanted.type !== type) throw new Refusal(400, 'This order is of another kind.');
      if (isSettled(person, order)) return nothingToPay(reply);
      return {
        id: openPayment(order),
        currency: order.currency,
        amount: Math.round(billOf(order).totalPrice * 100),
      };
    });
    app.post(`/confirm-order/${ending}`, (request) => {
      const { order } = ownOrder(server, request, required(request, 'orderId'));
      const { paymentGatewayResponse } = recordIn<{ paymentGatewayResponse: unknown }>(request);
      // The provider has told of the payment before its sheet has closed.
      if (!proves(paymentGatewayResponse, order)) throw new Refusal(400, 'This payment is not known.');
      return 'success';
    });
  }

  app.post('/v2/markOrderFailed/:order', (request) => {
    const { order } = ownOrder(server, request, parameter(request, 'order'));
    // Reported late, it says nothing against a payment that has arrived.
    if (order.state !== 'paid') change(order, { state: 'failed' });
    return done();
  });

  app.post('/bnplCheckout/:order', (request, reply) => {
    const { person, order } = ownOrder(server, request, parameter(request, 'order'));
    if (isSettled(person, order)) return nothingToPay(reply);
    if (!canPayInThree(order)) throw new Refusal(400, 'This order can’t be paid in instalments.');
    const address = `${request.protocol}://${request.host}/outside/pay-later/${openPayment(order, true)}`;
    return { body: { data: { redirection_url: address } } };
  });
};
