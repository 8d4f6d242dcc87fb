/*
 * Shows a scale's name and state as one pressable area, with a dots button beside it. Whether
 * `onForget` is given decides what that button does: with it a menu opens that offers connecting
 * and forgetting, without it the button acts just like the row. The open state of the menu is kept
 * here, while the actions belong to the parent.
 */
import { useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { IconButton } from '@/components/IconButton';
import { ListRow } from '@/components/lists/ListRow';
import { Popover } from '@/components/popups/Popover';
import { cardShadow, colorSchemes } from '@/components/theme';

interface ScaleRowProps {
  name: string;
  /** Such as "Connected". */
  state: string | undefined;
  onPress: () => void;
  /** Gives the row a menu. */
  onForget?: () => void;
}

/** A scale in the list: one that was just found, or one that is known. */
export function ScaleRow({ name, state, onPress, onForget }: ScaleRowProps) {
  // Ties the menu to the button: the popover takes this ref as its anchor.
  const dots = useRef<View>(null);
  const [isOpen, setOpen] = useState(false);
  // Wraps an action for use in the menu. The call during rendering only builds the handler; on a
  // press it closes the menu first, so that it isn't left open over whatever the action brings up.
  const close = (next: () => void) => () => {
    setOpen(false);
    next();
  };
  // The label drops an absent state, so a screen reader gets "Scale, Connected" or just "Scale",
  // without a trailing comma.
  return (
    <View style={styles.row}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={[name, state].filter(Boolean).join(', ')}
        onPress={onPress}
        style={styles.words}
      >
        <CustomText desc={name} h5 semibold textColor={colorSchemes.black} />
        {state && <CustomText desc={state} p2 regular textColor={colorSchemes.deepTavoGreen} />}
      </Pressable>
      <IconButton
        ref={dots}
        icon="dots-vertical"
        label={onForget ? `Menu of ${name}` : `Connect ${name}`}
        onPress={onForget ? () => setOpen(true) : onPress}
        style={styles.dots}
      />
      {onForget && (
        <Popover visible={isOpen} anchor={dots} onClose={() => setOpen(false)} side="below" width={180}>
          <ListRow title="Connect" onPress={close(onPress)} right={<View />} />
          <ListRow title="Forget Device" onPress={close(onForget)} right={<View />} />
        </Popover>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 16,
    backgroundColor: colorSchemes.white,
    ...cardShadow,
  },
  words: { flex: 1, minHeight: 60, justifyContent: 'center', gap: 2, paddingLeft: 18, paddingVertical: 10 },
  dots: { width: 48, height: 48 },
});
