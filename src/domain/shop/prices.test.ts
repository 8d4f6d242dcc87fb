/*
 * Fixes the price texts of the shop: catalogue cards, lengths of a plan, savings and the choice of
 * a length. The expected strings tell where a sign, "/-" or a decimal belongs.
 */
import { cataloguePrice, chosenOption, lengthText, optionPrice, savingText } from './prices';

const option = { mrp: 2500, finalPrice: 2000, sourcePrice: 2000, usdMrp: 49.5, usdFinalPrice: 39.5 };

// Without a `sourcePrice` a card shows the list price alone. In dollars it shows `usdMrp`, not the
// final price.
test.each([
  ['reduced', option, false, ['₹2000.0/-', '₹2500.0/-']],
  ['not reduced', { ...option, sourcePrice: null }, false, ['₹2500.0/-', undefined]],
  ['without a final price', { ...option, finalPrice: null }, false, ['₹2500.0/-', '₹2500.0/-']],
  ['in dollars', option, true, ['$49.50', undefined]],
])('a card of the catalogue, %s', (_, price, inDollars, expected) => {
  const shown = cataloguePrice(price, inDollars);
  expect([shown.price, shown.before]).toEqual(expected);
});

// "/-" stands only behind rupee prices of a length that is alone; a lone dollar price also shows
// no former price or saving.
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

// Plain division would give 8 / 79.5 = 10.06% and 3.3 / 33.3 = 9.91%, yet both must read 10.0%,
// while a true 12.5% keeps its fraction.
test.each([
  ['as it is', 2500, 2000, '20.0% OFF'],
  ['whose amount was rounded up', 79.5, 71.5, '10.0% OFF'],
  ['whose amount was rounded down', 33.3, 30, '10.0% OFF'],
  ['with a fraction', 2500, 2187.5, '12.5% OFF'],
])('a share %s, in any letter case', (_, list, final, text) =>
  expect(savingText(list, final, 'Percentage')).toBe(text),
);

test.each([
  [0, 'Lifetime Access'],
  [1, '1 Month'],
  [undefined, ''],
])('%s months: "%s"', (months, text) => expect(lengthText(months)).toBe(text));

test('the marked length is chosen, else the first', () => {
  const [a, b] = [{ name: 'a' }, { name: 'b' }];
  expect(chosenOption([a, { ...b, selectActive: true }])?.name).toBe('b');
  // `toBe` wants the very same object back, not an equal copy.
  expect(chosenOption([a, b])).toBe(a);
  expect(chosenOption(null)).toBeUndefined();
});
