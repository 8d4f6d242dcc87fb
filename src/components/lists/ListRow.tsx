import { useId } from 'react';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { CustomText } from '../CustomText';
import { Icon } from '../Icon';
import { colorSchemes } from '../theme';

interface ListRowProps {
  title: string;
  detail?: string;
  /** Makes the title a heading of what the row folds out. */
  underlined?: boolean;
  left?: ReactNode;
  /** In place of the arrow that a row with `onPress` shows. */
  right?: ReactNode;
  onPress?: () => void;
  /** For a row that folds out what stands below it: whether it is open. */
  expanded?: boolean;
}

const arrowOf = (expanded: boolean | undefined) =>
  expanded === undefined ? 'chevron-right' : expanded ? 'chevron-up' : 'chevron-down';

export function ListRow({ title, detail, underlined = false, left, right, onPress, expanded }: ListRowProps) {
  const id = useId();
  const content = (
    <>
      {left}
      <View style={styles.texts}>
        <CustomText
          desc={title}
          h5
          semibold
          bold={underlined}
          textColor={colorSchemes.blackTwo}
          style={underlined && styles.underlined}
        />
        {detail !== undefined && <CustomText desc={detail} p2 regular textColor={colorSchemes.brownishGrey} />}
      </View>
      {right ?? (onPress && <Icon name={arrowOf(expanded)} colour={colorSchemes.buttonBlack} />)}
    </>
  );
  if (!onPress) return <View style={styles.row}>{content}</View>;
  return (
    <Pressable
      // The second tap of a quick pair doesn't fold in again what the first has opened.
      nativeID={expanded ? id : undefined}
      accessibilityRole="button"
      accessibilityLabel={detail === undefined ? title : `${title}, ${detail}`}
      aria-expanded={expanded}
      onPress={onPress}
      style={({ pressed }) => [styles.row, expanded && styles.open, pressed && styles.pressed]}
    >
      {content}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingHorizontal: 16,
    paddingVertical: 10,
    backgroundColor: colorSchemes.white,
  },
  texts: { flex: 1, gap: 2 },
  underlined: { textDecorationLine: 'underline' },
  open: { backgroundColor: colorSchemes.excerciseGrey2 },
  pressed: { backgroundColor: colorSchemes.iceBlue },
});
