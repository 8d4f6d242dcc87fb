import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Logo } from '@/assets/pictures/logo';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { colorSchemes } from '@/components/theme';
import { useLate } from '@/components/useLate';
import { useOnFocus } from '@/components/useOnFocus';
import { platformKind } from '@/platform/device';
import { settings } from '@/platform/settings';
import { checkStoreVersion } from '@/platform/storeVersion';
import { openOutside } from '@/services/openOutside';

/** Both hold until the app is opened again, also when the page is built anew. */
let updateIsThere = false;
let updateCanWait = false;

/** Says that a newer app is in the store, when there is one. */
export function UpdateBanner() {
  const [isShown, setIsShown] = useState(false);
  const late = useLate(false);
  const show = () => setIsShown(updateIsThere && !updateCanWait);
  // On a slow line the answer is late each time: whoever comes back finds what it was.
  useOnFocus(show);
  const hear = useEffectEvent((isNeeded: boolean) => {
    updateIsThere = isNeeded;
    if (!late) show();
  });
  useEffect(() => {
    checkStoreVersion().then(
      (answer) => hear(answer?.isNeeded === true),
      () => undefined,
    );
  }, []);
  if (!isShown) return null;

  const dismiss = () => {
    updateCanWait = true;
    setIsShown(false);
  };
  return (
    <View style={styles.update}>
      <View style={styles.row}>
        <Logo width={68} height={32} />
        <CustomText desc="Get more with new update" h5 bold textColor={colorSchemes.white} style={styles.fill} />
      </View>
      <CustomText
        desc="We've enhanced the app, and added some new and exciting features!"
        p2
        regular
        textColor={colorSchemes.white}
      />
      <View style={styles.row}>
        <Button label="LATER" kind="link" colour={colorSchemes.white} onPress={dismiss} style={styles.fill} />
        <Button
          label="UPDATE NOW"
          kind="outlined"
          colour={colorSchemes.appThemeblue}
          onPress={() => openOutside(platformKind() === 'ios' ? settings.appStoreUrl : settings.playStoreUrl)}
          style={styles.fill}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  update: { gap: 10, padding: 18, borderRadius: 20, backgroundColor: colorSchemes.appThemeblue },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  fill: { flex: 1 },
});
