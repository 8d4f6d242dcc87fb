/*
 * Checks the sums of reckon over many bills and collects those that break a rule, so that a
 * failure shows them all together. Catalogue prices are tried with each currency, coupon and
 * delivery, then 300 prices in a row for the instalments. A table fixes single cases by their
 * figures.
 */
import { coupons, plans } from './data/offers';
import { reckon, type Currency } from './reckoning';

/**
 * Whether an amount has at most one decimal: 12.3 gives 123, but 12.34 gives 123.4. Rounding at
 * six decimals first keeps floating-point noise out.
 */
const tenths = (amount: number) => Number.isInteger(Math.round(amount * 1e6) / 1e5);

test('every length of every plan adds up with every coupon, to the figures that pages show', () => {
  const wrong: unknown[] = [];
  for (const { price } of plans.flatMap(({ options }) => options)) {
    for (const currency of ['INR', 'USD'] as Currency[]) {
      for (const coupon of [undefined, ...coupons]) {
        for (const delivery of [null, 49]) {
          const bill = reckon(price[currency], currency, coupon, delivery);
          const taxes = Object.values(bill.tax).map(({ amount }) => amount);
          const lines = [bill.price, -bill.discount, ...taxes, bill.deliverCharge ?? 0];
          const sum = lines.reduce((total, line) => total + Number(line.toFixed(1)), 0);
          const adds = Math.abs(sum - bill.totalPrice) < 1e-6 && bill.totalPrice >= 0;
          if (!adds || ![...lines, bill.totalPrice].every(tenths)) wrong.push([price, currency, coupon, bill]);
        }
      }
    }
  }
  expect(wrong).toEqual([]);
});

test('three instalments never come to more than the total, and the last one to no less than the others', () => {
  const wrong = Array.from({ length: 300 }, (_, tenths) => reckon(1000 + tenths / 10, 'INR')).filter(
    ({ instalment, totalPrice }) => {
      // Counts in paise. A price of 1000 comes to 1180.00 with tax, which gives 393.33 twice and
      // 393.34 at the end; rounding down can leave the last one 2 paise more at most.
      const last = Math.round((totalPrice - 2 * instalment) * 100);
      return last < Math.round(instalment * 100) || last > Math.round(instalment * 100) + 2;
    },
  );
  expect(wrong).toEqual([]);
});

const ten = { code: 'HEALTHY10', percentage: 10 };
// In the first row 10% off 6000 leaves 5400, 18% tax adds 972, and a third of 6372 is 2124.
test.each([
  ['a share', reckon(6000, 'INR', ten), { discount: 600, totalPrice: 6372, instalment: 2124 }],
  ['nothing left to pay', reckon(1299, 'INR', { code: '', percentage: 100 }, 49), { totalPrice: 0, deliverCharge: 0 }],
  ['more than the price', reckon(300, 'INR', { code: '', amount: 500 }), { discount: 300, totalPrice: 0 }],
  ['rupees off dollars', reckon(49, 'USD', { code: '', amount: 500 }), { discount: 0, totalPrice: 49 }],
  ['dollars', reckon(49.5, 'USD', ten), { discount: 5, totalPrice: 44.5 }],
])('%s', (_, bill, expected) => expect(bill).toMatchObject(expected));
