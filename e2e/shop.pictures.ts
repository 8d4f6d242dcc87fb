import type { Page } from '@playwright/test';
import { people } from './harness';
import { photographAll, press } from './photographAll';
import type { Way } from './photographAll';

const [isha, grace, devi] = ['9000000202', '9000000205', '9000000207'];

/** One way after the other. */
const then =
  (...ways: Way[]): Way =>
  async (page) => {
    for (const way of ways) await way(page);
  };
const choose = (length: RegExp) => (page: Page) => page.getByRole('radio', { name: length }).click();
const wait = (text: string | RegExp) => (page: Page) =>
  page.getByText(text).filter({ visible: true }).first().waitFor();
const inSheet = (name: RegExp) => (page: Page) => page.frameLocator('iframe').getByRole('button', { name }).click();

const plans = press('Subscribe Now');
const plan = (name: string) => then(plans, press(`Details of ${name}`), wait("What You'll Get"));
const cart = then(
  plan('Yearly care plan'),
  choose(/^6 Months/),
  press('Subscribe for 6 months'),
  wait('Total Amount:'),
);
const device = then(press('Buy now'), wait('Buy Now'));
const withAddress = then(device, press('Buy Now'), wait('Add/Edit Delivery Address'), async (page) => {
  await page.getByRole('textbox', { name: 'Pincode' }).fill('560038');
  await page.getByRole('textbox', { name: 'Mobile', exact: true }).fill('9000000200');
  await page.getByRole('textbox', { name: 'Full Address', exact: true }).fill('Flat 14, 12 MG Road');
  await press('Save Details')(page);
  await wait(/12 MG Road,/)(page);
});
const orders: Way = async (page) => {
  await page.getByRole('tab', { name: /^Chat/ }).click();
  await press(/^Meera Krishnan/)(page);
  await page.getByText('#openyoursubscription').first().click();
  await wait('Here are your plan details')(page);
};
const nominees = then(press('Add Nominee'), wait(/You can nominate/));

photographAll({
  'shop-plans': { mobile: people.asha, way: plans },
  'shop-plans-indigo': { mobile: isha, way: plans },
  'shop-plans-dollars': { mobile: grace, way: plans },
  'shop-plan': { mobile: people.asha, way: plan('Yearly care plan') },
  'shop-plan-options': {
    mobile: people.asha,
    way: then(plan('Yearly care plan'), (page) => page.getByRole('radio').last().scrollIntoViewIfNeeded()),
  },
  'shop-plan-single': {
    mobile: people.asha,
    way: then(plan('Care for life'), (page) => page.getByText('Lifetime Access').last().scrollIntoViewIfNeeded()),
  },
  'shop-plan-talk': { mobile: people.asha, way: then(plan('Made for you'), press('More')) },
  'shop-plan-city': {
    mobile: people.asha,
    way: then((page) => page.goto('/?nfc'), plan('TolVix sensor plan'), press('Order the sensors')),
  },
  'shop-instalments': { mobile: people.asha, way: then(plan('Yearly care plan'), press('Simpl, how it works')) },
  'shop-cart': { mobile: people.asha, way: cart },
  'shop-cart-indigo': { mobile: isha, way: cart },
  'shop-cart-coupon': {
    mobile: people.asha,
    way: then(
      cart,
      press('Have a coupon code?'),
      (page) => page.getByRole('textbox', { name: 'Coupon code' }).fill('HEALTHY10'),
      press('Apply'),
      wait('Coupon applied successfully!'),
    ),
  },
  'shop-cart-trial': {
    mobile: people.asha,
    way: then(plan('Monthly care plan'), press('Start the trial'), wait('Total Amount:')),
  },
  'shop-features': { mobile: people.asha, way: then(cart, press(/Items$/)) },
  'shop-payment': { mobile: people.asha, way: then(cart, press('Subscribe for 6 months')) },
  'shop-pay-later': { mobile: people.asha, way: then(cart, press(/^Pay in 3/), inSheet(/Continue/)) },
  'shop-pay-later-refused': {
    mobile: people.asha,
    way: then(cart, press(/^Pay in 3/), inSheet(/Continue/), inSheet(/Lose the connection/)),
  },
  'shop-success': { mobile: people.asha, way: then(cart, press('Subscribe for 6 months'), inSheet(/^Pay/)) },
  'shop-success-indigo': { mobile: isha, way: then(cart, press('Subscribe for 6 months'), inSheet(/^Pay/)) },
  'shop-device': { mobile: people.asha, way: device },
  'shop-device-address': { mobile: people.asha, way: then(device, press('Buy Now')) },
  'shop-device-cart': { mobile: people.asha, way: withAddress },
  'shop-device-success': { mobile: people.asha, way: then(withAddress, press('Pay now'), inSheet(/^Pay/)) },
  'orders-plans': { mobile: people.asha, way: orders },
  'orders-cancel': { mobile: people.asha, way: then(orders, press('Cancel')) },
  'orders-devices': { mobile: people.asha, way: then(orders, press('Products')) },
  nominees: { mobile: people.asha, way: nominees },
  'nominees-employer': { mobile: devi, way: nominees },
  'nominees-form': { mobile: people.asha, way: then(nominees, press('Edit Leela Raman')) },
});
