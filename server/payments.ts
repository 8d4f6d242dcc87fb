import { createHmac, randomBytes, randomUUID, timingSafeEqual } from 'node:crypto';
import type { PaymentProof } from '@/services/records';
import { personName } from './care';
import { dayOf } from './days';
import { pdf } from './files';
import { billOf, lineUp, nameOf, orderedFor, type Order } from './orders';
import type { Person } from './people';
import type { Server } from './service';
import type { World } from './world';

/** Known to the payment provider and to this server alone. */
const secret = randomBytes(32);

const signatureOf = (request: string, payment: string) =>
  createHmac('sha256', secret).update(`${request}|${payment}`).digest('hex');

/** Opens the order's one request for money; one that was open before can't be paid any more. */
export function openPayment(order: Order, inInstalments = false): string {
  order.payment = { id: `order_${randomBytes(12).toString('hex')}`, inInstalments };
  return order.payment.id;
}

/** What the provider hands to whoever has paid. */
export function proofOf(request: string): PaymentProof {
  const payment = `pay_${randomBytes(8).toString('hex')}`;
  return {
    razorpay_payment_id: payment,
    razorpay_order_id: request,
    razorpay_signature: signatureOf(request, payment),
  };
}

const textIn = (record: unknown, field: string) => {
  const value = (record as Partial<Record<string, unknown>> | null | undefined)?.[field];
  return typeof value === 'string' ? value : '';
};

/** Whether a proof is the provider's own, and for this order. */
export function proves(proof: unknown, { paidBy }: Order): boolean {
  const request = textIn(proof, 'razorpay_order_id');
  const sent = Buffer.from(textIn(proof, 'razorpay_signature'));
  const right = Buffer.from(signatureOf(request, textIn(proof, 'razorpay_payment_id')));
  return request !== '' && request === paidBy && sent.length === right.length && timingSafeEqual(sent, right);
}

const money = (amount: number, currency: string) => `${currency} ${amount.toFixed(2)}`;

/** Lays the order's invoice where its address alone opens it, and hands that back. */
export function invoiceFor(world: World, person: Person, order: Order): string {
  const { price, discount, tax, deliverCharge, totalPrice } = billOf(order);
  const { currency } = order;
  const id = randomUUID();
  const data = pdf('Invoice', [
    dayOf(person, order.createdAt),
    personName(person),
    nameOf(person, order),
    `Amount: ${money(price, currency)}`,
    ...(discount > 0 ? [`Discount: -${money(discount, currency)}`] : []),
    ...Object.entries(tax).map(
      ([name, { percentage, amount }]) => `${name} ${percentage}%: ${money(amount, currency)}`,
    ),
    ...(deliverCharge === null ? [] : [`Delivery: ${money(deliverCharge, currency)}`]),
    `Total: ${money(totalPrice, currency)}`,
  ]);
  world.uploads.set(id, { type: 'application/pdf', data });
  return `/content/uploads/${id}/invoice.pdf`;
}

/** Counts an order as paid, once, with all that follows from it. */
export function markPaid(server: Server, person: Person, order: Order) {
  if (order.state === 'paid') return;
  const { id: paidBy, inInstalments } = order.payment ?? {};
  Object.assign(order, { state: 'paid', paidBy, inInstalments, payment: undefined });
  order.createdAt = new Date().toISOString();
  order.invoiceUrl = invoiceFor(server.world, person, order);
  if (order.wanted.type !== 'product') lineUp(person, order);
  const nominee = orderedFor(person, order);
  if (!nominee) return;
  nominee.isPayment = 1;
  invite(server, nominee);
}

/** Sends a nominee what is needed to sign in. */
export function invite({ messages }: Server, { nomineeName = '', nomineeEmailId = '' }: Person['nominees'][number]) {
  messages.send(
    nomineeEmailId,
    `Hello ${nomineeName}, you have been invited to Tavo.fit. Sign in with this address: ${nomineeEmailId}`,
  );
}

/** Whose order it is that the provider wants to be paid for; nothing once it has been closed. */
export function awaiting({ world }: Server, request: string): { person: Person; order: Order } | undefined {
  for (const person of world.people) {
    const order = person.orders.find(({ payment }) => payment?.id === request);
    if (order) return { person, order };
  }
  return undefined;
}
