/*
 * Shows the plan that the store holds as selected and leads on to the cart or to a coach. The
 * store is the one source for the plan: choosing a length writes back a copy with the mark moved,
 * and the chosen option is read from that copy on the next render. The main button takes one of
 * three ways: a plan with a hidden price goes to a coach, a plan with cgmplan asks for a city
 * first, and any other goes straight into the cart.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { BottomSheet } from '@/components/popups/BottomSheet';
import { Button } from '@/components/Button';
import { ChoiceField } from '@/components/fields/ChoiceField';
import { CustomText } from '@/components/CustomText';
import { EmptyState } from '@/components/EmptyState';
import { HeaderControl } from '@/components/HeaderControl';
import { ListRow } from '@/components/lists/ListRow';
import { Picture } from '@/components/Picture';
import { PopupCard } from '@/components/popups/PopupCard';
import { Icon } from '@/components/Icon';
import { colorSchemes } from '@/components/theme';
import { Tick } from '@/components/fields/Tick';
import { planItem } from '@/domain/shop/cartItems';
import { chosenOption, lengthText, monthsText, optionPrice } from '@/domain/shop/prices';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { showToast } from '@/services/notices';
import type { PlanPrice, SubscriptionPlan } from '@/services/records';
import { addtoCart } from '@/services/requests/plans';
import { coachWithRole, healthCoaches, openConversation } from '@/shared/careTeam/openChat';
import { Features } from '@/shared/shop/Features';
import { PayInThree } from './PayInThree';
import { ShopPage } from './ShopPage';
import { GENERAL_FAILURE, tellRefusal } from '@/shared/shop/tellRefusal';
import { useAppDispatch, useAppSelector } from '@/store';
import { findCareTeam, storeSelectedSubscriptionPlan } from '@/store/actions';
import { regionUnits } from '@/store/selectors';

interface OptionsProps {
  plan: SubscriptionPlan;
  chosen: PlanPrice | undefined;
  inDollars: boolean;
  onChoose: (option: PlanPrice) => void;
}

/** The lengths that a plan can be bought for. A single one is just shown. */
function Options({ plan, chosen, inDollars, onChoose }: OptionsProps) {
  const options = plan.price ?? [];
  if (options.length === 0) return <EmptyState text="No Records Found" />;
  // A single option is no choice: it is disabled, fills the row, and loses the radio roles and the
  // tick, so a screen reader doesn't announce a group with one button.
  const alone = options.length === 1;
  return (
    <View accessibilityRole={alone ? undefined : 'radiogroup'} style={styles.options}>
      {options.map((option, index) => {
        const { price, before, saving } = optionPrice(option, inDollars, alone);
        const months = option.noOfMonths;
        // The monthsText helper gets only a defined number. An option without a length goes
        // through lengthText, as a single one does.
        const length = alone || months === undefined ? lengthText(months) : monthsText(months);
        // Compared by identity, so chosen has to be an element of this very plan.price. A copy
        // with equal contents would leave every option unmarked.
        const isChosen = option === chosen;
        return (
          <Pressable
            key={option.name ?? index}
            disabled={alone}
            accessibilityRole={alone ? undefined : 'radio'}
            accessibilityLabel={[length, price, saving].filter(Boolean).join(', ')}
            aria-checked={alone ? undefined : isChosen}
            onPress={() => onChoose(option)}
            style={[styles.option, alone && styles.alone, isChosen ? styles.chosen : styles.other]}
          >
            <View style={styles.length}>
              <CustomText
                desc={length}
                h5
                bold
                textColor={isChosen ? '#0B7F7A' : colorSchemes.greyBlack}
                style={styles.fill}
              />
              {!alone && <Tick on={isChosen} colour={colorSchemes.tealishTwo} />}
            </View>
            {before !== undefined && (
              <CustomText desc={before} p2 regular textColor={colorSchemes.brownishGrey} style={styles.before} />
            )}
            {saving !== undefined && <CustomText desc={saving} p2 semibold textColor="#1E7F4F" />}
            <CustomText desc={price} h4 bold textColor={colorSchemes.black} />
          </Pressable>
        );
      })}
    </View>
  );
}

/** One plan: what it includes, its lengths and prices, and the way into the cart. */
export default function PlanDetail() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const { iconType = '' } = useRouteParameters('PlanDetail');
  const plan = useAppSelector((state) => state.product.selectedSubscriptionPlan);
  const userId = useAppSelector((state) => state.product.profileDetails.id ?? '');
  const inDollars = useAppSelector((state) => regionUnits(state).isValidUSUser);
  // Kept when the popup closes, so a city picked earlier is still chosen when the popup opens
  // again.
  const [city, setCity] = useState<string>();
  const [asksCity, setAsksCity] = useState(false);
  const [offersTalk, setOffersTalk] = useState(false);
  // Worked out on each render instead of being kept in state, so it can't fall behind the plan in
  // the store.
  const chosen = chosenOption(plan.price);

  // Marks by name: with options a, b and c, a press on b gives selectActive false, true, false,
  // which clears the earlier mark in the same step. The names within a plan have to differ, or
  // more than one option would be marked. The plan and its options are copied, because state in
  // the store mustn't be changed in place.
  const choose = ({ name }: PlanPrice) =>
    dispatch(
      storeSelectedSubscriptionPlan({
        ...plan,
        price: plan.price?.map((option) => ({ ...option, selectActive: option.name === name })),
      }),
    );

  const buy = async () => {
    // Nothing can be added without an option. The footer then shows its button only for a hidden
    // price, and that press goes to the coach.
    if (!chosen) return;
    const answer = await addtoCart(planItem(userId, plan.id, chosen, inDollars));
    // The user may have left during the request. The answer is then dropped, so that neither a
    // refusal nor the cart appears over another page.
    if (!navigation.isFocused()) return;
    if (!answer.ok) {
      tellRefusal(answer);
      return;
    }
    // The cart page compares the id and the months with what its cart really holds, so they have
    // to come from the option just added. A missing length goes as 0, and the empty screenName
    // makes the cart treat this as a plan and not as a nominee's purchase.
    navigation.navigate('CartDetail', {
      selectedMonths: chosen.noOfMonths ?? 0,
      selectedOrderId: plan.id ?? '',
      selectedDuration: chosen.duration ?? '',
      iconType,
      screenName: '',
    });
  };
  // Takes the place of the cart when the price is hidden. The care team is fetched anew on each
  // press, and a team without a health coach leads to Life.
  const askCoach = async () => {
    const coach = coachWithRole(await dispatch(findCareTeam(userId)), healthCoaches);
    if (coach) return openConversation(coach, navigation, '');
    // The reset waits for the focus check, since it would otherwise pull the user off a page
    // opened in the meantime.
    if (navigation.isFocused()) navigation.resetTo('Life');
  };
  // The hidden price is tested first, so such a plan never asks for a city, even with cgmplan set.
  const main = () => {
    if (plan.hidePrice) return askCoach();
    return plan.cgmplan === true ? setAsksCity(true) : buy();
  };
  // Without a city the popup stays open and a toast says what is lacking. With one, the popup
  // closes before the request starts, so a refusal isn't told behind it.
  const next = () => {
    if (city === undefined) {
      showToast('Choose your delivery city');
      return undefined;
    }
    setAsksCity(false);
    return buy();
  };
  // Closes the sheet before the team is fetched and does nothing more if the user has moved on by
  // then.
  const talk = async () => {
    setOffersTalk(false);
    const team = await dispatch(findCareTeam(userId));
    if (!navigation.isFocused()) return;
    const coach = coachWithRole(team, healthCoaches);
    if (coach) return openConversation(coach, navigation);
    // An empty team is answered with the general failure. A team that has members but no health
    // coach leads to the chat page instead.
    if (team.length === 0) showToast(GENERAL_FAILURE);
    else navigation.navigate('ChatScreen');
  };

  // The button needs a chosen option unless the price is hidden, because only the way to the coach
  // does without one. The line on instalments goes by the first option, whichever is chosen, and
  // stays away for dollars and hidden prices.
  const footer = (
    <View style={styles.buy}>
      {(chosen || plan.hidePrice) && (
        <Button icon="cart-outline" label={chosen?.buttonName || 'Continue'} onPress={main} />
      )}
      {plan.hidePrice !== true && plan.price?.[0]?.bnplvalid === true && !inDollars && (
        <View style={styles.instalments}>
          <PayInThree text="EMI options available with" />
          <CustomText desc="Interest Free. Always" p3 regular textColor={colorSchemes.greyBlack} />
        </View>
      )}
    </View>
  );
  // Features come from the chosen option but the terms from the plan, so without an option the
  // terms still appear, below the empty state. A hidden price takes away the whole block of
  // lengths, not just the amounts.
  return (
    <ShopPage
      title="Plan Details"
      onBack={() => navigation.goBack()}
      right={<HeaderControl icon="dots-vertical" label="More" onPress={() => setOffersTalk(true)} />}
      footer={footer}
    >
      <Picture address={plan.imageUrl} style={styles.picture} />
      <View>
        <CustomText accessibilityRole="header" desc={plan.name ?? ''} h3 bold textColor={colorSchemes.black} />
        {typeof plan.titleHeading === 'string' && (
          <CustomText desc={plan.titleHeading} p1 bold textColor={colorSchemes.blackTwo} />
        )}
      </View>
      <CustomText accessibilityRole="header" desc="What You'll Get" h5 bold textColor={colorSchemes.black} />
      {chosen ? (
        <Features features={(chosen.featureList ?? []).map(({ name }) => name)} terms={plan.tncArray} />
      ) : (
        <>
          <EmptyState text="No Records Found" />
          <Features terms={plan.tncArray} />
        </>
      )}
      {plan.hidePrice !== true && <Options plan={plan} chosen={chosen} inDollars={inDollars} onChoose={choose} />}
      {plan.trailAvailable === true && (
        <View style={styles.trial}>
          <CustomText desc={plan.priceHeaderInformation ?? ''} p1 regular textColor={colorSchemes.blackTwo} />
        </View>
      )}

      <BottomSheet visible={offersTalk} onClose={() => setOffersTalk(false)}>
        <ListRow title="Talk to your Doctor" left={<Icon name="chat-outline" />} onPress={talk} />
      </BottomSheet>
      <PopupCard visible={asksCity} onClose={() => setAsksCity(false)} title="Please select your city">
        <ChoiceField
          label="City"
          placeholder="Please select your city"
          choices={(plan.deliverCityList ?? []).map((name) => ({ label: name, value: name }))}
          chosen={city}
          onChoose={setCity}
        />
        <Button label="Next" onPress={next} />
      </PopupCard>
    </ShopPage>
  );
}

/**
 * A basis of 44% puts two options in a row: two take 88% and leave room for the gap, while a third
 * would make 132% and wraps. With three options the last one grows to the full width. Chosen and
 * other options differ in colour only and share the border width, so a press doesn't shift the
 * layout.
 */
const styles = StyleSheet.create({
  picture: { height: 160, borderRadius: 18 },
  fill: { flex: 1 },
  options: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  option: { flexGrow: 1, flexBasis: '44%', gap: 2, padding: 14, borderRadius: 16, borderWidth: 2 },
  alone: { flexBasis: '100%' },
  chosen: { borderColor: colorSchemes.tealishTwo, backgroundColor: colorSchemes.white },
  other: { borderColor: colorSchemes.whiteFive, backgroundColor: colorSchemes.whiteFive },
  length: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  before: { textDecorationLine: 'line-through' },
  trial: { padding: 14, borderRadius: 14, borderWidth: 1, borderColor: colorSchemes.appThemeblue },
  buy: { gap: 8 },
  instalments: { alignItems: 'center' },
});
