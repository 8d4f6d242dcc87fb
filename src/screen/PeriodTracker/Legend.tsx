import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { CycleMarkPicture } from '@/assets/pictures/cycleMarks';
import type { CycleMark } from '@/assets/pictures/cycleMarks';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { Colors } from '@/shared/cycle/colours';
import { card } from './card';

const entries: readonly (readonly [CycleMark, string])[] = [
  ['periodDayImage', 'Period Days'],
  ['ovulatinDayImage', 'Ovulation Day'],
  ['predictedPeriodImage', 'Predicted Period Days'],
  ['fertileWindowDotImage', 'Fertile window'],
  ['selectedDateImage', 'Today'],
  ['getSomeImage', 'Sexual activity'],
];

/** What the marks of the days mean. */
export function Legend() {
  const [expanded, setExpanded] = useState(false);
  return (
    <View style={[card, styles.legend]}>
      <View style={styles.entries}>
        {entries.slice(0, expanded ? 6 : 4).map(([mark, text]) => (
          <View key={mark} style={styles.entry}>
            <CycleMarkPicture name={mark} size={12} />
            <CustomText desc={text} p3 regular textColor={Colors.stormGrey} style={styles.text} />
          </View>
        ))}
      </View>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={expanded ? 'Show fewer marks' : 'Show all marks'}
        onPress={() => setExpanded(!expanded)}
        style={styles.arrow}
      >
        <Icon name={expanded ? 'chevron-up' : 'chevron-left'} size={24} colour={Colors.newThemeBlue} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  legend: { flexDirection: 'row', alignItems: 'center', paddingRight: 0 },
  entries: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', rowGap: 8 },
  entry: { width: '50%', flexDirection: 'row', alignItems: 'center', gap: 6, paddingRight: 6 },
  text: { flex: 1 },
  arrow: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
