import { addDays } from 'date-fns/addDays';
import { addMonths } from 'date-fns/addMonths';
import { subMonths } from 'date-fns/subMonths';
import type { Order } from '../orders';
import { invoiceFor } from '../payments';
import type { World } from '../world';

/** What Asha has bought: a plan in each state, one for her husband, and two devices, the newer one on its way. */
export function demoOrders(world: World, now: Date) {
  const asha = world.get('participant-asha');
  const plan = (id: string, plan: string, option: string, monthsAgo: number, facts: Partial<Order>): Order => ({
    id,
    createdAt: subMonths(now, monthsAgo).toISOString(),
    wanted: { type: 'plan', plan, option },
    currency: 'INR',
    state: 'paid',
    shown: true,
    ...facts,
  });
  const lasting = (start: Date, end: Date, cancelled = false) => ({
    subscription: { start: start.toISOString(), end: end.toISOString(), cancelled },
  });
  const address = {
    id: 'address-home',
    address: '12 MG Road, Indiranagar, Bengaluru',
    pincode: '560038',
    phoneNo: '+919000000200',
    alternatePhoneNo: '',
  };
  const device = (id: string, product: string, daysAgo: number, facts: Partial<Order> = {}): Order => ({
    id,
    createdAt: addDays(now, -daysAgo).toISOString(),
    wanted: { type: 'product', product },
    currency: 'INR',
    state: 'paid',
    shown: true,
    address,
    ...facts,
  });
  const ends = addDays(now, 12);
  const orders = [
    plan('order-expired', 'plan-yearly', 'three-months', 15, lasting(subMonths(now, 15), subMonths(now, 12))),
    plan('order-active', 'plan-yearly', 'twelve-months', 12, { coupon: 'YEAR25', ...lasting(subMonths(ends, 12), ends) }),
    plan('order-cancelled', 'plan-monthly', 'one-month', 3, lasting(subMonths(now, 3), subMonths(now, 2), true)),
    plan('order-failed', 'plan-life', 'lifetime', 2, { coupon: 'LIFE5000', state: 'failed', shown: false }),
    plan('order-nominee', 'plan-yearly', 'twelve-months', 2, {
      wanted: { type: 'nominee', plan: 'plan-yearly', option: 'twelve-months', nominee: 'nominee-vikas' },
      coupon: 'YEAR25',
      ...lasting(subMonths(now, 2), addMonths(subMonths(now, 2), 12)),
    }),
    plan('order-upcoming', 'plan-sensor', 'sensor-month', 1, lasting(addDays(now, 5), addMonths(addDays(now, 5), 1))),
  ];
  const shipped = device('order-meter', 'glucometer', 200, { trackUrl: '/site/track-order' });
  for (const order of [...orders, shipped]) {
    if (order.state === 'paid') order.invoiceUrl = invoiceFor(world, asha, order);
  }
  asha.orders = [...orders, shipped, device('order-scale', 'scale', 1)];
}
