import { StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import {
  calculateDisplayedData,
  calculateProgressText,
  getFertileWindow,
  monthAndDay,
} from '@/domain/cycle/cycleTexts';
import type { PeriodTrackerRecord } from '@/services/records';
import { Colors } from '@/shared/cycle/colours';
import { CustomImage } from './getImages';
import type { CycleImage } from './getImages';
import { card } from './card';

interface OutlookProps {
  day: string;
  cycles: PeriodTrackerRecord;
  markedDates: PeriodTrackerRecord;
}

/** What is to be expected of the chosen day's cycle. */
export function Outlook({ day, cycles, markedDates }: OutlookProps) {
  const current = cycles.currentPeriodCycle;
  const column = (image: CycleImage, title: string, value: string) => (
    <View style={styles.column}>
      <CustomImage source={image} size={15} />
      <CustomText desc={title} p2 semibold center textColor={Colors.stormGrey} />
      <CustomText desc={value} p2 bold center textColor={Colors.newThemeBlue} />
    </View>
  );
  const periodOf = (set: PeriodTrackerRecord) => {
    const next = set.futurePeriodCycles?.[0];
    return getFertileWindow(next?.periodStartDate, next?.periodEndDate);
  };

  if (calculateDisplayedData(day, cycles, markedDates).isPredicted) {
    return (
      <View style={[card, styles.panel]}>
        {column('predictedPeriodImage', 'Predicted\nperiod days', periodOf(markedDates))}
      </View>
    );
  }
  const chance = calculateProgressText(day, current)?.chance;
  return (
    <>
      {chance !== undefined && <CustomText desc={chance} h5 bold center textColor={Colors.newThemeBlue} />}
      <View style={[card, styles.panel]}>
        {column(
          'fertileWindowDotImage',
          'Fertile\nwindow',
          getFertileWindow(current?.fertileWindowStartDate, current?.fertileWindowEndDate),
        )}
        {column('ovulatinDayImage', 'Ovulation\nday', monthAndDay(current?.ovulationDate))}
        {column('predictedPeriodImage', 'Predicted\nPeriod Days', current ? periodOf(cycles) : '')}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  panel: { flexDirection: 'row', gap: 8 },
  column: { flex: 1, alignItems: 'center', gap: 4 },
});
