import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { onConnectivityChange } from '@/platform/connectivity';
import { useAppWindow } from './appWindow';
import { CustomText } from './CustomText';
import { backdropColour, colorSchemes } from './theme';

interface NetworkProps {
  refresh: () => unknown;
}

/** Lets a screen load its data when it opens and again each time a lost connection is back. */
export function Network({ refresh }: NetworkProps) {
  const [offline, setOffline] = useState(false);
  const load = useEffectEvent(() => {
    refresh();
  });
  useEffect(() => onConnectivityChange((connected) => setOffline(!connected)), []);
  useEffect(() => {
    if (!offline) load();
  }, [offline]);
  return <View />;
}

interface AlertModalProps {
  modalVisible: boolean;
  isOffline: () => void;
}

/** Offers to try again while there is no connection. */
export function AlertModal({ modalVisible, isOffline }: AlertModalProps) {
  const { width } = useAppWindow();
  if (!modalVisible) return null;
  return (
    <View style={[styles.backdrop, { width }]}>
      <View style={styles.panel}>
        <Pressable accessibilityRole="button" accessibilityLabel="Retry" onPress={isOffline} style={styles.retry}>
          <CustomText desc="Retry" p2 textColor={colorSchemes.white} />
        </Pressable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: 'flex-end', backgroundColor: backdropColour },
  panel: { alignItems: 'center', padding: 20, backgroundColor: colorSchemes.white },
  retry: {
    minHeight: 48,
    justifyContent: 'center',
    paddingHorizontal: 48,
    borderRadius: 24,
    backgroundColor: colorSchemes.appButtonTheme,
  },
});
