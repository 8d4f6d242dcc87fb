import { isWithinInterval } from 'date-fns/isWithinInterval';
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import type { Period } from '@/domain/readings/chartAxes';
import { dayWindow, weekWindow, fullMonthNames } from '@/domain/time/dateWindows';
import { earliestDay } from '@/domain/readings/periodChoice';
import { Button } from '../Button';
import { Calendar } from './Calendar';
import { CustomText } from '../CustomText';
import { Icon } from '../Icon';
import { loadAnew } from '../loadAnew';
import { MonthPicker } from './MonthPicker';
import { PopupCard } from '../popups/PopupCard';
import { colorSchemes } from '../theme';

interface PeriodPopupProps {
  visible: boolean;
  period: Period;
  /** The chosen day, or a date in the chosen week, month or year. */
  date: Date;
  /** A day of the calendar, also of the one that chooses a week. */
  onDay?: (day: Date) => void;
  /** January is 0. */
  onMonth?: (month: number) => void;
  onYear: (year: number) => void;
  /** How the ends of a week are written; without it as the phone writes dates. */
  dayText?: (day: Date) => string;
  onClose: () => void;
}

const marked = { backgroundColor: colorSchemes.appThemeblue };
const chosenDay = { disc: { ...marked, borderRadius: 10 }, textColour: colorSchemes.white, meaning: 'chosen' };
/** The days of a week form one bar. */
const chosenWeek = { cell: marked, textColour: colorSchemes.white, meaning: 'chosen' };

const shortDate = (day: Date) => day.toLocaleDateString();

/** Chooses a day, a week, a month or a year. Every pick counts at once; "Ok", and nothing else, closes it. */
export function PeriodPopup({
  visible,
  period,
  date,
  onDay,
  onMonth,
  onYear,
  dayText = shortDate,
  onClose,
}: PeriodPopupProps) {
  const [choosesYear, setChoosesYear] = useState(false);
  const week = weekWindow(date);
  const [monday, sunday] = [new Date(week[0]), new Date(week[1])];
  const chosen = {
    DAILY: '',
    WEEKLY: `Week Selected : ${dayText(monday)} - ${dayText(sunday)}`,
    MONTHLY: `Selected ${fullMonthNames[date.getMonth()]} in ${date.getFullYear()}`,
    YEARLY: `Selected ${date.getFullYear()}`,
  }[period];

  const isWeek = period === 'WEEKLY';
  const [start, end] = isWeek ? week : dayWindow(date);
  const lookOf = (day: Date) => (isWithinInterval(day, { start, end }) ? (isWeek ? chosenWeek : chosenDay) : undefined);

  const chooseYear = (year: number) => {
    onYear(year);
    if (year === date.getFullYear()) loadAnew();
  };

  return (
    <PopupCard visible={visible} style={styles.card}>
      {(period === 'DAILY' || period === 'WEEKLY') && (
        <Calendar
          month={date}
          lookOf={lookOf}
          earliest={earliestDay}
          latest={new Date()}
          onChoose={(day) => {
            onDay?.(day);
            if (isWithinInterval(day, { start, end })) loadAnew();
          }}
        />
      )}
      {period === 'MONTHLY' && (
        <>
          <Pressable accessibilityRole="button" onPress={() => setChoosesYear(!choosesYear)} style={styles.other}>
            {choosesYear && <Icon name="chevron-left" colour={colorSchemes.appThemeblue} />}
            <CustomText
              desc={choosesYear ? 'Select Month' : 'Select Year'}
              h5
              bold
              textColor={colorSchemes.appThemeblue}
            />
            {!choosesYear && <Icon name="chevron-right" colour={colorSchemes.appThemeblue} />}
          </Pressable>
          <MonthPicker
            monthValue={date}
            showMonths={!choosesYear}
            showYears={choosesYear}
            setMonthsvalue={(month) => {
              onMonth?.(month);
              if (month === date.getMonth()) loadAnew();
              setChoosesYear(true);
            }}
            setYearValue={chooseYear}
          />
        </>
      )}
      {period === 'YEARLY' && <MonthPicker showYears monthValue={date} setYearValue={chooseYear} />}
      {chosen !== '' && <CustomText desc={chosen} p1 semibold center textColor={colorSchemes.black} />}
      <Button label="Ok" onPress={onClose} style={styles.ok} />
    </PopupCard>
  );
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: 16 },
  other: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44, alignSelf: 'flex-end' },
  ok: { minWidth: 140 },
});
