import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { cardShadow, colorSchemes } from '@/components/theme';

interface TileProps {
  name: string | undefined;
  /** Stands under the name. */
  detail?: string;
  picture: ReactNode;
  onPress: () => void;
}

/** One of two in a row: a picture with its name. */
export function Tile({ name, detail, picture, onPress }: TileProps) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={detail === undefined ? name : `${name}, ${detail}`}
      onPress={onPress}
      style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
    >
      {picture}
      <CustomText desc={name} p1 bold center textColor={colorSchemes.blackTwo} style={styles.name} />
      {detail !== undefined && <CustomText desc={detail} p3 regular center textColor={colorSchemes.brownishGrey} />}
    </Pressable>
  );
}

/** The grid that tiles stand in. */
export const tileGrid = { flexDirection: 'row', flexWrap: 'wrap', rowGap: 18, paddingVertical: 20 } as const;

const styles = StyleSheet.create({
  tile: {
    width: '42%',
    marginLeft: '5.3%',
    paddingBottom: 12,
    gap: 2,
    borderRadius: 20,
    overflow: 'hidden',
    backgroundColor: colorSchemes.white,
    ...cardShadow,
  },
  name: { paddingHorizontal: 8 },
  pressed: { opacity: 0.8 },
});
