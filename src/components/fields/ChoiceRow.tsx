import { Pressable, StyleSheet } from 'react-native';
import { CustomText } from '../CustomText';
import { Icon } from '../Icon';
import { colorSchemes } from '../theme';

export const CHOICE_ROW_HEIGHT = 56;

interface ChoiceRowProps {
  name: string;
  chosen: boolean;
  onPress: () => void;
}

/** One of several things to tick. */
export function ChoiceRow({ name, chosen, onPress }: ChoiceRowProps) {
  return (
    <Pressable
      accessibilityRole="checkbox"
      accessibilityLabel={name}
      aria-checked={chosen}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <CustomText desc={name} h5 regular numberOfLines={2} textColor={colorSchemes.black} style={styles.name} />
      <Icon
        name={chosen ? 'checkbox-marked' : 'checkbox-blank-outline'}
        size={26}
        colour={chosen ? colorSchemes.appButtonTheme : colorSchemes.buttonBlack}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    height: CHOICE_ROW_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 20,
    backgroundColor: colorSchemes.white,
  },
  pressed: { backgroundColor: colorSchemes.iceBlue },
  name: { flex: 1 },
});
