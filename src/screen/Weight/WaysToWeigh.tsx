/*
 * Lists the ways to log a weight: two Bluetooth scales if the dashboard data allows them, the
 * platform's health service, and manual entry. The scale cards go through checks before they
 * navigate, and a failed check ends in a popup, a toast or an alert instead. The other two cards
 * are pressable as a whole and navigate directly. Both scale cards share one popup that explains
 * the method.
 */
import { useState } from 'react';
import type { ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import type { IconName } from '@/components/Icon';
import { IconButton } from '@/components/IconButton';
import { ScreenHeader } from '@/components/ScreenHeader';
import { cardShadow, colorSchemes, themeColour } from '@/components/theme';
import { bluetooth } from '@/platform/bluetooth';
import { platformKind } from '@/platform/device';
import { scaleBridge } from '@/platform/scaleBridge';
import { useAppNavigation } from '@/routes';
import { showAlert, showToast } from '@/services/notices';
import { mayReachScales } from '@/services/permissions';
import { useAppSelector } from '@/store';
import { isIndigoEdition } from '@/store/selectors';
import { PermissionPopup } from './PermissionPopup';
import { SWITCH_ON } from './troubles';
import { WeightMethodolyPopup } from './WeightMethodolyPopup';

const NO_BRIDGE =
  "This scale can't be used with this version of the app. Please choose another way to log your weight.";

/**
 * The card itself only arranges its content and reacts to no press. Presses are handled by a
 * wrapper around it or by what is passed as `mark` and `control`.
 */
interface CardProps {
  icon: IconName;
  title: string;
  line: string;
  /** Stands beside the title. */
  mark?: ReactNode;
  /** Stands at the right. */
  control?: ReactNode;
}

const Card = ({ icon, title, line, mark, control }: CardProps) => (
  <View style={styles.card}>
    <Icon name={icon} size={30} colour={colorSchemes.appThemeblue} />
    <View style={styles.words}>
      <View style={styles.title}>
        <CustomText desc={title} h5 bold textColor={colorSchemes.black} style={styles.name} />
        {mark}
      </View>
      <CustomText desc={line} p2 regular textColor={colorSchemes.greyBlack} />
    </View>
    {control}
  </View>
);

interface ScaleCardProps {
  title: string;
  onInfo: () => void;
  /**
   * Typed `unknown` so that handlers returning a promise fit as well as those returning nothing.
   */
  onOpen: () => unknown;
}

/** Only its arrow opens the scale. */
function ScaleCard({ title, onInfo, onOpen }: ScaleCardProps) {
  const colour = themeColour(useAppSelector(isIndigoEdition));
  return (
    <Card
      icon="scale-bathroom"
      title={title}
      line="Smart Bluetooth Body Weight Scale"
      mark={
        <IconButton
          icon="information-outline"
          label={`How this scale works: ${title}`}
          size={20}
          colour={colorSchemes.appThemeblue}
          hitSlop={10}
          onPress={onInfo}
          style={styles.info}
        />
      }
      control={
        <IconButton
          icon="arrow-right"
          label={title}
          colour={colorSchemes.white}
          onPress={onOpen}
          style={[styles.arrow, { backgroundColor: colour }]}
        />
      }
    />
  );
}

/** The ways to log a weight. */
export default function WaysToWeigh() {
  const navigation = useAppNavigation();
  // The strict comparison hides the scales while the dashboard data is absent, too.
  const hasScales = useAppSelector((state) => state.product.dashboardDetailData?.showBannerForKZT === true);
  const [explains, setExplains] = useState(false);
  const [restricted, setRestricted] = useState(false);
  // Whatever is not Android gets the Apple wording.
  const platform = platformKind() === 'android' ? 'Google Fit' : 'Apple Health';

  // Android goes through permission, then Bluetooth, then focus, and stops at the first that
  // fails; other platforms navigate straight away. Permission comes first because recent Android
  // versions demand it before an app may ask to switch Bluetooth on.
  const openScale = async (route: 'QuenbyDataView' | 'BluetoothDevices') => {
    if (platformKind() === 'android') {
      if (!(await mayReachScales())) return setRestricted(true);
      // Turns both outcomes into a boolean, so that a refusal to switch Bluetooth on leads to the
      // toast rather than to a rejected promise.
      const isOn = await bluetooth.enable().then(
        () => true,
        () => false,
      );
      if (!isOn) return showToast(SWITCH_ON, 'long');
      // The steps above wait for the user, who may have left this page meanwhile. Without this
      // check a scale page would open on top of wherever they are now; it also stops a second tap
      // whose checks finish after the first has navigated.
      if (!navigation.isFocused()) return;
    }
    navigation.navigate(route, {});
  };
  // The bridge is looked for before anything else, so nobody is asked for permissions for a scale
  // that can't be used here. The other scale doesn't need the bridge and calls `openScale`
  // directly.
  const openBridge = () => (scaleBridge.isThere() ? openScale('QuenbyDataView') : showAlert(NO_BRIDGE));
  const explain = () => setExplains(true);

  return (
    <View style={styles.page}>
      <ScreenHeader title="Weight Tracker" onBack={navigation.goBack} />
      <ScrollView contentContainerStyle={styles.cards}>
        {hasScales && (
          <>
            <ScaleCard title="Log via Quenby" onInfo={explain} onOpen={openBridge} />
            <ScaleCard
              title="Log via PowerMax BCA - 150"
              onInfo={explain}
              onOpen={() => openScale('BluetoothDevices')}
            />
          </>
        )}
        <Pressable accessibilityRole="button" onPress={() => navigation.navigate('Settings', {})}>
          <Card icon="heart-pulse" title={platform} line={`Sync your data via ${platform}`} />
        </Pressable>
        <Pressable
          accessibilityRole="button"
          onPress={() => navigation.navigate('DeviceReading', { screenName: 'DeviceReading', testName: 'weight' })}
        >
          <Card icon="pencil-outline" title="Manually" line="Log Manually" />
        </Pressable>
      </ScrollView>
      <WeightMethodolyPopup modalVisible={explains} onClose={() => setExplains(false)} />
      <PermissionPopup visible={restricted} onClose={() => setRestricted(false)} />
    </View>
  );
}

/**
 * In `cards`, `flexGrow` stretches the content to at least the height of the scroll view, which
 * lets `flex-end` push a short list to the bottom; a longer one still scrolls.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colorSchemes.paleGrey },
  cards: { flexGrow: 1, justifyContent: 'flex-end', gap: 14, padding: 20 },
  card: {
    minHeight: 88,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    padding: 16,
    borderRadius: 18,
    backgroundColor: colorSchemes.white,
    ...cardShadow,
  },
  words: { flex: 1, gap: 4 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { flexShrink: 1 },
  info: { width: 24, height: 24 },
  arrow: { borderRadius: 22 },
});
