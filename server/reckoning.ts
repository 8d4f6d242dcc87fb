export type Currency = 'INR' | 'USD';

/** Takes a share off the price, or an amount in rupees. */
export type Coupon = { code: string } & ({ percentage: number } | { amount: number });

interface Bill {
  price: number;
  discount: number;
  tax: Record<string, { percentage: number; amount: number }>;
  /** Nothing where nothing is delivered. */
  deliverCharge: number | null;
  totalPrice: number;
  /** The first two of three, in whole paise; the last one is what is left. */
  instalment: number;
}

const taxes: Record<Currency, Record<string, number>> = { INR: { GST: 18 }, USD: {} };

/** Pages show one decimal, so each line is a whole number of tenths, and so is their sum. */
const inTenths = (amount: number) => Math.round(amount * 10);

/** Whether a coupon can take something off: amounts are in rupees. */
export const holdsIn = (coupon: Coupon, currency: Currency) => 'percentage' in coupon || currency === 'INR';

/**
 * What an order comes to: its price, less the coupon, plus the taxes on the rest, plus delivery.
 * Catalogue, plan page, cart, payment, orders and invoices all take their amounts from here.
 */
export function reckon(listPrice: number, currency: Currency, coupon?: Coupon, delivery: number | null = null): Bill {
  const price = inTenths(listPrice);
  const off =
    !coupon || !holdsIn(coupon, currency)
      ? 0
      : 'amount' in coupon
        ? inTenths(coupon.amount)
        : (price * coupon.percentage) / 100;
  const discount = Math.min(Math.round(off), price);
  const tax = Object.entries(taxes[currency]).map(([name, percentage]) => ({
    name,
    percentage,
    amount: Math.round(((price - discount) * percentage) / 100),
  }));
  const rest = price - discount;
  const carriage = rest > 0 && delivery !== null ? inTenths(delivery) : 0;
  const total = tax.reduce((sum, { amount }) => sum + amount, rest) + carriage;
  return {
    price: price / 10,
    discount: discount / 10,
    tax: Object.fromEntries(tax.map(({ name, percentage, amount }) => [name, { percentage, amount: amount / 10 }])),
    deliverCharge: delivery === null ? null : carriage / 10,
    totalPrice: total / 10,
    instalment: Math.floor((total * 10) / 3) / 100,
  };
}
