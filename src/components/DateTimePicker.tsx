import { addDays } from 'date-fns/addDays';
import { format } from 'date-fns/format';
import { isAfter } from 'date-fns/isAfter';
import { isBefore } from 'date-fns/isBefore';
import { isSameDay } from 'date-fns/isSameDay';
import { setHours } from 'date-fns/setHours';
import { useState } from 'react';
import type { ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Button } from './Button';
import { Calendar } from './Calendar';
import { CustomText } from './CustomText';
import { Icon } from './Icon';
import { PopupCard } from './PopupCard';
import { ScrollPicker } from './ScrollPicker';
import { colorSchemes } from './theme';

const hours = ['12', '01', '02', '03', '04', '05', '06', '07', '08', '09', '10', '11'];
const minutes = Array.from({ length: 60 }, (_, minute) => String(minute).padStart(2, '0'));
const halves = ['AM', 'PM'];

interface DateTimePickerProps {
  title: string;
  value: Date;
  earliest?: Date;
  latest?: Date;
  onConfirm: (value: Date) => void;
  onCancel: () => void;
}

function Frame({
  title,
  onCancel,
  onConfirm,
  disabled,
  children,
}: Pick<DateTimePickerProps, 'title' | 'onCancel'> & {
  onConfirm: () => void;
  disabled?: boolean;
  children: ReactNode;
}) {
  return (
    <PopupCard visible onTapOutside={onCancel} style={styles.card}>
      <CustomText accessibilityRole="header" desc={title} h4 bold center textColor={colorSchemes.black} />
      {children}
      <View style={styles.buttons}>
        <Button
          label="Cancel"
          kind="outlined"
          colour={colorSchemes.greyBlack}
          onPress={onCancel}
          style={styles.button}
        />
        <Button label="Confirm" disabled={disabled} onPress={onConfirm} style={styles.button} />
      </View>
    </PopupCard>
  );
}

/** Asks for a day. Mount it to open it. */
export function DatePicker({ title, value, earliest, latest, onConfirm, onCancel }: DateTimePickerProps) {
  const [day, setDay] = useState(value);
  return (
    <Frame title={title} onCancel={onCancel} onConfirm={() => onConfirm(day)}>
      <ScrollView style={styles.month}>
        <Calendar chosen={day} earliest={earliest} latest={latest} onChoose={setDay} />
      </ScrollView>
    </Frame>
  );
}

/** Asks for a day and a time on the 12-hour clock. Mount it to open it. */
export function DateTimePicker({ title, value, earliest, latest, onConfirm, onCancel }: DateTimePickerProps) {
  const [chosen, setChosen] = useState(value);
  const dayAllowed = (day: Date) =>
    !(earliest && isBefore(day, earliest) && !isSameDay(day, earliest)) &&
    !(latest && isAfter(day, latest) && !isSameDay(day, latest));
  const tooEarly = earliest !== undefined && isBefore(chosen, earliest);
  const tooLate = latest !== undefined && isAfter(chosen, latest);
  const change = (hour: number, minute: number) => {
    const next = new Date(chosen);
    next.setHours(hour, minute, 0, 0);
    setChosen(next);
  };
  const afternoon = chosen.getHours() >= 12;

  const step = (days: number, label: string) => {
    const day = addDays(chosen, days);
    const disabled = !dayAllowed(day);
    return (
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={label}
        aria-disabled={disabled}
        disabled={disabled}
        onPress={() => setChosen(day)}
        style={[styles.step, disabled && styles.faded]}
      >
        <Icon name={days < 0 ? 'chevron-left' : 'chevron-right'} size={28} colour={colorSchemes.black} />
      </Pressable>
    );
  };

  return (
    <Frame title={title} onCancel={onCancel} onConfirm={() => onConfirm(chosen)} disabled={tooEarly || tooLate}>
      <View style={styles.day}>
        {step(-1, 'Previous day')}
        <CustomText desc={format(chosen, 'EEE, d MMM yyyy')} h5 semibold textColor={colorSchemes.black} />
        {step(1, 'Next day')}
      </View>
      <View style={styles.clock}>
        <ScrollPicker
          accessibilityLabel="Hour"
          dataSource={hours}
          selectedIndex={chosen.getHours() % 12}
          itemHeight={48}
          wrapperHeight={144}
          scrollerWidth={72}
          onValueChange={(_hour, index) => change(index + (afternoon ? 12 : 0), chosen.getMinutes())}
        />
        <ScrollPicker
          accessibilityLabel="Minute"
          dataSource={minutes}
          selectedIndex={chosen.getMinutes()}
          itemHeight={48}
          wrapperHeight={144}
          scrollerWidth={72}
          onValueChange={(_minute, index) => change(chosen.getHours(), index)}
        />
        <ScrollPicker
          accessibilityLabel="AM or PM"
          dataSource={halves}
          selectedIndex={afternoon ? 1 : 0}
          itemHeight={48}
          wrapperHeight={144}
          scrollerWidth={72}
          onValueChange={(_half, index) => setChosen(setHours(chosen, (chosen.getHours() % 12) + index * 12))}
        />
      </View>
      <CustomText
        desc={
          tooEarly
            ? `Choose a time after ${format(earliest, 'd MMM, hh:mm a')}.`
            : tooLate
              ? `Choose a time before ${format(latest, 'd MMM, hh:mm a')}.`
              : ' '
        }
        p2
        regular
        center
        textColor={colorSchemes.cleanRed}
      />
    </Frame>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'stretch' },
  month: { flexGrow: 0 },
  day: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  step: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  faded: { opacity: 0.25 },
  clock: { flexDirection: 'row', justifyContent: 'center', gap: 8 },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1, paddingHorizontal: 8 },
});
