import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { inputScales } from '@/components/pickers/rulerScales';
import { ScaleEnumB, ScaleMeterBlack } from '@/components/pickers/ScaleMeterBlack';
import { colorSchemes } from '@/components/theme';
import { Path, Svg } from '@/components/vector';
import type { Measure } from '@/domain/assessments/measures';

interface MeasurePageProps<Held> {
  /** "Height", for screen readers. */
  name: string;
  picture?: ReactNode;
  question: string;
  measure: Measure<Held>;
  held: Held;
  /** Called only for what a hand has set: neither the ruler's own way to its start nor another unit changes a measure. */
  onChange: (held: Held) => void;
  /** Which of the measure's two units is shown. */
  unit: 0 | 1;
  onUnit: (unit: 0 | 1) => void;
  /** How many ticks the ruler of each unit has, where it ends before its scale does. */
  ticks?: readonly [number, number];
}

/** One measure of the body: picture, question, value, ruler and a switch for its unit. */
export function MeasurePage<Held>({
  name,
  picture,
  question,
  measure,
  held,
  onChange,
  unit,
  onUnit,
  ticks,
}: MeasurePageProps<Held>) {
  const { ruler, opensAt, shown, read } = measure[unit];
  const { start, count } = inputScales[ScaleEnumB[ruler]];
  // What lies beyond the ruler rests at its nearer end.
  const index = Math.min(opensAt(held), start + Math.min(count, ticks?.[unit] ?? count) - 1);
  return (
    <View style={styles.page}>
      {picture}
      <CustomText accessibilityRole="header" desc={question} h4 semibold center textColor={colorSchemes.white} />
      <View style={styles.pointed}>
        <View style={styles.value}>
          <CustomText desc={shown(held).join(' ')} h3 bold textColor={colorSchemes.appThemeblue} />
        </View>
        <Svg width={20} height={10} viewBox="0 0 20 10">
          <Path d="M0 0h20L10 10z" fill={colorSchemes.white} />
        </Svg>
      </View>
      <View style={styles.ruler}>
        <ScaleMeterBlack
          key={ruler}
          scaleType={ScaleEnumB[ruler]}
          secondTime
          MaxValue={ticks?.[unit]}
          heightIndex={index}
          weightIndex={index}
          waistIndex={index}
          accessibilityLabel={name}
          onChoose={(value) => {
            const set = read(value);
            if (set !== undefined) onChange(set);
          }}
        />
      </View>
      <View accessibilityRole="radiogroup" style={styles.units}>
        {([0, 1] as const).map((one) => (
          <Pressable
            key={one}
            accessibilityRole="radio"
            accessibilityLabel={measure[one].name}
            aria-checked={one === unit}
            onPress={() => onUnit(one)}
            style={[styles.unit, one === unit && styles.chosen]}
          >
            <CustomText desc={measure[one].name} h5 bold textColor={colorSchemes.white} />
          </Pressable>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // Without a width of its own the page would grow as wide as its ruler is long.
  page: { alignSelf: 'stretch', alignItems: 'center', gap: 16 },
  pointed: { alignItems: 'center' },
  value: {
    minWidth: 130,
    paddingHorizontal: 20,
    paddingVertical: 8,
    alignItems: 'center',
    borderRadius: 16,
    backgroundColor: colorSchemes.white,
  },
  ruler: { alignSelf: 'stretch' },
  units: { flexDirection: 'row', overflow: 'hidden', borderRadius: 22 },
  unit: {
    width: 72,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colorSchemes.sliderBlue,
  },
  chosen: { backgroundColor: '#666DC7' },
});
