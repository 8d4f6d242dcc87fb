/*
 * Checks the lines of an order's amounts as the exact text shown, signs, spaces and decimals
 * included. The figures of an order needn't add up, because the lines print them as given and
 * don't reckon a total.
 */
import type { CartOrder } from '../records/shop';
import { deviceLines, planLines } from './cartAmounts';

const order: CartOrder = {
  id: '1',
  price: 6000,
  discount: 600,
  couponCode: 'HEALTHY10',
  couponType: 'PERCENTAGE',
  tax: { GST: { percentage: 18, amount: 972 }, Cess: { percentage: 0, amount: 0 } },
  totalPrice: 6372,
};
/**
 * Leaves out `total`, so these tests don't check which line is marked as the paid one.
 */
const written = (lines: { label: string; amount: string }[]) => lines.map(({ label, amount }) => `${label}|${amount}`);

// The tax of 0% gets no line in a plan. On trial the share is empty without a coupon type, which
// leaves "Discount :", and the total has no currency sign.
test.each([
  [
    'rupees',
    order,
    false,
    ['Amount:|₹6000.00', 'Discount (10.0%):|-₹600.0', 'GST @ 18%:|+ ₹972.0', 'Total Amount:|₹6372.00'],
  ],
  [
    'dollars without a discount',
    { ...order, currencyType: 'USD', discount: '', tax: null },
    false,
    ['Amount:|$6000.00', 'Total Amount:|$6372.00'],
  ],
  [
    'dollars, with a discount that was rounded',
    { ...order, currencyType: 'USD', price: 79.5, discount: 8, tax: null, totalPrice: 71.5 },
    false,
    ['Amount:|$79.50', 'Discount (10.0%):|-$8.0', 'Total Amount:|$71.50'],
  ],
  [
    'dollars on trial',
    { ...order, currencyType: 'USD', couponType: null },
    true,
    ['Amount:|$6000.0', 'Discount :|$600.0', 'GST @ 18%:|+ $ 972.0', 'Total Amount:|6372.0'],
  ],
])('a plan’s amounts in %s', (_, paid, onTrial, expected) =>
  expect(written(planLines(paid, onTrial))).toEqual(expected),
);

// Here the 0% tax does get a line. A total of 0 drops the taxes and takes the whole price off
// under the given description, which the first case ignores.
test.each([
  [
    'with delivery',
    { ...order, price: 600, discount: 150, deliverCharge: 49, totalPrice: 580 },
    [
      'Amount:|₹600.0',
      'Discount (25.0%)|150.0',
      'GST @ 18 %:|+ ₹ 972.0',
      'Cess @ 0 %:|+ ₹ 0.0',
      'Delivery charge:|  ₹49.0',
      'Total Amount:|₹580.0',
    ],
  ],
  [
    'with nothing to pay',
    { ...order, price: 600, discount: 600, couponType: 'amount', deliverCharge: 0, totalPrice: 0 },
    ['Amount:|₹600.0', 'Gift voucher:| - ₹600.0', 'Delivery charge:|  0', 'Total Amount:|0'],
  ],
])('a device’s amounts %s', (_, paid, expected) =>
  expect(written(deviceLines(paid, 'Gift voucher'))).toEqual(expected),
);
