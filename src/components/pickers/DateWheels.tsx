import { format } from 'date-fns/format';
import { getDaysInMonth } from 'date-fns/getDaysInMonth';
import { subYears } from 'date-fns/subYears';
import { StyleSheet, View } from 'react-native';
import { wheelSize } from './ClockWheels';
import { ScrollPicker } from './ScrollPicker';

interface DateWheelsProps {
  value: Date;
  earliest?: Date;
  latest?: Date;
  onChange: (value: Date) => void;
}

const OLDEST_AGE = 120;

const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, index) => from + index);
const monthName = (month: number) => format(new Date(2024, month, 1), 'MMM');

/** The days, months and years to choose from beside one another, none of them outside the bounds. */
export function wheelsOf(value: Date, earliest: Date, latest: Date) {
  const [year, month] = [value.getFullYear(), value.getMonth()];
  const inFirstYear = year === earliest.getFullYear();
  const inLastYear = year === latest.getFullYear();
  return {
    years: range(earliest.getFullYear(), latest.getFullYear()),
    months: range(inFirstYear ? earliest.getMonth() : 0, inLastYear ? latest.getMonth() : 11),
    days: range(
      inFirstYear && month === earliest.getMonth() ? earliest.getDate() : 1,
      inLastYear && month === latest.getMonth() ? latest.getDate() : getDaysInMonth(value),
    ),
  };
}

const clamp = (value: number, choices: number[]) =>
  Math.min(Math.max(value, choices[0] ?? value), choices.at(-1) ?? value);

/** The nearest day that exists and lies within the bounds. */
export function nearestDay(year: number, month: number, day: number, earliest: Date, latest: Date): Date {
  const nearestMonth = clamp(month, wheelsOf(new Date(year, 0, 1), earliest, latest).months);
  const nearest = clamp(day, wheelsOf(new Date(year, nearestMonth, 1), earliest, latest).days);
  return new Date(year, nearestMonth, nearest);
}

/** Day, month and year on three wheels, for dates that lie far back, such as a birth date. */
export function DateWheels({
  value,
  latest = new Date(),
  earliest = subYears(latest, OLDEST_AGE),
  onChange,
}: DateWheelsProps) {
  const { years, months, days } = wheelsOf(value, earliest, latest);
  const [year, month, day] = [value.getFullYear(), value.getMonth(), value.getDate()];
  const change = (nextYear: number, nextMonth: number, nextDay: number) =>
    onChange(nearestDay(nextYear, nextMonth, nextDay, earliest, latest));
  return (
    <View style={styles.wheels}>
      <ScrollPicker
        // A wheel whose items change begins anew.
        key={`days ${days[0]} ${days.length}`}
        accessibilityLabel="Day"
        dataSource={days}
        selectedIndex={days.indexOf(day)}
        {...wheelSize}
        scrollerWidth={64}
        onValueChange={(next) => change(year, month, next)}
      />
      <ScrollPicker
        key={`months ${months[0]} ${months.length}`}
        accessibilityLabel="Month"
        dataSource={months.map(monthName)}
        selectedIndex={months.indexOf(month)}
        {...wheelSize}
        scrollerWidth={84}
        onValueChange={(_name, index) => change(year, months[index] ?? month, day)}
      />
      <ScrollPicker
        accessibilityLabel="Year"
        dataSource={years}
        selectedIndex={years.indexOf(year)}
        {...wheelSize}
        scrollerWidth={84}
        onValueChange={(next) => change(next, month, day)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  wheels: { flexDirection: 'row', justifyContent: 'center', gap: 8 },
});
