import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { ScreenHeader } from '@/components/ScreenHeader';
import { colorSchemes } from '@/components/theme';
import { nfcReader } from '@/platform/nfc';
import type { Tag } from '@/platform/nfc';
import { useAppNavigation } from '@/routes';
import { showAlert } from '@/services/notices';
import { NfcOff } from '@/shared/glucoseSensor/NfcOff';
import { useNfcState } from './useNfcState';

/** Says whether the phone can read tags, and opens each one that it finds. */
export default function TagReader() {
  const navigation = useAppNavigation();
  const [nfc, checkAgain] = useNfcState(() => showAlert('ERROR', 'fail to init NFC'));
  const supported = nfc === 'on' || nfc === 'off';

  const open = useEffectEvent((tag: Tag) => navigation.navigate('TagDetailScreen', { tag }));
  useEffect(() => {
    if (!supported) return;
    void nfcReader.launchTag().then((tag) => tag && open(tag));
    return nfcReader.onTag((tag) => open(tag));
  }, [supported]);

  return (
    <View style={styles.page}>
      <ScreenHeader onBack={navigation.goBack} />
      <View style={styles.content}>
        {nfc === 'off' && <NfcOff onCheckAgain={checkAgain} />}
        {!supported && (
          <CustomText desc="NFC not supported in your device" h5 regular center textColor={colorSchemes.black} />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colorSchemes.white },
  content: { padding: 24 },
});
