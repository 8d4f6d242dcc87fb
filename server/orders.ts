import { randomUUID } from 'node:crypto';
import { addMonths } from 'date-fns/addMonths';
import type { DeliveryAddress } from '@/services/records';
import { couponOf, deviceOf, planOf, type Device, type Plan, type PlanOption } from './data/offers';
import { remoteConfig } from './data/remoteConfig';
import { DAY } from './days';
import type { Person } from './people';
import { Refusal } from './refusal';
import { holdsIn, reckon, type Currency } from './reckoning';

/** What somebody chooses. Everything else, the price above all, is the server's. */
export type Wanted =
  | { type: 'plan'; plan: string; option: string }
  | { type: 'nominee'; plan: string; option: string; nominee: string }
  | { type: 'product'; product: string };

/** Something on its way from the cart to its end. */
export interface Order {
  id: string;
  createdAt: string;
  wanted: Wanted;
  currency: Currency;
  coupon?: string;
  address?: DeliveryAddress;
  /** A failed one waits for the next try. */
  state: 'open' | 'failed' | 'paid';
  /** The provider's one open request for money. */
  payment?: { id: string; inInstalments: boolean };
  /** The request by which it was paid. */
  paidBy?: string;
  /** Whether its buyer has been shown that it is paid. Until then it stays in the cart. */
  shown?: boolean;
  subscription?: { start: string; end: string | null; cancelled: boolean };
  invoiceUrl?: string;
  trackUrl?: string;
}

const regions = JSON.parse(remoteConfig.source_list_dev_qv) as { partnerShortCode: string; regionConfig?: object }[];

const currencyOf = ({ profile }: Person): Currency =>
  regions.some(({ partnerShortCode, regionConfig }) => regionConfig && partnerShortCode === profile.partnerShortCode)
    ? 'USD'
    : 'INR';

/** Devices are sold for rupees alone. */
export const isOfferedDevices = (person: Person) => currencyOf(person) === 'INR';

/** The plan of an order, with the length that was chosen. */
export function planIn({ wanted }: Order): { plan: Plan; option: PlanOption } | undefined {
  if (wanted.type === 'product') return undefined;
  const plan = planOf(wanted.plan);
  const option = plan?.options.find(({ name }) => name === wanted.option);
  return plan && option && { plan, option };
}

export const deviceIn = ({ wanted }: Order): Device | undefined =>
  wanted.type === 'product' ? deviceOf(wanted.product) : undefined;

export function billOf(order: Order) {
  const coupon = couponOf(order.coupon);
  const device = deviceIn(order);
  if (device) return reckon(device.price, order.currency, coupon, device.delivery);
  return reckon(planIn(order)?.option.price[order.currency] ?? 0, order.currency, coupon);
}

/** The coupon that lies in the cart from the start. */
function firstCoupon(order: Order): string | undefined {
  const coupon = couponOf(planIn(order)?.option.coupon);
  return coupon && holdsIn(coupon, order.currency) && order.currency === 'INR' ? coupon.code : undefined;
}

/** Refuses to change what is paid for. Any other change ends the open payment, so that no old sum is paid. */
export function change(order: Order, changes: Partial<Pick<Order, 'coupon' | 'address' | 'state'>>) {
  if (order.state === 'paid') throw new Refusal(409, 'This order is paid for already.');
  Object.assign(order, changes, { payment: undefined });
}

const sameThing = (one: Wanted, other: Wanted) => JSON.stringify(one) === JSON.stringify(other);

/** Whoever doesn't know yet that a plan is paid may try again with another length, or another plan. */
const isUnseenPlan = ({ state, shown, wanted }: Order) => state === 'paid' && !shown && wanted.type === 'plan';

/**
 * Puts something into the cart, in place of what lay there. An order for the same thing that waits is
 * taken up again, and a plan that is paid for comes before any other plan until its buyer has seen it.
 */
export function putIntoCart(person: Person, wanted: Wanted) {
  const waiting =
    (wanted.type === 'plan' ? person.orders.find(isUnseenPlan) : undefined) ??
    person.orders.find((order) => !order.shown && sameThing(order.wanted, wanted));
  const order: Order = waiting ?? {
    id: randomUUID(),
    createdAt: new Date().toISOString(),
    wanted,
    currency: wanted.type === 'product' ? 'INR' : currencyOf(person),
    state: 'open',
  };
  if (order.state !== 'paid') change(order, { coupon: firstCoupon(order) });
  const others = person.orders.filter((one) => one !== order && one.state !== 'open');
  // Of two things that were tried one after the other, only the last can be paid.
  for (const one of others) one.payment = undefined;
  person.orders = [...others, order];
  person.cart = order.id;
}

export const cartOf = (person: Person) => person.orders.find(({ id }) => id === person.cart);

/** What is shown as paid has left the cart for good. */
export function show(person: Person, orders: readonly Order[]) {
  for (const order of orders.filter(({ state }) => state === 'paid')) {
    order.shown = true;
    if (person.cart === order.id) person.cart = undefined;
  }
}

type SubscriptionState = 'ACTIVE' | 'CANCELLED' | 'UPCOMING' | 'EXPIRED';

export function stateOf({ subscription }: Order, now = Date.now()): SubscriptionState | undefined {
  if (!subscription) return undefined;
  const { start, end, cancelled } = subscription;
  if (cancelled) return 'CANCELLED';
  if (Date.parse(start) > now) return 'UPCOMING';
  return end !== null && Date.parse(end) <= now ? 'EXPIRED' : 'ACTIVE';
}

/** What has ended can't be cancelled, and nothing is paid back twice. */
export const canBeCancelled = (order: Order) => ['ACTIVE', 'UPCOMING'].includes(stateOf(order) ?? '');

/** The plans that somebody has bought for themselves and that have begun. */
export const boughtPlans = ({ orders }: Person) =>
  orders.filter((order) => order.wanted.type === 'plan' && ![undefined, 'UPCOMING'].includes(stateOf(order)));
const running = (person: Person) => boughtPlans(person).filter((order) => stateOf(order) === 'ACTIVE');

/** Whoever buys the same plan again loses nothing of what is left of it. */
export function subscriptionFrom(person: Person, { wanted }: Order, months: number): Order['subscription'] {
  const now = new Date();
  const ends = running(person)
    .filter((order) => order.wanted.type === 'plan' && wanted.type === 'plan' && order.wanted.plan === wanted.plan)
    .map(({ subscription }) => Date.parse(subscription?.end ?? ''));
  const from = new Date(Math.max(now.getTime(), ...ends.filter((end) => !Number.isNaN(end))));
  const end = months === 0 ? null : addMonths(from, months).toISOString();
  return { start: now.toISOString(), end, cancelled: false };
}

/** Whether an order is about sensors: it opens what needs them, and renews no plan with coaches. */
const isSensorPlan = (order: Order) => planIn(order)?.plan.programCode === 'SENSOR';

/** What the plans that somebody has bought open in the life plan. */
export function openedByPlans(person: Person) {
  const orders = running(person);
  return {
    subscriptionPurcahse: Boolean(person.plan.subscriptionPurcahse) || orders.length > 0,
    cgmplan: Boolean(person.plan.cgmplan) || orders.some(isSensorPlan),
  };
}

/** When the last of somebody's plans with coaches ends; Infinity for one without an end, nothing where none runs. */
export function lastEnd(person: Person): number | undefined {
  const ends = running(person)
    .filter((order) => !isSensorPlan(order))
    .map(({ subscription }) => (subscription?.end ? Date.parse(subscription.end) : Infinity));
  return ends.length > 0 ? Math.max(...ends) : undefined;
}

/** What is paid back for a plan that is cancelled now: the whole price at first, later what is left of it. */
export function refundOf(order: Order): number {
  const { totalPrice } = billOf(order);
  const [start, end] = [order.subscription?.start, order.subscription?.end].map((time) => Date.parse(time ?? ''));
  if (!start || Date.now() - start <= 14 * DAY) return totalPrice;
  return end ? Math.round(((end - Date.now()) / (end - start)) * totalPrice * 100) / 100 : 0;
}
