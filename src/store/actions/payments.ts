import type { Answer } from '@/services/ask';
import { sendLog } from '@/services/errorLog';
import type { UnconfirmedPayment } from '@/services/records';
import { confirmOrder, startCheckout } from '@/services/requests/shop';
import type { AppDispatch, RootState } from '../rootReducer';
import { keepUnconfirmedPayments } from './stored';

const TRIES = 3;
/** After so many milliseconds somebody who looks at the page has waited long enough; it is asked again later. */
const PATIENCE = 20_000;
const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/** What the server has said of a payment; without an answer it is asked again later. */
export type Confirmation = { payment: UnconfirmedPayment; state: 'paid' | 'doubted' | 'refused' | 'unanswered' };

const isOf =
  (userId: string | undefined) =>
  ({ request }: UnconfirmedPayment) =>
    request.userId === userId;

/** The payment of a person that still waits for its confirmation. */
export const waitingPayment = ({ product }: RootState, userId: string | undefined) =>
  product.unconfirmedPayments.find(isOf(userId));

const setWaiting =
  (userId: string, ...payments: UnconfirmedPayment[]) =>
  (dispatch: AppDispatch, getState: () => RootState) => {
    const others = getState().product.unconfirmedPayments.filter((payment) => !isOf(userId)(payment));
    dispatch(keepUnconfirmedPayments([...others, ...payments]));
  };

/** Keeps the proof of a payment until the server has answered. */
export const keepPayment = (payment: UnconfirmedPayment) => setWaiting(payment.request.userId, payment);

/** Once the server has said how it stands. */
export const forgetPayment = (userId: string) => setWaiting(userId);

/** The session has ended: nobody has looked at the payment. */
const SIGNED_OUT = 401;
/** Nothing is left to pay of an order. */
export const SETTLED = 202;

const isJudged = ({ ok, status = 500 }: Answer<unknown>) =>
  ok || (status >= 400 && status < 500 && status !== SIGNED_OUT);

/**
 * Confirms the payment that is still waiting for it, if this person has one. The proof of it stays
 * on the phone until the server has answered, and the same one goes out up to three times.
 */
export const confirmPayment =
  (userId: string | undefined) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<Confirmation | undefined> => {
    const payment = waitingPayment(getState(), userId);
    if (!payment) return undefined;
    const begun = Date.now();
    for (let tries = 1; tries <= TRIES && Date.now() - begun < PATIENCE; tries++) {
      const answer = await confirmOrder(payment.kind, payment.request);
      if (isJudged(answer)) {
        // A proof may be refused because it has counted before, when the answer got lost: the order tells.
        const order = answer.ok ? undefined : await startCheckout(payment.request.orderId, payment.kind);
        if (order && order.status !== SETTLED && !isJudged(order)) break;
        dispatch(forgetPayment(payment.request.userId));
        if (answer.ok) return { payment, state: answer.body === 'success' ? 'paid' : 'doubted' };
        return { payment, state: order?.status === SETTLED ? 'paid' : 'refused' };
      }
      if (answer.status === SIGNED_OUT) break;
      if (tries < TRIES) await pause(tries * 1000);
    }
    sendLog('Confirm Order Api Error', { kind: payment.kind });
    return { payment, state: 'unanswered' };
  };
