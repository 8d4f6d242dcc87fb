import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { IconButton } from '@/components/IconButton';
import { Colors } from '@/shared/cycle/colours';
import { CustomImage } from './getImages';
import type { CycleImage } from './getImages';
import { card } from './card';

const entries: readonly (readonly [CycleImage, string])[] = [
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
        {entries.slice(0, expanded ? 6 : 4).map(([image, text]) => (
          <View key={image} style={styles.entry}>
            <CustomImage source={image} size={12} />
            <CustomText desc={text} p3 regular textColor={Colors.stormGrey} style={styles.text} />
          </View>
        ))}
      </View>
      <IconButton
        icon={expanded ? 'chevron-up' : 'chevron-left'}
        label={expanded ? 'Show fewer marks' : 'Show all marks'}
        colour={Colors.newThemeBlue}
        onPress={() => setExpanded(!expanded)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  legend: { flexDirection: 'row', alignItems: 'center', paddingRight: 0 },
  entries: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', rowGap: 8 },
  entry: { width: '50%', flexDirection: 'row', alignItems: 'center', gap: 6, paddingRight: 6 },
  text: { flex: 1 },
});
