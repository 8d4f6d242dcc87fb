/*
 * Draws the cart and hands the payment to one of two flows: checkout, which pays at once, or
 * payLater, which runs on the provider's web pages. Both work on the same cart value and can
 * reload it, and payLater is given checkout as well. While payLater has an address, its pages
 * replace the whole cart; while checkout is paying, a waiting text replaces the content and the
 * footer goes. Otherwise the state of the load decides between a notice, an empty state and the
 * plan with its coupon, amounts and notes.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useAppWindow } from '@/components/appWindow';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { EmptyState } from '@/components/EmptyState';
import { FINAL } from '@/components/finalStep';
import { IconButton } from '@/components/IconButton';
import { LinkedText } from '@/components/LinkedText';
import { LoadNotice } from '@/components/LoadNotice';
import { Spinner } from '@/components/Spinner';
import { colorSchemes, themeColour } from '@/components/theme';
import { useBack } from '@/components/useBack';
import { useWhileInFront } from '@/components/useWhileInFront';
import { Waiting } from '@/components/Waiting';
import { planLines } from '@/domain/shop/cartAmounts';
import { lengthText, money, signOf } from '@/domain/shop/prices';
import { platformKind } from '@/platform/device';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { captureFbEvent, captureFirebaseAnalyticEvent } from '@/services/analytics';
import type { CartRecord } from '@/services/records';
import { FeaturesSheet, ItemCount } from '@/shared/shop/Features';
import { PlanPicture } from '@/shared/shop/PlanPicture';
import { PayInThree } from './PayInThree';
import { ShopPage } from './ShopPage';
import { useAppSelector } from '@/store';
import { isIndigoEdition, regionUnits } from '@/store/selectors';
import { CartAmounts, CartSum } from './CartSum';
import { CouponArea } from './CouponArea';
import { PaidNotice } from './PaidNotice';
import { PayLaterPages } from './PayLaterPages';
import { useCart } from './useCart';
import { useCheckout } from './useCheckout';
import { usePayLater } from './usePayLater';

/** Lower than this, a second control at the bottom would leave the amounts too little room. */
const ROOMY = 700;

/** The plan in the cart; a tap shows what it includes. */
function PlanCard({ cart: { order, subscriptionPlanResult: plan } }: { cart: CartRecord }) {
  const [listed, setListed] = useState(false);
  // Shared by the plan row and the item count, so that both open the same sheet.
  const open = () => setListed(true);
  return (
    <View style={styles.card}>
      <Pressable accessibilityRole="button" onPress={open} style={styles.plan}>
        <PlanPicture address={plan?.imageUrl} width={96} />
        <View style={styles.texts}>
          <CustomText desc={plan?.name ?? ''} h4 bold textColor={colorSchemes.black} />
          <CustomText
            desc={lengthText(order.selectedPrice?.noOfMonths)}
            p1
            regular
            textColor={colorSchemes.greyBlack}
          />
          <CustomText desc={money(order.price, 2, signOf(order.currencyType))} h5 bold textColor={colorSchemes.black} />
        </View>
      </Pressable>
      <ItemCount plan={plan} onPress={open} />
      <FeaturesSheet plan={plan} visible={listed} onClose={() => setListed(false)} />
    </View>
  );
}

/** Shows the plan in the cart with what it costs, and takes the payment for it. */
export default function PlanCart() {
  const navigation = useAppNavigation();
  // Missing parameters become empty strings. Number('') is 0, so a visit without a length is
  // compared with the cart as one of 0 months, the same number the plan page sends for an option
  // that has no length.
  const {
    selectedOrderId = '',
    selectedMonths = '',
    selectedDuration = '',
    screenName,
  } = useRouteParameters('CartDetail');
  const indigo = useAppSelector(isIndigoEdition);
  const inDollars = useAppSelector((state) => regionUnits(state).isValidUSUser);
  const userid = useAppSelector((state) => state.product.profileDetails.id);
  const cart = useCart();
  // At a height of 640 the instalment button moves to the end of the content, after the notes;
  // from 700 on it stands in the footer below the main button.
  const isLow = useAppWindow().height < ROOMY;
  // Any screenName but 'nominee' means a plan, including the empty one that the plan page sends.
  const kind = screenName === 'nominee' ? 'nominee' : 'plan';
  const plan = cart.value?.subscriptionPlanResult;
  // An order counts only together with its plan. A cart that has an order but no plan is therefore
  // shown as empty, without a footer and with no way to pay.
  const order = plan ? cart.value?.order : undefined;
  const isPaid = order?.paid === true;

  // Another purchase may have put something else into the one cart that there is.
  const months = order?.selectedPrice?.noOfMonths ?? Number(selectedMonths);
  // Say the route asks for plan A for 3 months and the cart holds plan A for 12. Then months is
  // 12, 12 differs from 3, and the cart counts as another purchase. It is also true before the
  // cart has loaded, because order is undefined then, which is why the next step asks for
  // order.planId too.
  const isOther = kind === 'nominee' || order?.planId !== selectedOrderId || months !== Number(selectedMonths);
  // What is really in the cart wins over what the route asked for, so that checkout is told about
  // the plan being paid. A nominee's purchase takes the number of months as its duration; another
  // plan takes the duration of its price and falls back on the months. Without a planId in the
  // order the route's values stand.
  const bought =
    order?.planId && isOther
      ? { planId: order.planId, duration: kind === 'nominee' ? months : (order.selectedPrice?.duration ?? months) }
      : { planId: selectedOrderId, duration: selectedDuration };
  // The orderid stays the one from the route even where planId comes from the cart. This call has
  // to precede usePayLater, which takes its result.
  const checkout = useCheckout(kind, cart.value, { ...bought, orderid: selectedOrderId }, cart.reload);
  const payLater = usePayLater(kind, cart.value, checkout, cart.reload);

  // Whoever leaves the page is counted as well.
  const landed = () => {
    const facts = { orderid: selectedOrderId, userid };
    captureFbEvent('Cart_Details_Landed', facts);
    void captureFirebaseAnalyticEvent('Cart_Details_Landed', facts);
  };
  // The same function runs on arrival and is handed back for the departure, so both events have
  // one name and the same facts.
  useWhileInFront(() => {
    landed();
    return landed;
  });

  // For a nominee the second call decides where the user ends up: in the reverse order the page
  // left showing would be Life.
  const back = () => {
    if (kind === 'plan') return navigation.goBack();
    navigation.navigate('Life');
    navigation.navigate('Nomination');
  };
  // A phone's key does nothing here. A browser's button goes back, from the provider's pages into the cart.
  useBack(() => {
    if (platformKind() !== 'web') return true;
    // With no provider page open the press is left to take its usual course. Otherwise closing
    // those pages uses it up, and the user stays in the cart.
    if (payLater.address === undefined) return false;
    payLater.close();
    return true;
  });

  // Has to stay below the last hook, since React needs the same hooks in the same order on every
  // render, with or without the provider's pages.
  if (payLater.address !== undefined) {
    return <PayLaterPages address={payLater.address} onNavigation={payLater.follow} onClose={payLater.close} />;
  }

  const notes = cart.value?.tnc ?? [];
  // Empty while a coupon is being exchanged, so neither the sum in the footer nor the list of
  // amounts shows figures that are about to change.
  const lines = order && !cart.coupon.exchanging ? planLines(order, plan?.trailAvailable === true) : [];
  // A failed load hides the footer even if an earlier order is still held, in step with the
  // content, which shows the notice then. Being a const, the condition also tells TypeScript that
  // order is defined wherever isShown holds.
  const isShown = order !== undefined && !checkout.paying && cart.failure === undefined;
  // Offered only for an unpaid order that allows it and to users who don't pay in dollars. It is
  // built once and placed either in the footer or in the content, depending on isLow.
  const instalments = isShown && !isPaid && cart.value?.bnplvalid === true && !inDollars && (
    <View style={styles.pay}>
      <Button
        kind="outlined"
        label={`Pay in 3 interest free\ninstallments of ₹${order.simplMothlyEmi ?? ''}`}
        busy={cart.changing}
        step={FINAL}
        onPress={payLater.start}
      />
      <View style={styles.provider}>
        <PayInThree text="with" />
      </View>
    </View>
  );
  // A paid order keeps the main button. Only its label changes, and the press still goes through
  // checkout.pay(). An empty buttonName falls back to "Pay" just as a missing one does, because of
  // ||.
  const footer = isShown && (
    <View style={styles.pay}>
      <CartSum lines={lines} />
      <Button
        icon="cart-outline"
        label={isPaid ? 'Show my plan' : plan?.price?.[0]?.buttonName || 'Pay'}
        busy={cart.changing}
        step={FINAL}
        onPress={() => {
          // Clears a notice left by the instalment flow first, so that it doesn't stand over the
          // cart once the other way to pay is tried.
          payLater.hideNotice();
          return checkout.pay();
        }}
      />
      {!isLow && instalments}
    </View>
  );

  // The order of the cases matters. Paying comes first, so a reload or failure of the cart in the
  // meantime can't push out the waiting text. A failure comes before the order, and the notice
  // gets the load with its value removed, so an old cart isn't passed on as if it were current.
  return (
    <ShopPage
      title="Cart Details"
      onBack={back}
      colour={colorSchemes.appThemeblue}
      ground={themeColour(indigo)}
      footer={footer || undefined}
    >
      {checkout.paying ? (
        <Waiting text={checkout.progress} />
      ) : cart.value === undefined || cart.failure !== undefined ? (
        <LoadNotice load={{ ...cart, value: undefined }} failure={`Your cart couldn't be loaded: ${cart.failure}`} />
      ) : !order ? (
        <EmptyState text="No Records Found" />
      ) : (
        <>
          {isPaid && <PaidNotice />}
          {payLater.notice !== undefined && !isPaid && (
            <View accessibilityRole="alert" style={styles.notice}>
              <CustomText desc={payLater.notice} p1 semibold textColor="#D02222" style={styles.texts} />
              <IconButton
                icon="close"
                label="Close"
                colour="#D02222"
                hitSlop={12}
                onPress={payLater.hideNotice}
                style={styles.close}
              />
            </View>
          )}
          <PlanCard cart={cart.value} />
          {!isPaid && <CouponArea coupon={cart.coupon} />}
          {cart.coupon.exchanging ? (
            <Spinner />
          ) : (
            <>
              {plan?.trailAvailable === true && (
                <View style={styles.trial}>
                  <CustomText desc={plan.priceHeaderInformation ?? ''} p1 regular textColor={colorSchemes.blackTwo} />
                </View>
              )}
              <CartAmounts lines={lines} />
              {notes.length > 0 && (
                <View>
                  <CustomText desc="Note:" p1 bold textColor={colorSchemes.blackTwo} />
                  {notes.map((note) => (
                    <LinkedText key={note} desc={`-${note}`} p2 regular textColor={colorSchemes.greyBlack} />
                  ))}
                </View>
              )}
              {isLow && instalments}
            </>
          )}
        </>
      )}
    </ShopPage>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 18, borderWidth: 1, borderColor: colorSchemes.lightGray },
  plan: { flexDirection: 'row', gap: 14, padding: 14, paddingBottom: 6 },
  texts: { flex: 1, gap: 2 },
  trial: { padding: 14, borderRadius: 14, borderWidth: 1, borderColor: colorSchemes.appThemeblue },
  notice: { flexDirection: 'row', gap: 12, padding: 14, borderRadius: 14, backgroundColor: '#FDECEC' },
  close: { width: 24, height: 24 },
  pay: { gap: 10 },
  provider: { alignItems: 'center' },
});
