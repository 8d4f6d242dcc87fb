import { Image, StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/IconButton';
import type { IconName } from '@/components/Icon';
import { colorSchemes } from '@/components/theme';

interface FoodPhotoProps {
  uri: string;
  icon: IconName;
  /** What the mark at the corner does. */
  label: string;
  onPress: () => void;
}

/** The chosen picture, with a mark that takes it away again. */
export const FoodPhoto = ({ uri, icon, label, onPress }: FoodPhotoProps) => (
  <View style={styles.frame}>
    <Image source={{ uri }} accessibilityLabel="Your photo" resizeMode="cover" style={styles.picture} />
    <IconButton icon={icon} label={label} size={22} colour={colorSchemes.white} onPress={onPress} style={styles.mark} />
  </View>
);

const styles = StyleSheet.create({
  frame: { alignSelf: 'stretch', height: 210 },
  picture: { flex: 1, borderRadius: 18 },
  mark: { position: 'absolute', top: 10, right: 10, borderRadius: 22, backgroundColor: colorSchemes.topaz },
});
