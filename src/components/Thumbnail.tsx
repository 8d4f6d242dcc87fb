import { Image, StyleSheet, View } from 'react-native';
import type { ImageSourcePropType } from 'react-native';

interface ThumbnailProps {
  /** A network address, or a picture carried in the app. */
  source: string | ImageSourcePropType;
  accessibilityLabel?: string;
}

/** A small round picture for lists and cards. */
export function Thumbnail({ source, accessibilityLabel }: ThumbnailProps) {
  return (
    <View style={styles.box}>
      <Image
        source={typeof source === 'string' ? { uri: source } : source}
        accessibilityLabel={accessibilityLabel}
        resizeMode="cover"
        style={styles.picture}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { borderRadius: 8, overflow: 'hidden' },
  picture: { width: 50, height: 50, borderRadius: 100 },
});
