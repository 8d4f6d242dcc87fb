import { AppState } from 'react-native';
import RazorpayCheckout from 'react-native-razorpay';
import { CLOSED, type OpenPaymentSheet, type SheetResult } from './types';

export type { SheetOptions, SheetResult } from './types';

/** An Android app that isn't in view gets no sheet, and no word about it. */
const inView = () =>
  new Promise<void>((resolve) => {
    if (AppState.currentState === 'active') {
      resolve();
      return;
    }
    const subscription = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      subscription.remove();
      resolve();
    });
  });

const textOf = (value: unknown) => (typeof value === 'string' || typeof value === 'number' ? value : '');

/** Opens the payment provider's sheet and ends with how the payment went. One sheet at a time. */
export const openPaymentSheet: OpenPaymentSheet = async (options) => {
  await inView();
  return new Promise<SheetResult>((resolve) => {
    // Whoever picks another wallet leaves the sheet, which then tells nothing more.
    RazorpayCheckout.onExternalWalletSelection(() => resolve(CLOSED));
    RazorpayCheckout.open(options).then(
      ({ razorpay_payment_id, razorpay_order_id, razorpay_signature }) =>
        resolve({ paid: { razorpay_payment_id, razorpay_order_id, razorpay_signature } }),
      (failure: { code?: unknown; description?: unknown } | undefined) =>
        resolve({ failed: { code: textOf(failure?.code), description: String(textOf(failure?.description)) } }),
    );
  });
};
