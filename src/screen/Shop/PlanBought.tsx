/*
 * Thanks the buyer and, below that, shows the latest plan order of the signed-in user. The thanks
 * and its button don't wait for the order: a load notice holds the card's place until the order is
 * there, and stays with a failure text that still confirms the purchase. A single local flag links
 * the item count on the card to the sheet that lists the features.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Applause } from '@/assets/pictures/applause';
import { CustomText } from '@/components/CustomText';
import { LoadNotice } from '@/components/LoadNotice';
import { cardShadow, colorSchemes } from '@/components/theme';
import { useLoaded } from '@/components/useLoaded';
import { lengthText } from '@/domain/shop/prices';
import { useRouteParameters } from '@/routes';
import { captureEvent } from '@/services/analytics';
import { getLatestPlanOrder } from '@/services/requests/shop';
import { FeaturesSheet, ItemCount } from '@/shared/shop/Features';
import { PlanPicture } from '@/shared/shop/PlanPicture';
import { StateChip } from '@/shared/shop/StateChip';
import { SuccessPage } from '@/shared/shop/SuccessPage';
import { useLeaveShop } from './useLeaveShop';
import { useAppSelector } from '@/store';

/** Thanks for a plan that was bought, and shows it. */
export default function PlanBought() {
  const userId = useAppSelector((state) => state.product.profileDetails.id);
  // Only picks the sentence of thanks, so that no payment is mentioned for a free plan; the order
  // is loaded either way.
  const { free } = useRouteParameters('SubscriptionSuccess');
  const order = useLoaded(userId, () => getLatestPlanOrder(userId ?? ''), { onFocus: true });
  const leave = useLeaveShop();
  const [listed, setListed] = useState(false);
  // The empty dependency list ties the event to the mount, so neither a new render nor the arrival
  // of the order sends it again.
  useEffect(() => captureEvent('subscriptionSuccess_screen'), []);
  // Undefined while the order loads, and also when an order comes without a plan. In that second
  // case the card still appears, with an empty name and no picture.
  const plan = order.value?.subscriptionPlanResult;
  // Read from the first price entry. If there is none the card shows "0" and lengthText isn't
  // called.
  const months = plan?.price?.[0]?.noOfMonths;
  return (
    <SuccessPage
      picture={<Applause size={110} />}
      title="Whoohoo! Awesome!"
      text={free ? 'Thank you!' : 'Thank you! Your payment was successful.'}
      button={{ label: 'Awesome, got it!', onPress: leave }}
    >
      <CustomText desc="Here are your plan details" h5 semibold center textColor={colorSchemes.black} />
      {order.value ? (
        <View style={styles.card}>
          <View style={styles.plan}>
            {plan?.imageUrl ? <PlanPicture address={plan.imageUrl} width={88} /> : null}
            <View style={styles.texts}>
              <CustomText desc={plan?.name ?? ''} h4 bold textColor={colorSchemes.black} />
              <CustomText
                desc={months === undefined ? '0' : lengthText(months)}
                p1
                regular
                textColor={colorSchemes.greyBlack}
              />
            </View>
            <StateChip word="Active" />
          </View>
          <ItemCount plan={plan} onPress={() => setListed(true)} />
          <FeaturesSheet plan={plan} visible={listed} onClose={() => setListed(false)} />
        </View>
      ) : (
        <LoadNotice load={order} failure={`Your plan is paid. Its details couldn't be loaded: ${order.failure}`} />
      )}
    </SuccessPage>
  );
}

/**
 * The texts take all the width that is left, which keeps the picture and the chip at the two ends
 * of the row.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 18, backgroundColor: colorSchemes.white, ...cardShadow },
  plan: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 14, paddingBottom: 4 },
  texts: { flex: 1 },
});
