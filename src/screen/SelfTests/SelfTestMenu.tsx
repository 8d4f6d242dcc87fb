/*
 * Lists the entries of selfTests as cards and opens the DeviceReading page for the one that is
 * tapped, handing over nothing but the test's name. The person's plan decides how the page looks:
 * on the default plan the cards are wrapped as faded and a notice lies over them. The back arrow
 * can also change the store before it leaves, depending on a route parameter. Landing and taps are
 * reported to analytics together with the signed-in user.
 */
import { useEffect, useEffectEvent } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { BloodGlucoseReading } from '@/assets/pictures/bgreading';
import { BloodPressureReading } from '@/assets/pictures/bpreading';
import type { PictureProps } from '@/assets/pictures/frame';
import { Hba1cReading } from '@/assets/pictures/hba1creading';
import { HeartRateReading } from '@/assets/pictures/heartreading';
import { LdlReading } from '@/assets/pictures/ldlreading';
import { OxygenReading } from '@/assets/pictures/oxygenreading';
import { WaistReading } from '@/assets/pictures/waistreading';
import { WeightReadingPicture } from '@/assets/pictures/weightreading';
import { useAppWindow } from '@/components/appWindow';
import { CustomText } from '@/components/CustomText';
import { Faded } from '@/components/Faded';
import { FormPage } from '@/components/FormPage';
import { Icon } from '@/components/Icon';
import { cardShadow, colorSchemes } from '@/components/theme';
import { selfTests } from '@/domain/readings/selfTests';
import type { SelfTestName } from '@/domain/readings/selfTests';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { captureEvent } from '@/services/analytics';
import { PlanAwaited } from '@/shared/lifePlan/PlanAwaited';
import { useAppDispatch, useAppSelector } from '@/store';
import { storeUpcomingEventData } from '@/store/actions';
import { isOnDefaultPlan } from '@/store/selectors';

/**
 * The Record type demands an entry for each SelfTestName, so a new test without a picture fails
 * the type check instead of crashing when its card is drawn. The values are components, not
 * elements, because the card sets the size.
 */
const pictures: Record<SelfTestName, (props: PictureProps) => React.ReactNode> = {
  'blood pressure': BloodPressureReading,
  'blood glucose': BloodGlucoseReading,
  weight: WeightReadingPicture,
  hbA1c: Hba1cReading,
  spO2: OxygenReading,
  ldl: LdlReading,
  heartRate: HeartRateReading,
  waistSize: WaistReading,
};

/** Offers the tests whose values people type in. */
export default function SelfTestMenu() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const { screenName } = useRouteParameters('NewDeviceReading');
  const user = useAppSelector((state) => state.auth.user);
  const withoutOwnPlan = useAppSelector(isOnDefaultPlan);
  const window = useAppWindow();

  // As an effect event this reads the current user without being a dependency, so the empty list
  // below holds and a later change of user doesn't report another landing.
  const landed = useEffectEvent(() => captureEvent('SelfTestScreen_Landed', user));
  useEffect(() => landed(), []);

  // The dispatch comes before the navigation, so the page underneath finds the new value when it
  // shows again. Without a screenName the store stays untouched.
  const goBack = () => {
    if (screenName) dispatch(storeUpcomingEventData('Overview'));
    navigation.goBack();
  };
  const open = (testName: SelfTestName) => {
    captureEvent('SelfTest_BP_Tab_Clicked', user);
    navigation.navigate('DeviceReading', { testName });
  };

  // The notice is a sibling after FormPage, not a child of Faded, so it is drawn above the cards
  // and keeps its own look. Its place follows the window: at 400 by 800 it starts 280 from the top
  // and is 352 wide.
  return (
    <View style={styles.screen}>
      <FormPage title="Self-Awareness" subtitle="Please choose a Self-Awareness category" onBack={goBack}>
        <Faded when={withoutOwnPlan} style={styles.cards}>
          {selfTests.map(({ name, label }) => {
            // JSX takes a lower-case tag for a native element and allows no index expression as a
            // tag, hence the capitalised constant.
            const Picture = pictures[name];
            return (
              <Pressable
                key={name}
                accessibilityRole="button"
                accessibilityLabel={label}
                onPress={() => open(name)}
                style={({ pressed }) => [styles.card, pressed && styles.pressed]}
              >
                <View style={styles.texts}>
                  <CustomText desc={label} h4 bold textColor={colorSchemes.black} />
                  <Icon name="arrow-right" colour={colorSchemes.appButtonTheme} />
                </View>
                <Picture size={76} />
              </Pressable>
            );
          })}
        </Faded>
      </FormPage>
      {withoutOwnPlan && (
        <PlanAwaited
          purpose="enter your self-test readings"
          style={[styles.notice, { top: window.height * 0.35, width: window.width * 0.88 }]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  cards: { gap: 14 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 12,
    paddingHorizontal: 18,
    borderRadius: 18,
    backgroundColor: colorSchemes.white,
    ...cardShadow,
  },
  pressed: { backgroundColor: colorSchemes.iceBlue },
  texts: { flex: 1, gap: 6 },
  notice: { position: 'absolute', alignSelf: 'center' },
});
