import { Image, Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '@/components/Icon';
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
    <Pressable accessibilityRole="button" accessibilityLabel={label} onPress={onPress} style={styles.mark}>
      <Icon name={icon} size={22} colour={colorSchemes.white} />
    </Pressable>
  </View>
);

const styles = StyleSheet.create({
  frame: { alignSelf: 'stretch', height: 210 },
  picture: { flex: 1, borderRadius: 18 },
  mark: {
    position: 'absolute',
    top: 10,
    right: 10,
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colorSchemes.topaz,
  },
});
