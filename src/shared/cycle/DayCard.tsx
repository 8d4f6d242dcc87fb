/*
 * Draws the card around one day's content and puts what the day is into words, both from the same
 * kind of list of class names. The names arrive as plain strings, and one that isn't known here is
 * passed over in silence.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ViewStyle } from 'react-native';
import { CycleMarkPicture } from '@/assets/pictures/cycleMarks';
import type { CycleMark } from '@/assets/pictures/cycleMarks';
import type { DayClass } from '@/domain/cycle/cycles';
import { Colors, periodPink } from './colours';

/**
 * A class without an entry, such as 'selected', is left out of the spoken text: period, selected
 * and today together give "period day, today".
 */
const words: Partial<Record<DayClass, string>> = {
  period: 'period day',
  predicted: 'predicted period day',
  ovulation: 'ovulation day',
  fertile: 'fertile window',
  intimate: 'sexual activity',
  today: 'today',
};

/** What a day is, for a screen reader. */
export const meaningOf = (classes: readonly string[]) =>
  classes.flatMap((name) => words[name as DayClass] ?? []).join(', ');

/**
 * The pictures stand in this order, whatever the order of the day's classes, and one day can have
 * several.
 */
const marks: readonly [DayClass, CycleMark][] = [
  ['fertile', 'fertileWindowDotImage'],
  ['ovulation', 'ovulatinDayImage'],
  ['intimate', 'getSomeImage'],
];

interface DayCardProps {
  classes: readonly string[];
  style?: ViewStyle;
  children: ReactNode;
}

/** The card of one day, filled, framed and marked by what the day is. */
export function DayCard({ classes, style, children }: DayCardProps) {
  // Later styles win, so a day both predicted and selected has a dotted frame in blue, and a
  // period day's pink replaces a background given in `style`.
  const predicted = classes.includes('predicted');
  return (
    <View style={styles.day}>
      <View
        style={[
          styles.card,
          style,
          predicted && styles.predicted,
          classes.includes('selected') && styles.selected,
          classes.includes('period') && styles.period,
        ]}
      >
        <View style={styles.today}>
          {classes.includes('today') && <CycleMarkPicture name="selectedDateImage" size={8} />}
        </View>
        {children}
      </View>
      <View style={styles.marks}>
        {marks.map(([name, mark]) => classes.includes(name) && <CycleMarkPicture key={name} name={mark} size={15} />)}
      </View>
    </View>
  );
}

/**
 * The transparent border and the fixed heights of `today` and `marks` hold their room even when
 * empty, so that a day doesn't change size with its classes.
 */
const styles = StyleSheet.create({
  day: { alignSelf: 'stretch', alignItems: 'center' },
  card: {
    alignSelf: 'stretch',
    alignItems: 'center',
    borderWidth: 2,
    borderColor: 'transparent',
    backgroundColor: Colors.white,
    boxShadow: '0px 1px 4px rgba(30, 30, 80, 0.16)',
  },
  predicted: { borderStyle: 'dotted', borderColor: periodPink },
  selected: { borderColor: Colors.newThemeBlue },
  period: { backgroundColor: periodPink },
  today: { height: 8 },
  marks: { flexDirection: 'row', height: 15, marginTop: -6 },
});
