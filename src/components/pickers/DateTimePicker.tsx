import { addDays } from 'date-fns/addDays';
import { format } from 'date-fns/format';
import { isAfter } from 'date-fns/isAfter';
import { isBefore } from 'date-fns/isBefore';
import { isSameDay } from 'date-fns/isSameDay';
import { startOfMinute } from 'date-fns/startOfMinute';
import { useState } from 'react';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Button } from '../Button';
import { ButtonRow } from '../ButtonRow';
import { Calendar } from './Calendar';
import { ClockWheels } from './ClockWheels';
import { CustomText } from '../CustomText';
import { Icon } from '../Icon';
import { IconButton } from '../IconButton';
import { PopupCard } from '../popups/PopupCard';
import { colorSchemes } from '../theme';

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
    <PopupCard
      visible
      title={title}
      onTapOutside={onCancel}
      style={styles.content}
      footer={
        <ButtonRow>
          <Button label="Cancel" kind="outlined" colour={colorSchemes.greyBlack} onPress={onCancel} />
          <Button label="Confirm" disabled={disabled} onPress={onConfirm} />
        </ButtonRow>
      }
    >
      {children}
    </PopupCard>
  );
}

/** The same time on another day. */
function movedTo(day: Date, time: Date): Date {
  const next = new Date(time);
  next.setFullYear(day.getFullYear(), day.getMonth(), day.getDate());
  return next;
}

/** Asks for a day; the time stays as it was. Mount it to open it. */
export function DatePicker({ title, value, earliest, latest, onConfirm, onCancel }: DateTimePickerProps) {
  const [chosen, setChosen] = useState(value);
  return (
    <Frame title={title} onCancel={onCancel} onConfirm={() => onConfirm(chosen)}>
      <Calendar
        chosen={chosen}
        earliest={earliest}
        latest={latest}
        onChoose={(day) => setChosen(movedTo(day, value))}
      />
    </Frame>
  );
}

/** Asks for a time; the day stays as it was. Mount it to open it. */
export function TimePicker({ title, value, onConfirm, onCancel }: Omit<DateTimePickerProps, 'earliest' | 'latest'>) {
  const [chosen, setChosen] = useState(value);
  return (
    <Frame title={title} onCancel={onCancel} onConfirm={() => onConfirm(chosen)}>
      <ClockWheels value={chosen} onChange={setChosen} />
    </Frame>
  );
}

/**
 * Asks for a day and a time on the 12-hour clock. The arrows lead from day to day, a tap at the day opens
 * a calendar. Mount it to open it.
 */
export function DateTimePicker({ title, value, earliest, latest, onConfirm, onCancel }: DateTimePickerProps) {
  const [chosen, setChosen] = useState(value);
  const [choosesDay, setChoosesDay] = useState(false);
  const dayAllowed = (day: Date) =>
    !(earliest && isBefore(day, earliest) && !isSameDay(day, earliest)) &&
    !(latest && isAfter(day, latest) && !isSameDay(day, latest));
  const tooEarly = earliest !== undefined && isBefore(chosen, startOfMinute(earliest));
  const tooLate = latest !== undefined && isAfter(chosen, latest);

  const step = (days: number, label: string) => {
    const day = addDays(chosen, days);
    const disabled = !dayAllowed(day);
    return (
      <IconButton
        icon={days < 0 ? 'chevron-left' : 'chevron-right'}
        label={label}
        size={28}
        colour={colorSchemes.black}
        disabled={disabled}
        onPress={() => setChosen(day)}
        style={disabled && styles.faded}
      />
    );
  };

  return (
    <Frame title={title} onCancel={onCancel} onConfirm={() => onConfirm(chosen)} disabled={tooEarly || tooLate}>
      <View style={styles.day}>
        {step(-1, 'Previous day')}
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`Choose the day, ${format(chosen, 'EEE, d MMM yyyy')}`}
          aria-expanded={choosesDay}
          onPress={() => setChoosesDay(!choosesDay)}
          style={styles.date}
        >
          <CustomText desc={format(chosen, 'EEE, d MMM yyyy')} h5 semibold textColor={colorSchemes.black} />
          <Icon name={choosesDay ? 'chevron-up' : 'chevron-down'} size={20} colour={colorSchemes.black} />
        </Pressable>
        {step(1, 'Next day')}
      </View>
      {choosesDay ? (
        <Calendar
          chosen={chosen}
          earliest={earliest}
          latest={latest}
          onChoose={(day) => {
            setChosen(movedTo(day, chosen));
            setChoosesDay(false);
          }}
        />
      ) : (
        <ClockWheels value={chosen} onChange={setChosen} />
      )}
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
  content: { alignItems: 'stretch' },
  day: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  date: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 4 },
  faded: { opacity: 0.25 },
});
