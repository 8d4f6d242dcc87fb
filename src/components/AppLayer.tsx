import type { ReactNode } from 'react';
import { Modal, Platform, StyleSheet, View } from 'react-native';
import { APP_MAXIMUM_WIDTH } from './appWindow';
import { useTopmostLayer } from './layers';
import { Notices } from './Notices';

export interface AppLayerProps {
  visible: boolean;
  /** Called when the phone's back button or Escape asks the layer to close. */
  onRequestClose?: () => void;
  animation?: 'slide' | 'fade' | 'none';
  children: ReactNode;
}

/** A transparent layer over the whole app; what lies behind it takes no touches. */
export function AppLayer({ visible, onRequestClose, animation = 'slide', children }: AppLayerProps) {
  const topmost = useTopmostLayer(visible);
  return (
    <Modal
      visible={visible}
      transparent
      statusBarTranslucent
      animationType={animation}
      onRequestClose={() => onRequestClose?.()}
    >
      <View style={styles.frame}>
        {children}
        {topmost && <Notices />}
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  frame: {
    flex: 1,
    width: '100%',
    alignSelf: 'center',
    ...(Platform.OS === 'web' && { maxWidth: APP_MAXIMUM_WIDTH }),
  },
});
