import { numberIn } from '../basics/numbers';
import type { CartOrder } from '../records/shop';
import { money, discountText, signOf } from './prices';

/** The discount's share of the price, for the label of its line; nothing for other coupons. */
function discountShare({ discount, price, couponType }: CartOrder): string {
  const off = numberIn(discount);
  const whole = numberIn(price);
  if (!(off > 0) || !(whole > 0) || couponType?.toLowerCase() !== 'percentage') return '';
  return `(${discountText(off, whole)})`;
}

export interface AmountLine {
  label: string;
  amount: string;
  /** The line that is paid. */
  total?: true;
}

const taxLines = ({ tax }: CartOrder) => Object.entries(tax ?? {}).filter(([, { percentage = 0 }]) => percentage > 0);

/** The amounts of a plan's order, line by line. A plan on trial writes them in a way of its own. */
export function planLines(order: CartOrder, onTrial: boolean): AmountLine[] {
  const sign = signOf(order.currencyType);
  const hasDiscount = numberIn(order.discount) > 0;
  return [
    { label: 'Amount:', amount: money(order.price, onTrial ? 1 : 2, sign) },
    ...(hasDiscount
      ? [{ label: `Discount ${discountShare(order)}:`, amount: (onTrial ? '' : '-') + money(order.discount, 1, sign) }]
      : []),
    ...taxLines(order).map(([name, { percentage, amount }]) => ({
      label: `${name} @ ${percentage}%:`,
      amount: `+ ${money(amount, 1, onTrial ? `${sign} ` : sign)}`,
    })),
    {
      label: 'Total Amount:',
      amount: onTrial ? money(order.totalPrice, 1, '') : money(order.totalPrice, 2, sign),
      total: true,
    },
  ];
}

const orZero = (amount: unknown, sign = '₹') => (numberIn(amount) ? money(amount, 1, sign) : '0');

/** What makes a device free takes off its whole price; the coupon's own line would say it a second time. */
function deviceDiscount(order: CartOrder, description: string | null | undefined): AmountLine[] {
  const { price, discount, couponCode = null, couponType, totalPrice } = order;
  if (totalPrice === 0) {
    return [{ label: description ? `${description}:` : 'Discount', amount: ` - ${orZero(price)}` }];
  }
  if (couponCode === null) return [];
  return [{ label: couponType ? `Discount ${discountShare(order)}` : '', amount: orZero(discount, '') }];
}

/** The amounts of a device's order, line by line. */
export function deviceLines(order: CartOrder, discountDescription?: string | null): AmountLine[] {
  const { price, tax, deliverCharge = null, totalPrice } = order;
  return [
    { label: 'Amount:', amount: orZero(price) },
    ...deviceDiscount(order, discountDescription),
    ...(totalPrice
      ? Object.entries(tax ?? {}).map(([name, { percentage = 0, amount }]) => ({
          label: `${name} @ ${percentage} %:`,
          amount: `+ ${money(amount, 1, '₹ ')}`,
        }))
      : []),
    ...(deliverCharge === null ? [] : [{ label: 'Delivery charge:', amount: `  ${orZero(deliverCharge)}` }]),
    { label: 'Total Amount:', amount: orZero(totalPrice), total: true },
  ];
}
