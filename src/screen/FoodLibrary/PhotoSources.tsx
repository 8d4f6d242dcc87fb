import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { useFileSources } from '@/shared/files/useFileSources';

/** Pictures of food are made smaller, to so many pixels along their longer side. */
const LONGEST_SIDE = 700;

/** The two ways to a picture of a meal. */
export function PhotoSources({ onChosen, large = false }: { onChosen: (uri: string) => void; large?: boolean }) {
  const open = useFileSources({ onChosen: ({ uri }) => onChosen(uri), picture: { longestSide: LONGEST_SIDE } });
  const style = [styles.source, large && styles.large];
  return (
    <View style={[styles.sources, large && styles.below]}>
      <Button label="Capture Photo" icon="camera" kind="outlined" onPress={open.camera} style={style} />
      <Button label="Upload Photo" icon="image-outline" kind="outlined" onPress={open.gallery} style={style} />
    </View>
  );
}

const styles = StyleSheet.create({
  sources: { flexDirection: 'row', gap: 12 },
  below: { flexDirection: 'column', gap: 24 },
  source: { flex: 1, minHeight: 92, flexDirection: 'column', gap: 4, paddingHorizontal: 6, borderRadius: 18 },
  large: { flex: 0, minHeight: 150 },
});
