import type { CartOrder } from '../records/shop';
import { cataloguePrice, chosenOption, deviceLines, optionPrice, planLines, savingText } from './prices';

const option = { mrp: 2500, finalPrice: 2000, sourcePrice: 2000, usdMrp: 49.5, usdFinalPrice: 39.5 };

test.each([
  ['reduced', option, false, ['₹2000.0/-', '₹2500.0/-']],
  ['not reduced', { ...option, sourcePrice: null }, false, ['₹2500.0/-', undefined]],
  ['without a final price', { ...option, finalPrice: null }, false, ['₹2500.0/-', '₹2500.0/-']],
  ['in dollars', option, true, ['$49.50', undefined]],
])('a card of the catalogue, %s', (_, price, inDollars, expected) => {
  const shown = cataloguePrice(price, inDollars);
  expect([shown.price, shown.before]).toEqual(expected);
});

test.each([
  ['alone', option, false, true, ['₹2000.0/-', '₹2500.0/-', '₹500.0 OFF']],
  ['alone, in dollars', option, true, true, ['$39.50', undefined, undefined]],
  ['one of several', option, false, false, ['₹2000.0', '₹2500.0', '₹500.0 OFF']],
  ['one of several, in dollars', option, true, false, ['$39.50', '$49.50', '$10.0 OFF']],
  ['at its list price', { mrp: 999, finalPrice: 999 }, false, true, ['₹999.0/-', undefined, undefined]],
  ['without a final price', { mrp: 999, finalPrice: null }, false, false, ['₹999.0', undefined, undefined]],
])('a length of a plan, %s', (_, price, inDollars, alone, expected) => {
  const shown = optionPrice(price, inDollars, alone);
  expect([shown.price, shown.before, shown.saving]).toEqual(expected);
});

test.each([
  ['as it is', 2500, 2000, '20.0% OFF'],
  ['whose amount was rounded up', 79.5, 71.5, '10.0% OFF'],
  ['whose amount was rounded down', 33.3, 30, '10.0% OFF'],
  ['with a fraction', 2500, 2187.5, '12.5% OFF'],
])('a share %s, in any letter case', (_, list, final, text) =>
  expect(savingText(list, final, 'Percentage')).toBe(text),
);

test('the marked length is chosen, else the first', () => {
  const [a, b] = [{ name: 'a' }, { name: 'b' }];
  expect(chosenOption([a, { ...b, selectActive: true }])?.name).toBe('b');
  expect(chosenOption([a, b])).toBe(a);
  expect(chosenOption(null)).toBeUndefined();
});

const order: CartOrder = {
  id: '1',
  price: 6000,
  discount: 600,
  couponCode: 'HEALTHY10',
  couponType: 'PERCENTAGE',
  tax: { GST: { percentage: 18, amount: 972 }, Cess: { percentage: 0, amount: 0 } },
  totalPrice: 6372,
};
const written = (lines: { label: string; amount: string }[]) => lines.map(({ label, amount }) => `${label}|${amount}`);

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
    ['Amount:|₹600.0', 'Discount |600.0', 'Gift voucher:| - ₹600.0', 'Delivery charge:|  0', 'Total Amount:|0'],
  ],
])('a device’s amounts %s', (_, paid, expected) =>
  expect(written(deviceLines(paid, 'Gift voucher'))).toEqual(expected),
);
