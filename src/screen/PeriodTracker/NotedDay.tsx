import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { LoadFailure } from '@/components/LoadFailure';
import { Icon } from '@/components/Icon';
import { IconButton } from '@/components/IconButton';
import { Spinner } from '@/components/Spinner';
import type { Loaded } from '@/components/useLoaded';
import { countNonEmptyValues, showSymptomsAnswers } from '@/domain/cycle/cycleTexts';
import type { PeriodDayLog } from '@/services/records';
import { Colors } from '@/shared/cycle/colours';
import { CustomImage } from './getImages';
import { card } from './card';

interface DaySummaryProps {
  log: Loaded<PeriodDayLog>;
  /** Until it is known whether the day is one of a period, which the log asks about. */
  waits: boolean;
  onOpen: () => void;
}

/** More than this isn't shown at once. */
const FEW = 6;

/** What was noted about the day, and the way to note it. */
export function NotedDay({ log: { value, failure, reload }, waits, onOpen }: DaySummaryProps) {
  const [expanded, setExpanded] = useState(false);
  // What is held from before may have been changed since.
  if (failure !== undefined) {
    return (
      <View style={card}>
        <LoadFailure small text="What you noted couldn't be loaded." colour={Colors.newThemeBlue} onRetry={reload} />
      </View>
    );
  }
  if (!value || waits) {
    return (
      <View style={card}>
        <Spinner size="small" />
      </View>
    );
  }

  const rows = showSymptomsAnswers(value);
  if (rows.length === 0) {
    return (
      <Pressable accessibilityRole="button" onPress={onOpen} style={[card, styles.row]}>
        <Icon name="emoticon-happy-outline" size={24} colour={Colors.newThemeBlue} />
        <CustomText desc="How does your body feel today?" h5 bold textColor={Colors.newThemeBlue} style={styles.text} />
      </Pressable>
    );
  }
  const long = countNonEmptyValues(value) > FEW;
  return (
    <View style={card}>
      <View style={styles.summary}>
        <View style={styles.text}>
          {rows.map(({ category, text }) => (
            <View key={category} style={styles.line}>
              <CustomText desc={`${category}:`} p2 semibold textColor={Colors.stormGrey} style={styles.category} />
              <CustomText
                desc={text}
                p2
                semibold
                numberOfLines={long && !expanded ? 1 : 0}
                textColor={Colors.newThemeBlue}
                style={styles.text}
              />
            </View>
          ))}
        </View>
        <IconButton
          icon="pencil-outline"
          label="Change what you noted"
          size={26}
          colour={Colors.newThemeBlue}
          onPress={onOpen}
        />
      </View>
      {long && (
        <Pressable accessibilityRole="button" onPress={() => setExpanded(!expanded)} style={styles.more}>
          <CustomText desc={expanded ? 'Less' : 'More'} p2 bold textColor={Colors.newThemeBlue} />
          <CustomImage source={expanded ? 'upArrowImage' : 'downArrowImage'} size={20} />
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 60, flexDirection: 'row', alignItems: 'center', gap: 12 },
  text: { flex: 1 },
  summary: { flexDirection: 'row' },
  line: { flexDirection: 'row', gap: 10, paddingVertical: 2 },
  category: { width: '28%', textAlign: 'right' },
  more: { minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4 },
});
