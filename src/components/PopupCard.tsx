import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { CustomPopup } from './CustomPopup';
import { Icon } from './Icon';
import { TapOutside } from './TapOutside';
import { backdropColour, cardShadow, colorSchemes } from './theme';

interface PopupCardProps {
  visible: boolean;
  /** Draws a close mark. */
  onClose?: () => void;
  /** Called by a tap outside the card; without it such a tap does nothing. */
  onTapOutside?: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A white card in the middle of the dimmed screen. */
export function PopupCard({ visible, onClose, onTapOutside, style, children }: PopupCardProps) {
  return (
    <CustomPopup showPopup={visible} safearea>
      {() => (
        <View style={styles.backdrop}>
          {onTapOutside && <TapOutside onPress={onTapOutside} />}
          <View style={[styles.card, onClose && styles.belowClose, style]}>
            {onClose && (
              <Pressable accessibilityRole="button" accessibilityLabel="Close" onPress={onClose} style={styles.close}>
                <Icon name="close" size={26} />
              </Pressable>
            )}
            {children}
          </View>
        </View>
      )}
    </CustomPopup>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: 'center', padding: 20, backgroundColor: backdropColour },
  card: {
    alignItems: 'center',
    gap: 18,
    maxHeight: '85%',
    padding: 24,
    borderRadius: 24,
    backgroundColor: colorSchemes.white,
    ...cardShadow,
  },
  belowClose: { paddingTop: 44 },
  close: {
    position: 'absolute',
    top: 8,
    right: 8,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    zIndex: 1,
  },
});
