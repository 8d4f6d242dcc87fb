import { endOfDay } from 'date-fns/endOfDay';
import { format } from 'date-fns/format';
import { max } from 'date-fns/max';
import { min } from 'date-fns/min';
import { startOfDay } from 'date-fns/startOfDay';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { DateTimePicker } from '@/components/pickers/DateTimePicker';
import { Icon } from '@/components/Icon';
import { colorSchemes } from '@/components/theme';

interface SleepSectionProps {
  /** The day on which the night ended. */
  day: Date;
  bedTime: Date;
  wakeTime: Date;
  /** A linked device delivers the times: they can't be typed. */
  locked: boolean;
  onChange: (times: { bedTime?: Date; wakeTime?: Date }) => void;
}

/** When the participant went to bed and woke up. */
export function SleepSection({ day, bedTime, wakeTime, locked, onChange }: SleepSectionProps) {
  const [picking, setPicking] = useState<'bed' | 'wake'>();
  const row = (label: string, time: Date, which: 'bed' | 'wake') => (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${label}, ${format(time, 'do MMM, hh:mm a')}`}
      aria-disabled={locked}
      disabled={locked}
      onPress={() => setPicking(which)}
      style={[styles.row, locked && styles.locked]}
    >
      <View style={styles.words}>
        <CustomText desc={label} p2 regular textColor={colorSchemes.greyBlack} />
        <CustomText desc={format(time, 'do MMM, hh:mm a')} h5 semibold textColor={colorSchemes.black} />
      </View>
      <Icon name="pencil-outline" size={22} colour={colorSchemes.qvBlue} />
    </Pressable>
  );
  const close = () => setPicking(undefined);
  return (
    <>
      {row('Sleep Time', bedTime, 'bed')}
      {row('Wake Up Time', wakeTime, 'wake')}
      {picking === 'bed' && (
        <DateTimePicker
          title="Slept time"
          value={bedTime}
          latest={min([new Date(), endOfDay(day)])}
          onCancel={close}
          onConfirm={(time) => {
            close();
            onChange({ bedTime: time });
          }}
        />
      )}
      {picking === 'wake' && (
        <DateTimePicker
          title="Wakeup time"
          value={wakeTime}
          earliest={max([bedTime, startOfDay(day)])}
          latest={min([new Date(), endOfDay(day)])}
          onCancel={close}
          onConfirm={(time) => {
            close();
            onChange({ wakeTime: time });
          }}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 56,
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: 14,
    backgroundColor: colorSchemes.whiteSix,
  },
  locked: { opacity: 0.6 },
  words: { flex: 1 },
});
