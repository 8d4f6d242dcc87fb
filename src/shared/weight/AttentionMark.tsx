import { useRef, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import type { View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { Popover } from '@/components/Popover';
import { colorSchemes } from '@/components/theme';

export const NEED_ATTENTION = 'Need Immediate Attention';

/** Explains "NIA" where it stands. */
export function AttentionMark() {
  const mark = useRef<View>(null);
  const [explains, setExplains] = useState(false);
  return (
    <>
      <Pressable
        ref={mark}
        accessibilityRole="button"
        accessibilityLabel="What NIA means"
        hitSlop={10}
        onPress={() => setExplains(true)}
        style={styles.mark}
      >
        <Icon name="information-outline" size={18} colour={colorSchemes.greyBlack} />
      </Pressable>
      <Popover visible={explains} anchor={mark} onClose={() => setExplains(false)}>
        <CustomText desc={NEED_ATTENTION} p2 regular center textColor={colorSchemes.black} style={styles.words} />
      </Popover>
    </>
  );
}

const styles = StyleSheet.create({
  mark: { minWidth: 24, minHeight: 24, alignItems: 'center', justifyContent: 'center' },
  words: { padding: 16 },
});
