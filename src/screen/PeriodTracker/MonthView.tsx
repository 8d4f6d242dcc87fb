import { StyleSheet, View } from 'react-native';
import { useAppWindow } from '@/components/appWindow';
import { Calendar } from '@/components/pickers/Calendar';
import { CustomText } from '@/components/CustomText';
import { dayClasses, isoDate } from '@/domain/cycle/cycles';
import type { DayFacts } from '@/domain/cycle/cycles';
import { instantOf } from '@/domain/time/dateWindows';
import { Colors } from '@/shared/cycle/colours';
import { DayCard, meaningOf } from '@/shared/cycle/DayCard';
import { CustomImage } from './getImages';
import { firstDay, lastDay } from './calendarSpan';

interface MonthViewProps extends DayFacts {
  onSelectDate: (day: string) => void;
}

const MARKS_BELOW = 14;

/** A month of days, with what each of them is in the cycle. */
export function MonthView({ onSelectDate, ...facts }: MonthViewProps) {
  const size = useAppWindow().width * 0.11;
  const selected = new Date(instantOf(facts.selectedDate));
  return (
    <View style={styles.month}>
      <View style={styles.left}>
        <CustomImage source="leftBackgroundCalendarImage" size={120} />
      </View>
      <Calendar
        chosen={selected}
        earliest={firstDay}
        latest={lastDay}
        titleForm="MMM yyyy"
        dayHeight={size + MARKS_BELOW}
        onChoose={(date) => onSelectDate(isoDate(date))}
        lookOf={(date) => {
          const classes = dayClasses(isoDate(date), facts);
          return {
            meaning: meaningOf(classes),
            content: <CustomDay number={date.getDate()} size={size} classes={classes} />,
          };
        }}
      />
    </View>
  );
}

const CustomDay = ({ number, size, classes }: { number: number; size: number; classes: readonly string[] }) => (
  <View style={{ width: size }}>
    <DayCard classes={classes} style={{ height: size, borderRadius: 12 }}>
      <CustomText desc={number} p1 semibold textColor={Colors.black} />
    </DayCard>
  </View>
);

const styles = StyleSheet.create({
  month: { paddingHorizontal: '5%' },
  left: { position: 'absolute', left: -70, top: 40 },
});
