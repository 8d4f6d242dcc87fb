/*
 * Sends user data to the native scale bridge and prints the fields that come back. Mounting starts
 * a listener and then a scan with fixed values; the retry button scans again with the values from
 * the route. Each result replaces the previous one as a whole, so a field that is missing from the
 * newest shows as empty. Without the bridge the page still opens, with labels alone.
 */
import { useEffect, useState } from 'react';
import { Button, ScrollView, StyleSheet, Text, View } from 'react-native';
import { ScreenHeader } from '@/components/ScreenHeader';
import { colorSchemes } from '@/components/theme';
import { platformKind } from '@/platform/device';
import { scaleBridge } from '@/platform/scaleBridge';
import type { BridgeResult } from '@/platform/scaleBridge';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { showAlert } from '@/services/notices';

/**
 * The order here is the order on screen. The `keyof` type makes a misspelled field fail to
 * compile. A value of 0 is printed, as just null and undefined turn into an empty text.
 */
const rows: readonly [label: string, field: keyof BridgeResult][] = [
  ['Body BMI : ', 'body_bmi'],
  ['Body BMR : ', 'body_bmr'],
  ['Body Weight : ', 'body_weight'],
  ['Body Fat Ratio : ', 'body_fat_ratio'],
  ['Body Muscle : ', 'body_muscle'],
  ['Body Fat : ', 'body_fat'],
  ['Muscle Weight : ', 'muscle_weight'],
  ['Bone Mass : ', 'bone_mass'],
  ['Water Content : ', 'water_content'],
  ['Device Name : ', 'name'],
  ['Device Address : ', 'device_address'],
];

/** The scale's maker spells the key so. */
const common = { userId: '1', dateofbrith: '1990-06-01' };

/** Looks for the scale; a build without its part shows empty rows. */
function scan(user: object) {
  if (scaleBridge.isThere()) scaleBridge.quenbyDeviceScan({ ...common, ...user });
}

/** Shows what the scale tells of a test user. */
export default function BridgeTrial() {
  const navigation = useAppNavigation();
  const { ageValue, heightValue, genderValue, version } = useRouteParameters('DataViewV2');
  const [result, setResult] = useState<BridgeResult>({});

  // The listener is set before the scan so that an early result is not missed. Leaving removes it
  // first and then stops the scan, so no late result reaches the page.
  useEffect(() => {
    if (!scaleBridge.isThere()) return;
    // Lives as long as the effect, so repeated results with status -1 raise one alert per visit
    // and not one each. On Android the alert is not shown at all.
    let toldPermission = false;
    const stopListening = scaleBridge.onResult((next) => {
      setResult(next);
      if (next.status !== -1 || platformKind() === 'android' || toldPermission) return;
      toldPermission = true;
      showAlert('Please enable bluetooth permission in app settings');
    });
    scan({ age: 32, height: 172, gender: 'Male' });
    return () => {
      stopListening();
      scaleBridge.stopQuenbyDeviceScan();
    };
  }, []);

  // The old result is cleared first, so that its figures are not taken for the new scan's. The age
  // is cut to a whole number, "32.7" becoming 32, and a text that is no number becomes NaN; height
  // and gender go through as they came.
  const tryAgain = () => {
    setResult({});
    scan({ age: Math.trunc(Number(ageValue)), height: heightValue, gender: genderValue });
  };

  return (
    <View style={styles.page}>
      <ScreenHeader title="Quenby" onBack={navigation.goBack} />
      <ScrollView contentContainerStyle={styles.rows}>
        {rows.map(([label, field]) => (
          <Text key={field}>{`${label}${result[field] ?? ''}`}</Text>
        ))}
        {version === 2 && <Button title="Try Again" onPress={tryAgain} />}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colorSchemes.white },
  rows: { gap: 12, padding: 20 },
});
