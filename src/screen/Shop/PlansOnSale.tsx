/*
 * Lists the plans of the catalogue that suit the phone, and fetches the details of one when it is
 * opened. A loaded catalogue is copied to the store, and that copy stands in when a later load
 * fails. The opened plan also travels through the store: it has to be dispatched before the
 * navigation, because the plan page reads it there and gets no plan in its route.
 */
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { EmptyState } from '@/components/EmptyState';
import { LoadNotice } from '@/components/LoadNotice';
import { Picture } from '@/components/Picture';
import { BlockingSpinner } from '@/components/popups/BlockingSpinner';
import { cardShadow, colorSchemes } from '@/components/theme';
import { useBack } from '@/components/useBack';
import { useLoaded } from '@/components/useLoaded';
import { useOnFocus } from '@/components/useOnFocus';
import { cataloguePrice } from '@/domain/shop/prices';
import { nfcSupported } from '@/platform/nfc';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { captureFirebaseAnalyticEvent } from '@/services/analytics';
import { showToast } from '@/services/notices';
import type { SubscriptionPlan } from '@/services/records';
import { getPlanDetails } from '@/services/requests/plans';
import { getPlanCatalogue } from '@/services/requests/shop';
import { PayInThree } from './PayInThree';
import { ShopPage } from './ShopPage';
import { GENERAL_FAILURE } from '@/shared/shop/tellRefusal';
import { useAppDispatch, useAppSelector } from '@/store';
import { storeSelectedSubscriptionCategory, storeSelectedSubscriptionPlan } from '@/store/actions';
import { regionUnits } from '@/store/selectors';

/** A plan with a sensor needs a phone that can read it; another plan is for all other phones. */
const suits = ({ name = '' }: SubscriptionPlan, hasNfc: boolean) =>
  hasNfc ? name.toLowerCase() !== 'brindemor premium' : !name.includes('TolVix');

/**
 * The card as a whole isn't an accessibility element, so that a screen reader reaches the texts
 * and the Details button inside it one by one. The button's label names the plan, since "Details"
 * alone would sound the same on every card.
 */
function PlanCard({ plan, inDollars, onOpen }: { plan: SubscriptionPlan; inDollars: boolean; onOpen: () => unknown }) {
  // Price and instalments both go by the first option, so a hidden price or an empty list removes
  // the two together.
  const option = plan.hidePrice ? undefined : plan.price?.[0];
  const price = option && cataloguePrice(option, inDollars);
  return (
    <Pressable accessible={false} onPress={onOpen} style={styles.card}>
      <Picture address={plan.imageUrl} style={styles.picture} />
      <View style={styles.texts}>
        <CustomText accessibilityRole="header" desc={plan.name ?? ''} h4 bold textColor={colorSchemes.black} />
        {typeof plan.titleHeading === 'string' && (
          <CustomText desc={plan.titleHeading} p1 bold textColor={colorSchemes.blackTwo} />
        )}
        <CustomText desc={plan.description ?? ''} p1 regular textColor={colorSchemes.greyBlack} />
        <View style={styles.row}>
          <Button
            label="Details"
            accessibilityLabel={`Details of ${plan.name ?? 'this plan'}`}
            onPress={onOpen}
            style={styles.details}
          />
          {price && (
            <View style={styles.price}>
              <CustomText desc={price.price} h4 bold textColor={colorSchemes.black} />
              {price.before !== undefined && (
                <CustomText
                  desc={price.before}
                  p2
                  regular
                  textColor={colorSchemes.brownishGrey}
                  style={styles.before}
                />
              )}
            </View>
          )}
        </View>
        {option?.bnplvalid === true && !inDollars && (
          <PayInThree text={`Or 3 interest free payments of ₹${option.simplMothlyEmi ?? ''} with`} />
        )}
        {typeof plan.tnc === 'string' && (
          <CustomText desc={`  * ${plan.tnc}`} p3 regular textColor={colorSchemes.brownishGrey} style={styles.note} />
        )}
      </View>
    </Pressable>
  );
}

/** The plans on sale, all of them or those of one type. */
export default function PlansOnSale() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const parameters = useRouteParameters('ChoosePlan');
  const options = useAppSelector((state) => state.vAssessment.subscriptionScreenOptions);
  // Taken as a whole from one side: a single key in the route is enough to leave the stored
  // options aside, even if planType isn't among the keys.
  const { iconType, planType } = Object.keys(parameters).length > 0 ? parameters : options;
  const wanted = typeof planType === 'string' ? planType : '';
  const userId = useAppSelector((state) => state.product.profileDetails.id);
  const kept = useAppSelector((state) => state.product.selectedSubscriptionCategory);
  const inDollars = useAppSelector((state) => regionUnits(state).isValidUSUser);
  // Starts as false, and a failed check leaves it so. Until the phone has answered, the list is
  // the one for phones without NFC.
  const [hasNfc, setHasNfc] = useState(false);
  const [opening, setOpening] = useState(false);

  // The key joins the user and the type, so a change of either makes a different key: user 7 with
  // type x gives "7/x". Without a user id the key stays empty or undefined and doesn't become a
  // text such as "undefined/x".
  const load = useLoaded(userId && `${userId}/${wanted}`, () => getPlanCatalogue(userId ?? '', wanted));
  const { value } = load;
  // Runs only for a loaded catalogue, so a failed load doesn't overwrite the list kept from
  // before.
  useEffect(() => {
    if (value) dispatch(storeSelectedSubscriptionCategory(value));
  }, [value, dispatch]);
  // Loads again on a return to the page if a catalogue had come but the kept list is empty, be it
  // because the list was emptied elsewhere or because the catalogue had no plans. On the first
  // visit value is still undefined, and nothing is requested twice.
  useOnFocus(() => {
    if (value && kept.length === 0) void load.reload();
  });
  useEffect(() => void nfcSupported().then(setHasNfc, () => undefined), []);

  // One icon name decides how the page is left. With 'navigate-before' it goes back a step;
  // anything else, a missing iconType included, leads to Life, and the page is told that it
  // closes.
  const goesBack = iconType === 'navigate-before';
  const back = () => (goesBack ? navigation.goBack() : navigation.navigate('Life'));
  useBack(back);

  const open = async ({ id: planId = '' }: SubscriptionPlan) => {
    setOpening(true);
    const answer = await getPlanDetails({ planId, userId: userId ?? '' });
    // Comes before the focus check, so the blocking spinner also goes away when the user has left
    // during the request.
    setOpening(false);
    if (!navigation.isFocused()) return;
    // A good answer with an empty list gives undefined too, and so ends in the same toast as a
    // failed request.
    const plan = answer.ok ? answer.body[0] : undefined;
    if (!plan) {
      showToast(GENERAL_FAILURE);
      return;
    }
    dispatch(storeSelectedSubscriptionPlan(plan));
    void captureFirebaseAnalyticEvent('Plan_Details_Clicked', { orderid: plan.id, userid: userId });
    navigation.navigate('PlanDetail', {
      iconType: typeof iconType === 'string' ? iconType : '',
      selecetedCategory: '',
    });
  };

  // A loaded catalogue comes first, and the kept list is used only after a failure; during a load
  // the list is empty and the notice shows. Filtering happens here and not before storing, so the
  // store keeps all plans and the list adapts when the NFC check answers: of five plans with two
  // unsuited, three are shown. If none is left of a loaded catalogue, the empty state appears.
  const plans = (value ?? (load.failure === undefined ? [] : kept)).filter((plan) => suits(plan, hasNfc));
  return (
    <ShopPage title="Choose Your Plan" titleLines={2} onBack={back} closes={!goesBack}>
      {plans.length > 0 ? (
        plans.map((plan, index) => (
          <PlanCard key={plan.id ?? index} plan={plan} inDollars={inDollars} onOpen={() => open(plan)} />
        ))
      ) : value ? (
        <EmptyState text="No Records Found" />
      ) : (
        <LoadNotice load={load} failure="The plans couldn't be loaded." />
      )}
      <BlockingSpinner visible={opening} />
    </ShopPage>
  );
}

/**
 * The picture repeats the card's radius of 20 on its upper corners, because the card doesn't clip
 * what it contains.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 20, backgroundColor: colorSchemes.white, ...cardShadow },
  picture: { height: 130, borderTopLeftRadius: 20, borderTopRightRadius: 20 },
  texts: { gap: 8, padding: 16 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12, paddingTop: 4 },
  details: { minHeight: 44, paddingVertical: 6 },
  price: { alignItems: 'flex-end', flexShrink: 1 },
  before: { textDecorationLine: 'line-through' },
  note: { paddingTop: 8, borderTopWidth: 1, borderColor: colorSchemes.lightGray },
});
