import { StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { colorSchemes } from '@/components/theme';
import { isGoal } from '@/domain/day/planGoals';

interface SliderComponentProps {
  /** What the scale measures, for people who hear it. */
  label: string;
  minValue: number;
  maxValue: number;
  baseValue: number;
  actualValue: number;
  /** The number above the mark; without one it says so. */
  data: number | undefined;
  /** 1 where the plan names none. */
  GoalValue: number;
  /** Stands after each number. */
  suffix?: string;
  minimumColor: string;
  maximumColor: string;
}

/** A scale that shows where somebody stands between a baseline and a goal. It can't be moved. */
export function SliderComponent({
  label,
  minValue,
  maxValue,
  baseValue,
  actualValue,
  data,
  GoalValue,
  suffix = '',
  minimumColor,
  maximumColor,
}: SliderComponentProps) {
  /** How far along the scale a value lies; marks stay within it, and the number says the true value. */
  const at = (value: number): `${number}%` => {
    const share = (Math.trunc(value) - minValue) / (maxValue - minValue);
    return `${Math.min(Math.max(share, 0), 1) * 100}%`;
  };
  const text = data === undefined ? 'No Data' : `${Math.trunc(data)}${suffix}`;
  const [reached, base, goal] = [at(actualValue), at(baseValue), at(GoalValue)];
  const hasGoal = isGoal(GoalValue);
  return (
    <View
      accessible
      accessibilityRole="image"
      accessibilityLabel={`${label}: ${text}, baseline ${baseValue}${suffix}${hasGoal ? `, goal ${GoalValue}${suffix}` : ''}`}
      style={styles.box}
    >
      <View style={styles.scale}>
        <View style={[styles.track, { backgroundColor: maximumColor }]} />
        <View style={[styles.track, { right: undefined, width: reached, backgroundColor: minimumColor }]} />
        <View style={[styles.place, { left: reached }]}>
          <CustomText
            desc={text}
            p1
            bold
            center
            textColor={colorSchemes.black}
            style={[styles.number, data === undefined && styles.words]}
          />
          <View style={[styles.thumb, { backgroundColor: minimumColor }]} />
        </View>
        <View style={[styles.place, { left: base }]}>
          <View style={[styles.base, styles.onTrack]} />
        </View>
        {hasGoal && (
          <View style={[styles.place, { left: goal }]}>
            <View style={styles.goal}>
              <Icon name="flag-checkered" size={26} colour={colorSchemes.qvSangria} />
            </View>
          </View>
        )}
      </View>
      <View style={styles.legend}>
        <View style={styles.entry}>
          <View style={styles.base} />
          <CustomText desc={`Baseline : ${baseValue}${suffix}`} p3 bold textColor={colorSchemes.black} />
        </View>
        {hasGoal && (
          <View style={styles.entry}>
            <Icon name="flag-checkered" size={20} colour={colorSchemes.qvSangria} />
            <CustomText desc={`Goal : ${GoalValue}${suffix}`} p3 bold textColor={colorSchemes.black} />
          </View>
        )}
      </View>
    </View>
  );
}

const WIDE = 80;

const styles = StyleSheet.create({
  box: { gap: 8 },
  scale: { height: 74, marginHorizontal: 16 },
  track: { position: 'absolute', left: 0, right: 0, top: 44, height: 11, borderRadius: 6 },
  place: { position: 'absolute', top: 0, bottom: 0, width: WIDE, marginLeft: -WIDE / 2, alignItems: 'center' },
  number: { position: 'absolute', top: 0 },
  /** They begin above the mark: centred on it, they would touch the card's edge. */
  words: { left: WIDE / 2 - 12, width: WIDE, textAlign: 'left' },
  thumb: { position: 'absolute', top: 37, width: 25, height: 25, borderRadius: 13 },
  base: {
    width: 17,
    height: 17,
    borderRadius: 9,
    borderWidth: 2,
    borderColor: colorSchemes.greyBlack,
    backgroundColor: colorSchemes.white,
  },
  onTrack: { marginTop: 41 },
  goal: { marginTop: 23 },
  legend: { flexDirection: 'row', justifyContent: 'space-between', flexWrap: 'wrap', gap: 8 },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
