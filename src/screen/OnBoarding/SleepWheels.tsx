import { StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { ScrollPicker } from '@/components/pickers/ScrollPicker';
import { colorSchemes } from '@/components/theme';
import { halves, hours, quarters, sleepText, sleepTimesIn } from '@/domain/questionnaire/sleep';

interface ClockProps {
  title: string;
  /** "07:00 AM" */
  value: string;
  onChange: (value: string) => void;
}

const wheel = { itemHeight: 40, wrapperHeight: 120, scrollerWidth: 44, wrapperBackground: 'transparent' } as const;

function Clock({ title, value, onChange }: ClockProps) {
  const [hour = '', minute = '', half = ''] = value.split(/[: ]/);
  const clock = (parts: { hour?: string; minute?: string; half?: string }) => {
    const now = { hour, minute, half, ...parts };
    onChange(`${now.hour}:${now.minute} ${now.half.toUpperCase()}`);
  };
  return (
    <View style={styles.clock}>
      <CustomText desc={title} p2 bold center textColor={colorSchemes.black} />
      <View style={styles.wheels}>
        <ScrollPicker
          {...wheel}
          accessibilityLabel={`${title}: hour`}
          dataSource={hours}
          selectedIndex={hours.findIndex((one) => one === hour)}
          onValueChange={(next) => clock({ hour: next })}
        />
        <CustomText desc=":" h4 bold textColor={colorSchemes.black} />
        <ScrollPicker
          {...wheel}
          accessibilityLabel={`${title}: minute`}
          dataSource={quarters}
          selectedIndex={quarters.findIndex((one) => one === minute)}
          onValueChange={(next) => clock({ minute: next })}
        />
        <ScrollPicker
          {...wheel}
          accessibilityLabel={`${title}: am or pm`}
          dataSource={halves}
          selectedIndex={halves.findIndex((one) => one === half.toLowerCase())}
          onValueChange={(next) => clock({ half: next })}
        />
      </View>
    </View>
  );
}

/** When somebody gets up and goes to bed, on two clocks of wheels. */
export function SleepWheels({ value, onChange }: { value: string; onChange: (value: string) => void }) {
  const times = sleepTimesIn(value);
  return (
    <View style={styles.card}>
      <Clock
        title="Wake Up Time"
        value={times.wakeUp}
        onChange={(wakeUp) => onChange(sleepText({ ...times, wakeUp }))}
      />
      <Clock title="Sleep Time" value={times.sleep} onChange={(sleep) => onChange(sleepText({ ...times, sleep }))} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', borderRadius: 20, paddingVertical: 12, backgroundColor: colorSchemes.white },
  clock: { flex: 1, gap: 4 },
  wheels: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
});
