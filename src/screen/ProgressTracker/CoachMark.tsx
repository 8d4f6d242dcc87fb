import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useAppWindow } from '@/components/appWindow';
import { CustomPopup } from '@/components/popups/CustomPopup';
import { CustomText } from '@/components/CustomText';
import { colorSchemes } from '@/components/theme';

interface CoachMarkProps {
  /** Where the rings begin in the window, and the bubble ends. */
  top: number;
  onDismiss: () => void;
  /** The rings, which stay bright. */
  children: ReactNode;
}

/** Points at the rings, once in the life of an installation. */
export function CoachMark({ top, onDismiss, children }: CoachMarkProps) {
  const { width } = useAppWindow();
  return (
    <CustomPopup showPopup safearea handleCloseModal={onDismiss}>
      {() => (
        <Pressable accessibilityRole="button" accessibilityLabel="Got it" onPress={onDismiss} style={styles.dimmed}>
          <View style={[styles.place, { height: Math.max(top, 90) }]}>
            <View style={[styles.bubble, { width: width * 0.6 }]}>
              <CustomText
                desc="This is your progress indicator. Track it here"
                p1
                bold
                center
                textColor={colorSchemes.black}
              />
            </View>
            <View style={styles.arrow} />
          </View>
          <View aria-hidden style={[styles.rings, { top }]}>
            {children}
          </View>
        </Pressable>
      )}
    </CustomPopup>
  );
}

const styles = StyleSheet.create({
  dimmed: { flex: 1, backgroundColor: 'rgba(0,0,0,0.7)' },
  place: { alignSelf: 'center', alignItems: 'center', justifyContent: 'flex-end' },
  rings: { position: 'absolute', left: 0, right: 0 },
  bubble: { padding: 14, borderRadius: 14, backgroundColor: colorSchemes.white },
  arrow: {
    borderLeftWidth: 15,
    borderRightWidth: 15,
    borderTopWidth: 18,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
    borderTopColor: colorSchemes.white,
  },
});
