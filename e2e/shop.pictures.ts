import type { Page } from '@playwright/test';
import { people } from './harness';
import { openedBy } from './openedBy';
import { photographAll, press, rest, then } from './photographAll';
import type { Way } from './photographAll';

const [isha, grace, devi] = ['9000000202', '9000000205', '9000000207'];

const choose = (length: RegExp) => (page: Page) => page.getByRole('radio', { name: length }).click();
const wait = (text: string | RegExp) => (page: Page) =>
  page.getByText(text).filter({ visible: true }).first().waitFor();
const inSheet = (name: RegExp) => (page: Page) => page.frameLocator('iframe').getByRole('button', { name }).click();

/** For a page to which nothing on this person's dashboard leads. */
const openAlone =
  (name: string): Way =>
  (page) =>
    page.evaluate((route) => {
      type Fiber = { memoizedProps?: { navigation?: { navigate?: (to: string) => void } }; return?: Fiber };
      const place = document.querySelector('[role=tablist]') as unknown as Record<string, Fiber>;
      let fiber: Fiber | undefined = place[Object.keys(place).find((key) => key.startsWith('__reactFiber')) ?? ''];
      while (fiber && !fiber.memoizedProps?.navigation?.navigate) fiber = fiber.return;
      fiber?.memoizedProps?.navigation?.navigate?.(route);
    }, name);

const plans = press('Subscribe Now');
/** Isha has no plan that ends, and no notice about it. */
const plansOfIsha = openAlone('ChoosePlan');
const plan = (name: string, shop = plans) => then(shop, press(`Details of ${name}`), wait("What You'll Get"));
const cartFrom = (shop: Way) =>
  then(
    plan('Yearly care plan', shop),
    choose(/^6 Months/),
    press('Subscribe for 6 months'),
    wait('Total Amount:'),
    rest,
  );
const cart = cartFrom(plans);
const device = then(press('Buy now'), wait('Buy Now'));
const withAddress = then(device, press('Buy Now'), wait('Add/Edit Delivery Address'), async (page) => {
  await page.getByRole('textbox', { name: 'Pincode' }).fill('560038');
  await page.getByRole('textbox', { name: 'Mobile', exact: true }).fill('9000000200');
  await page.getByRole('textbox', { name: 'Full Address', exact: true }).fill('Flat 14, 12 MG Road');
  await press('Save Details')(page);
  await wait(/12 MG Road,/)(page);
  await rest(page);
});
const coupon = (code: string) =>
  then(
    press('Have a coupon code?'),
    (page) => page.getByRole('textbox', { name: 'Coupon code' }).fill(code),
    press('Apply'),
    wait('Coupon applied successfully!'),
    rest,
  );
const history = press('Profile', 'Subscription Management');
const orders = then(history, wait('Here are your plan details'));
const nominees = then(press('Add Nominee'), wait(/You can nominate/));

const failing =
  (path: string): Way =>
  (page) =>
    page.request.post('/test/faults', { data: { path, status: 500, times: 9 } });
/** Gives everything that is for sale the longest name and the longest texts. */
const wordy: Way = (page) =>
  page.route(/\/(categories_v4|planDetails|cart|order-details)\//, async (route) => {
    const reply = await route.fetch();
    const long = 'Steady glucose, weight and blood pressure for the whole family, grandparents included';
    const text = (await reply.text()).replace(/"(name|titleHeading|buttonName)":"[^" ]+ [^"]+"/g, `"$1":"${long}"`);
    await route.fulfill({ response: reply, body: text });
  });
/** The app ends while the payment goes through. */
const paidElsewhere: Way = async (page) => {
  await then(cart, press('Subscribe for 6 months'))(page);
  await page.request.post(String(await page.locator('iframe').getAttribute('src')));
  await page.reload();
};

photographAll({
  'shop-plans': { mobile: people.asha, way: plans },
  'shop-plans-indigo': { mobile: isha, way: plansOfIsha },
  'shop-plans-failed': { mobile: people.asha, way: then(failing('/subscription_v2/categories_v4'), plans) },
  'shop-plans-long': { mobile: people.asha, way: then(wordy, plans) },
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
  'shop-cart-indigo': { mobile: isha, way: cartFrom(plansOfIsha) },
  'shop-cart-coupon': {
    mobile: people.asha,
    way: then(cart, coupon('HEALTHY10')),
  },
  'shop-cart-free': { mobile: people.asha, way: then(cart, coupon('GIFT100')) },
  'shop-cart-long': {
    mobile: people.asha,
    way: then(wordy, plans, press(/^Details of/), press(/^Steady glucose/), wait('Total Amount:')),
  },
  'shop-cart-failed': {
    mobile: people.asha,
    way: then(plan('Yearly care plan'), failing('/subscription_v2/cart/participant'), press('Subscribe for a year')),
  },
  'shop-cart-paid': {
    mobile: people.asha,
    way: then(
      paidElsewhere,
      (page) => openedBy(page, 'subscription'),
      press('Details of Care for life'),
      press('Stay for life'),
      wait(/^This is paid/),
    ),
  },
  'shop-cart-dollars': { mobile: grace, way: cart },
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
  'shop-success-indigo': {
    mobile: isha,
    way: then(cartFrom(plansOfIsha), press('Subscribe for 6 months'), inSheet(/^Pay/)),
  },
  'shop-device': { mobile: people.asha, way: device },
  'shop-device-address': { mobile: people.asha, way: then(device, press('Buy Now')) },
  'shop-device-cart': { mobile: people.asha, way: withAddress },
  'shop-device-cart-free': { mobile: people.asha, way: then(withAddress, coupon('GIFT100')) },
  'shop-device-success': { mobile: people.asha, way: then(withAddress, press('Pay now'), inSheet(/^Pay/)) },
  'orders-plans': { mobile: people.asha, way: orders },
  'orders-alone': { mobile: people.asha, way: then(openAlone('SubscriptionManageMent'), wait('Here are')) },
  'orders-empty': { mobile: isha, way: history },
  'orders-long': { mobile: people.asha, way: then(wordy, orders) },
  'orders-failed': { mobile: people.asha, way: then(failing('/subscription_v2/v2/order-details'), history) },
  'orders-cancel': { mobile: people.asha, way: then(orders, press('Cancel')) },
  'orders-devices': { mobile: people.asha, way: then(orders, press('Products')) },
  'nominees-failed': {
    mobile: people.asha,
    way: then(failing('/register_v2/getCorporateNominee'), press('Profile', 'Nominate Family members')),
  },
  nominees: { mobile: people.asha, way: nominees },
  'nominees-employer': { mobile: devi, way: nominees },
  'nominees-form': { mobile: people.asha, way: then(nominees, press('Edit Leela Raman')) },
});
