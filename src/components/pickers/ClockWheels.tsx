import { StyleSheet, View } from 'react-native';
import { ScrollPicker } from './ScrollPicker';

const hours = ['12', '01', '02', '03', '04', '05', '06', '07', '08', '09', '10', '11'];
const minutes = Array.from({ length: 60 }, (_, minute) => String(minute).padStart(2, '0'));
const halves = ['AM', 'PM'];

export const wheelSize = { itemHeight: 48, wrapperHeight: 144 } as const;

interface ClockWheelsProps {
  value: Date;
  /** Given the same day with another time. */
  onChange: (value: Date) => void;
}

/** Hour, minute and half of the day on the 12-hour clock. */
export function ClockWheels({ value, onChange }: ClockWheelsProps) {
  const [hour, minute] = [value.getHours(), value.getMinutes()];
  const afternoon = hour >= 12;
  const change = (nextHour: number, nextMinute: number) => {
    const next = new Date(value);
    next.setHours(nextHour, nextMinute, 0, 0);
    onChange(next);
  };
  return (
    <View style={styles.clock}>
      <ScrollPicker
        accessibilityLabel="Hour"
        dataSource={hours}
        selectedIndex={hour % 12}
        {...wheelSize}
        scrollerWidth={72}
        onValueChange={(_hour, index) => change(index + (afternoon ? 12 : 0), minute)}
      />
      <ScrollPicker
        accessibilityLabel="Minute"
        dataSource={minutes}
        selectedIndex={minute}
        {...wheelSize}
        scrollerWidth={72}
        onValueChange={(_minute, index) => change(hour, index)}
      />
      <ScrollPicker
        accessibilityLabel="AM or PM"
        dataSource={halves}
        selectedIndex={afternoon ? 1 : 0}
        {...wheelSize}
        scrollerWidth={72}
        onValueChange={(_half, index) => change((hour % 12) + index * 12, minute)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  clock: { flexDirection: 'row', justifyContent: 'center', gap: 8 },
});
