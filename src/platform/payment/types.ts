/** What the payment provider's sheet is told. */
export interface SheetOptions {
  key: string;
  order_id: string;
  amount: number;
  currency: string;
  name: string;
  description: string;
  image: string;
  prefill: { email?: string; contact?: string; name?: string };
  theme: { color: string };
  external?: { wallets: string[] };
}

interface Proof {
  razorpay_payment_id: string;
  razorpay_order_id: string;
  razorpay_signature: string;
}

/** A sheet that was closed has failed too. */
export type SheetResult = { paid: Proof } | { failed: { code: string | number; description: string } };

export type OpenPaymentSheet = (options: SheetOptions) => Promise<SheetResult>;

export const CLOSED: SheetResult = { failed: { code: 0, description: 'The payment was cancelled.' } };
