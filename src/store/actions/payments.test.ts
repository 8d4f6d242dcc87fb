import type { UnconfirmedPayment } from '@/services/records';
import { store } from '..';
import { confirmPayment, keepPayment, waitingPayment } from './payments';
import { setLoginInData } from './stored';

const proof = { razorpay_payment_id: 'pay', razorpay_order_id: 'order', razorpay_signature: 'signature' };
const payment: UnconfirmedPayment = {
  kind: 'plan',
  request: { orderId: '1', userId: 'asha', paymentGatewayResponse: proof },
  price: 6000,
  currency: 'INR',
  orderid: 'plan-yearly',
};
const kept = (person = 'asha') => waitingPayment(store.getState(), person);
const answers = (...replies: (Response | 'none' | 'portal')[]) => {
  const ask = jest.spyOn(global, 'fetch');
  for (const reply of replies) {
    if (reply === 'none') ask.mockRejectedValueOnce(new Error('offline'));
    else ask.mockResolvedValueOnce(reply === 'portal' ? new Response('<!doctype html><p>Welcome</p>') : reply);
  }
  return ask;
};
const reply = (status: number, text: string) => new Response(text, { status });

beforeEach(() => {
  jest.restoreAllMocks();
  // The pauses between the tries are short; the limit of a request is not.
  const wait = global.setTimeout;
  jest
    .spyOn(global, 'setTimeout')
    .mockImplementation(((work: () => void, delay = 0) => wait(work, delay < 5000 ? 0 : delay)) as typeof setTimeout);
  store.dispatch(keepPayment(payment));
});

test.each<[string, Parameters<typeof answers>, string, boolean]>([
  ['counts', [reply(200, 'success')], 'paid', false],
  ['is in doubt with other words', [reply(200, 'Success')], 'doubted', false],
  ['is refused', [reply(400, 'This payment is not known.'), reply(200, '{"id":"1","amount":1}')], 'refused', false],
  ['counts though its proof is refused the second time', ['none', reply(409, 'Used'), reply(202, '')], 'paid', false],
  ['waits where nobody can say how its order stands', [reply(409, 'Used'), reply(503, '')], 'unanswered', true],
  ['counts at the third try', ['none', reply(503, ''), reply(200, 'success')], 'paid', false],
  ['waits while nobody answers', ['none', 'none', reply(500, '')], 'unanswered', true],
  ['waits for the next sign-in', [reply(401, 'Please sign in again.')], 'unanswered', true],
  ['waits behind the page of a hotel’s network', Array(3).fill('portal'), 'unanswered', true],
])('a payment %s', async (_, replies, state, waits) => {
  const ask = answers(...replies);
  expect(await store.dispatch(confirmPayment('asha'))).toEqual({ payment, state });
  expect(kept()).toEqual(waits ? payment : undefined);
  expect(ask).toHaveBeenCalledTimes(replies.length);
  const proofs = ask.mock.calls.flatMap(([, options]) => options?.body ?? []);
  expect(new Set(proofs)).toEqual(new Set([JSON.stringify(payment.request)]));
});

test('the proof outlives a sign-out and the next person’s own payment, who can’t confirm it', async () => {
  store.dispatch(setLoginInData({ loggedInStatus: 'signedOut', user: {} }));
  const ask = answers(reply(200, 'success'));
  expect(await store.dispatch(confirmPayment('kiran'))).toBeUndefined();
  expect(ask).not.toHaveBeenCalled();
  store.dispatch(keepPayment({ ...payment, request: { ...payment.request, userId: 'kiran' } }));
  await store.dispatch(confirmPayment('kiran'));
  expect([kept('kiran'), kept()]).toEqual([undefined, payment]);
});
