import { Pressable, StyleSheet } from 'react-native';
import { Icon } from '@/components/Icon';
import { colorSchemes } from '@/components/theme';

/** Opens the search of the library, at the right of its headers. */
export const SearchControl = ({ onPress }: { onPress: () => void }) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel="Search the library"
    onPress={onPress}
    style={styles.control}
  >
    <Icon name="magnify" size={28} colour={colorSchemes.appThemeblue} />
  </Pressable>
);

const styles = StyleSheet.create({
  control: {
    width: 46,
    height: 46,
    borderRadius: 23,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colorSchemes.white,
  },
});
