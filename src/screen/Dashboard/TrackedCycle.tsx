/*
 * Shows a strip of days with the participant's cycle marks, under a button that opens the tracker.
 * One date drives it: the day tapped in the strip, or today until one is tapped, is both
 * highlighted and given to useCycles, whose marks go back into the strip. A failed load adds a
 * line to try again and leaves the strip in place.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { LoadFailure } from '@/components/LoadFailure';
import { Icon } from '@/components/Icon';
import { useAppNavigation } from '@/routes';
import { Colors } from '@/shared/cycle/colours';
import { DayStrip } from '@/shared/cycle/DayStrip';
import { useCycles } from '@/shared/cycle/useCycles';
import { useToday } from '@/shared/cycle/useToday';

/** The week around today in the participant's cycle, and the way into the tracker. */
export function TrackedCycle() {
  const navigation = useAppNavigation();
  const today = useToday();
  // Undefined until a day is tapped. A copy of today stored here instead would go stale when the
  // date changes on an open page.
  const [chosen, choose] = useState<string>();
  const day = chosen ?? today;
  const { markedDates, failure, reload } = useCycles(day);
  // The tracker gets chosen and not day, so it can tell a tapped date from none. The strip is
  // keyed by today, so a new date mounts a fresh one; the choice lives out here and outlasts that.
  return (
    <View style={styles.box}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Track your period"
        onPress={() => navigation.navigate('PeriodTrackerDisplay', { theDateSelected: chosen })}
        style={styles.title}
      >
        <Icon name="water-outline" size={30} colour={Colors.newThemeBlue} />
        <CustomText desc="Track your period" p1 bold textColor={Colors.newThemeBlue} style={styles.words} />
        <Icon name="calendar-month-outline" size={30} colour={Colors.newThemeBlue} />
      </Pressable>
      <DayStrip
        key={today}
        today={today}
        noOfDays={3}
        selectedDate={day}
        markedDates={markedDates}
        onSelectDate={choose}
      />
      {failure !== undefined && (
        <LoadFailure small text="Your cycle couldn't be loaded." colour={Colors.newThemeBlue} onRetry={reload} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: 8, padding: 10, borderRadius: 12, backgroundColor: Colors.lavendarMist },
  title: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 4 },
  words: { flex: 1 },
});
