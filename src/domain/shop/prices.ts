import { numberIn } from '../basics/numbers';
import type { PlanPrice } from '../records/shop';

export const signOf = (currency: string | null | undefined) => (currency === 'USD' ? '$' : '₹');

/** An amount as it is shown; what the server leaves out counts as nothing. */
export const money = (amount: unknown, decimals: 1 | 2, sign = '₹') =>
  `${sign}${(numberIn(amount) || 0).toFixed(decimals)}`;

/** "1 Month", "6 Months". */
export const monthsText = (months: number) => `${months} ${months === 1 ? 'Month' : 'Months'}`;

/** A length of 0 months has no end; one that is missing is told in no words. */
export const lengthText = (months: number | undefined) => {
  if (months === undefined) return '';
  return months > 0 ? monthsText(months) : 'Lifetime Access';
};

interface ShownPrice {
  price: string;
  /** The price before the discount. */
  before?: string;
  /** "20.0% OFF" */
  saving?: string;
}

/** The price on a card of the catalogue. */
export function cataloguePrice(option: PlanPrice, inDollars: boolean): ShownPrice {
  const { mrp, finalPrice, sourcePrice, usdMrp } = option;
  if (inDollars) return { price: money(usdMrp, 2, '$') };
  const list = `${money(mrp, 1)}/-`;
  if (sourcePrice == null) return { price: list };
  return { price: `${money(finalPrice ?? mrp, 1)}/-`, before: list };
}

/** Half of the smallest step of a discount: the server rounds it to the one decimal that pages show. */
const HIDDEN_BY_ROUNDING = 0.05;

/**
 * A discount as a share of the price, "10.0%". The coupon's own share is not sent, and the rounded
 * amount may miss it: where whole percents give this very amount, they are meant.
 */
export function discountText(off: number, price: number): string {
  const share = (off / price) * 100;
  const likely = Math.round(share);
  const isMeant = Math.abs((price * likely) / 100 - off) < HIDDEN_BY_ROUNDING + 1e-6;
  return `${(isMeant ? likely : share).toFixed(1)}%`;
}

/** What a discount takes off: as a share where the coupon is one, else as an amount. */
export function savingText(list: number, final: number, couponType: string | null | undefined, sign = '₹'): string {
  const saving = list - final;
  return couponType?.toLowerCase() === 'percentage'
    ? `${discountText(saving, list)} OFF`
    : `${money(saving, 1, sign)} OFF`;
}

/** The price of one length on the plan's page, alone on its card or beside others. */
export function optionPrice(option: PlanPrice, inDollars: boolean, alone: boolean): ShownPrice {
  const { mrp = 0, finalPrice = null, usdMrp = 0, usdFinalPrice = null, couponType } = option;
  const [list, final, sign] = inDollars ? [usdMrp, usdFinalPrice, '$'] : [mrp, finalPrice, '₹'];
  const shown = money(final === null || (!alone && list === 0) ? list : final, inDollars ? 2 : 1, sign);
  const end = alone && !inDollars ? '/-' : '';
  const isReduced = final !== null && list !== 0 && list > final && !(alone && inDollars);
  if (!isReduced) return { price: shown + end };
  return {
    price: shown + end,
    before: money(list, inDollars ? 2 : 1, sign) + end,
    saving: savingText(list, final, couponType, sign),
  };
}

/** The length that is marked as chosen; the last one if there are several, the first if there is none. */
export const chosenOption = (options: readonly PlanPrice[] | null | undefined): PlanPrice | undefined =>
  options?.findLast(({ selectActive }) => selectActive === true) ?? options?.[0];
