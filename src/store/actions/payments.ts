import { sendLog } from '@/services/errorLog';
import type { UnconfirmedPayment } from '@/services/records';
import { confirmOrder } from '@/services/requests/shop';
import type { AppDispatch, RootState } from '../rootReducer';
import { keepUnconfirmedPayment } from './stored';

const TRIES = 3;
const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/** What the server has said of a payment; without an answer it is asked again later. */
export type Confirmation = { payment: UnconfirmedPayment; state: 'paid' | 'doubted' | 'refused' | 'unanswered' };

/**
 * Confirms the payment that is still waiting for it, if this person has one. The proof of it stays
 * on the phone until the server has answered, and the same one goes out up to three times.
 */
export const confirmPayment =
  (userId: string | undefined) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<Confirmation | undefined> => {
    const payment = getState().product.unconfirmedPayment;
    if (!payment || !userId || payment.request.userId !== userId) return undefined;
    for (let tries = 1; tries <= TRIES; tries++) {
      const answer = await confirmOrder(payment.kind, payment.request);
      if (answer.status !== undefined && answer.status < 500) {
        dispatch(keepUnconfirmedPayment(null));
        if (answer.ok && answer.body === 'success') return { payment, state: 'paid' };
        return { payment, state: answer.status === 200 ? 'doubted' : 'refused' };
      }
      if (tries < TRIES) await pause(tries * 1000);
    }
    sendLog('Confirm Order Api Error', { kind: payment.kind });
    return { payment, state: 'unanswered' };
  };
