/*
 * Checks the word, the length and the expiry text of a plan order against a fixed `now`. The dates
 * have no offset and so are local time, which keeps the expected days the same in any time zone.
 */
import type { PlanOrder, Subscription } from '../records/shop';
import { boughtLength, expiryText, stateWord } from './orderState';

const now = new Date('2023-03-03T12:00:00');
const [past, future] = ['2023-03-01T12:00:00', '2023-03-22T12:00:00'];
/**
 * `facts` is spread last, so even an undefined `hide_expire_info` replaces the default false.
 */
const order = (entry?: Subscription, facts: PlanOrder = {}, months = 3): PlanOrder => ({
  subscription: entry ? [entry] : [],
  subscriptionPlanResult: { price: [{ noOfMonths: months, name: months === 0 ? 'lifetime' : 'some' }] },
  hide_expire_info: false,
  ...facts,
});

// A known status wins over the dates and the cancellation; PAUSED is unknown, so there the
// cancellation decides. Zero months mean no end, even with a past date.
test.each([
  ['Failed', order()],
  ['Active', order({ status: 'ACTIVE', endDate: past })],
  ['Upcoming', order({ status: 'UPCOMING', cancelled: true })],
  ['Expired', order({ status: 'EXPIRED', endDate: future })],
  ['Cancelled', order({ status: 'PAUSED', cancelled: true, endDate: future })],
  ['Active', order({ endDate: future })],
  ['Active', order({ endDate: past }, {}, 0)],
  ['Expired', order({ endDate: past })],
])('%s', (word, one) => expect(stateWord(one, now)).toBe(word));

// An end equal to `now` already counts as expired, since only a later one runs on.
test.each([
  ['3 Months', 'Expires on 22nd March 2023', order({ endDate: future, cancelled: false })],
  ['1 Month', 'Expired on 3rd March 2023', order({ endDate: now.toISOString(), cancelled: false }, {}, 1)],
  ['3 Months', undefined, order({ endDate: future, cancelled: true })],
  ['Lifetime Access', undefined, order({ endDate: future, cancelled: false }, { hide_expire_info: true }, 0)],
  [undefined, undefined, order({ endDate: future, cancelled: false }, { hide_expire_info: undefined })],
])('%s, %s', (length, expiry, one) => expect([boughtLength(one), expiryText(one, now)]).toEqual([length, expiry]));
