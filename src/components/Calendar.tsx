import { addMonths } from 'date-fns/addMonths';
import { eachDayOfInterval } from 'date-fns/eachDayOfInterval';
import { endOfMonth } from 'date-fns/endOfMonth';
import { endOfWeek } from 'date-fns/endOfWeek';
import { format } from 'date-fns/format';
import { isAfter } from 'date-fns/isAfter';
import { isBefore } from 'date-fns/isBefore';
import { isSameDay } from 'date-fns/isSameDay';
import { isSameMonth } from 'date-fns/isSameMonth';
import { startOfDay } from 'date-fns/startOfDay';
import { startOfMonth } from 'date-fns/startOfMonth';
import { startOfWeek } from 'date-fns/startOfWeek';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { CustomText } from './CustomText';
import { Icon } from './Icon';
import { colorSchemes } from './theme';

const monday = { weekStartsOn: 1 } as const;

interface CalendarProps {
  chosen: Date;
  earliest?: Date;
  latest?: Date;
  onChoose: (day: Date) => void;
}

/** One month of days, a week to a row. */
export function Calendar({ chosen, earliest, latest, onChoose }: CalendarProps) {
  const [month, setMonth] = useState(() => startOfMonth(chosen));
  const days = eachDayOfInterval({ start: startOfWeek(month, monday), end: endOfWeek(endOfMonth(month), monday) });
  const outside = (day: Date) =>
    (earliest !== undefined && isBefore(day, startOfDay(earliest))) || (latest !== undefined && isAfter(day, latest));

  const turn = (months: number, label: string, disabled: boolean) => (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={() => setMonth(addMonths(month, months))}
      style={[styles.turn, disabled && styles.outside]}
    >
      <Icon name={months < 0 ? 'chevron-left' : 'chevron-right'} size={28} colour={colorSchemes.black} />
    </Pressable>
  );

  return (
    <View style={styles.calendar}>
      <View style={styles.head}>
        {turn(-1, 'Previous month', earliest !== undefined && !isAfter(month, earliest))}
        <CustomText desc={format(month, 'MMMM yyyy')} h5 bold textColor={colorSchemes.black} />
        {turn(1, 'Next month', latest !== undefined && isAfter(addMonths(month, 1), latest))}
      </View>
      <View style={styles.days}>
        {days.slice(0, 7).map((day) => (
          <View key={day.getDay()} style={styles.cell}>
            <CustomText desc={format(day, 'EEEEE')} p3 semibold textColor={colorSchemes.greyBlack} />
          </View>
        ))}
        {days.map((day) => {
          const selected = isSameDay(day, chosen);
          const disabled = outside(day);
          if (!isSameMonth(day, month)) return <View key={day.getTime()} style={styles.cell} />;
          return (
            <Pressable
              key={day.getTime()}
              accessibilityRole="button"
              accessibilityLabel={format(day, 'EEEE, d MMMM yyyy')}
              aria-selected={selected}
              aria-disabled={disabled}
              disabled={disabled}
              onPress={() => onChoose(day)}
              style={[styles.cell, disabled && styles.outside]}
            >
              <View style={[styles.day, selected && styles.selected]}>
                <CustomText
                  desc={day.getDate()}
                  p1
                  semibold
                  textColor={selected ? colorSchemes.white : colorSchemes.black}
                />
              </View>
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  calendar: { alignSelf: 'stretch', gap: 8 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  turn: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  days: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: `${100 / 7}%`, height: 44, alignItems: 'center', justifyContent: 'center' },
  day: { width: 38, height: 38, borderRadius: 19, alignItems: 'center', justifyContent: 'center' },
  selected: { backgroundColor: colorSchemes.appButtonTheme },
  outside: { opacity: 0.25 },
});
