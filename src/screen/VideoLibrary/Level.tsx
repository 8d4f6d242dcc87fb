import { StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { colorSchemes } from '@/components/theme';
import type { Level } from '@/domain/media/library';

const bars: Record<Level, { width: number; backgroundColor: string }> = {
  basic: { width: 25, backgroundColor: colorSchemes.greenishTeal },
  intermediate: { width: 51, backgroundColor: colorSchemes.orangeYellow },
  advanced: { width: 77, backgroundColor: colorSchemes.orangeish },
  pro: { width: 103, backgroundColor: colorSchemes.wateronTwo },
};

/** A bar that grows with the level. */
export const LevelBar = ({ level, widest = 103 }: { level: Level; widest?: number }) => (
  <View style={[styles.bar, bars[level], { width: Math.min(bars[level].width, widest) }]} />
);

/** The level as the library writes it, with its bar if it is one of the four. */
export function LevelLine({
  text,
  level,
  colour = colorSchemes.brownishGrey,
}: {
  text?: string;
  level?: Level | null;
  colour?: string;
}) {
  if (!text) return null;
  return (
    <View style={styles.line}>
      <CustomText desc={text} p3 regular textColor={colour} />
      {level && <LevelBar level={level} />}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', gap: 8 },
  bar: { height: 4, borderRadius: 2 },
});
