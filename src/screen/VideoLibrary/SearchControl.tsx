import { StyleSheet } from 'react-native';
import { IconButton } from '@/components/IconButton';
import { colorSchemes } from '@/components/theme';

/** Opens the search of the library, at the right of its headers. */
export const SearchControl = ({ onPress }: { onPress: () => void }) => (
  <IconButton
    icon="magnify"
    label="Search the library"
    size={28}
    colour={colorSchemes.appThemeblue}
    onPress={onPress}
    style={styles.control}
  />
);

const styles = StyleSheet.create({
  control: { width: 46, height: 46, borderRadius: 23, backgroundColor: colorSchemes.white },
});
