import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { LoadNotice } from '@/components/LoadNotice';
import { LongList } from '@/components/lists/LongList';
import { PopupCard } from '@/components/popups/PopupCard';
import { colorSchemes } from '@/components/theme';
import { useConclude } from '@/components/useConclude';
import { useLoaded } from '@/components/useLoaded';
import { useWhileInFront } from '@/components/useWhileInFront';
import { expiryText } from '@/domain/shop/orderState';
import { captureEvent } from '@/services/analytics';
import { isAnswerLost } from '@/services/ask';
import type { FailedAnswer } from '@/services/ask';
import { showToast } from '@/services/notices';
import type { PlanOrder, SubscriptionPlan } from '@/services/records';
import { cancelSubscription, getPlanOrders } from '@/services/requests/shop';
import { FeaturesSheet } from '@/shared/shop/Features';
import { SubscribeNotice } from '@/shared/shop/SubscribeNotice';
import { tellRefusal } from '@/shared/shop/tellRefusal';
import { useAppDispatch, useAppSelector } from '@/store';
import { loadLifePlan } from '@/store/actions';
import { PlanOrderCard } from './PlanOrderCard';

const orderIdOf = ({ subscription }: PlanOrder) => subscription?.[0]?.orderId ?? '';

const asCancelled = (order: PlanOrder): PlanOrder => ({
  ...order,
  subscription: order.subscription?.map((entry) => ({ ...entry, status: 'CANCELLED', cancelled: true })),
  cancelAllowed: false,
});

const tellFailed = (answer: FailedAnswer) =>
  isAnswerLost(answer)
    ? showToast('Your plan may not have been cancelled. Please make sure before you try again.', 'long')
    : tellRefusal(answer, 'long');

const landed = () => captureEvent('Subscription_Management_Screen_landed');

/** Every plan that was bought, with its state, its invoice and its end. */
export default function PlanOrders() {
  const dispatch = useAppDispatch();
  const conclude = useConclude();
  const { id: userId, email = '' } = useAppSelector((state) => state.product.profileDetails);
  const orders = useLoaded(userId, () => getPlanOrders(userId ?? ''), { onFocus: true });
  /** The plan that the question is about, and the one that is being cancelled. */
  const [asked, setAsked] = useState<PlanOrder>();
  const [ending, setEnding] = useState<PlanOrder>();
  const [listed, setListed] = useState<SubscriptionPlan | null>();
  const [now] = useState(() => new Date());

  // Whoever leaves the page is counted as well.
  useEffect(landed, []);
  useWhileInFront(() => {
    landed();
    return landed;
  });

  const cancel = async () => {
    if (!asked) return;
    setAsked(undefined);
    setEnding(asked);
    const answer = await cancelSubscription(orderIdOf(asked), userId ?? '');
    if (answer.ok) {
      showToast(answer.body, 'long');
      // The card says so too, though the list may be slow to come, or not come at all.
      orders.change((history) => ({
        ...history,
        orderList: history.orderList?.map((order) =>
          orderIdOf(order) === orderIdOf(asked) ? asCancelled(order) : order,
        ),
      }));
    }
    conclude(answer, { what: 'plan', done: 'cancelled', otherwise: tellFailed });
    // Without a readable answer the plan may have ended all the same.
    if ((answer.status ?? 200) === 200) {
      void dispatch(loadLifePlan(email));
      await orders.reload();
    }
    setEnding(undefined);
  };

  const expiry = asked && expiryText(asked, now);
  const list = orders.value?.orderList ?? [];
  const notice = orders.value?.dashboardSubscriptionResponse;
  const top = (
    <View style={styles.top}>
      {notice && <SubscribeNotice message={notice.displayMessage} />}
      {list.length > 0 && (
        <CustomText
          accessibilityRole="header"
          desc="Here are your plan details"
          h5
          bold
          textColor={colorSchemes.black}
        />
      )}
      <LoadNotice load={orders} failure={`Your plans couldn't be loaded: ${orders.failure}`} />
    </View>
  );
  return (
    <>
      <LongList
        items={list.map((order, place) => ({ order, place }))}
        // Orders that failed have no id.
        keyOf={({ place }) => String(place)}
        firstRows={5}
        header={top}
        empty={orders.value ? 'No Records Found' : undefined}
        renderRow={({ order }) => (
          <PlanOrderCard
            order={order}
            now={now}
            ending={ending && orderIdOf(ending)}
            onCancel={() => setAsked(order)}
            onFeatures={() => setListed(order.subscriptionPlanResult ?? null)}
          />
        )}
        style={styles.list}
        contentContainerStyle={styles.content}
      />
      <FeaturesSheet plan={listed} visible={listed !== undefined} onClose={() => setListed(undefined)} />
      <PopupCard visible={asked !== undefined} asks title="Do you want to cancel?" onClose={() => setAsked(undefined)}>
        <CustomText desc={asked?.subscriptionPlanResult?.name ?? ''} h5 bold center textColor={colorSchemes.black} />
        {expiry !== undefined && <CustomText desc={expiry} p1 regular center textColor={colorSchemes.black} />}
        <CustomText
          desc="Amount will be refunded with 5-7 working days!"
          p1
          regular
          center
          textColor={colorSchemes.greyBlack}
        />
        <Button label="Confirm" kind="outlined" onPress={cancel} />
      </PopupCard>
    </>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: colorSchemes.white },
  content: { paddingHorizontal: 16, paddingVertical: 16 },
  top: { gap: 14, paddingBottom: 14 },
});
