import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { IconButton } from '@/components/IconButton';
import { Popover } from '@/components/popups/Popover';
import { colorSchemes } from '@/components/theme';

export const NEED_ATTENTION = 'Need Immediate Attention';

/** Explains "NIA" below it: what it speaks of stands above. */
export function AttentionMark() {
  const mark = useRef<View>(null);
  const [explains, setExplains] = useState(false);
  return (
    <>
      <IconButton
        ref={mark}
        icon="information-outline"
        label="What NIA means"
        size={18}
        colour={colorSchemes.greyBlack}
        hitSlop={10}
        onPress={() => setExplains(true)}
        style={styles.mark}
      />
      <Popover visible={explains} anchor={mark} side="below" onClose={() => setExplains(false)}>
        <CustomText desc={NEED_ATTENTION} p2 regular center textColor={colorSchemes.black} style={styles.words} />
      </Popover>
    </>
  );
}

const styles = StyleSheet.create({
  mark: { width: 24, height: 24 },
  words: { padding: 16 },
});
