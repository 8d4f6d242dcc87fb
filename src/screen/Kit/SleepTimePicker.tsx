import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { ScrollPicker } from '@/components/pickers/ScrollPicker';
import type { WheelHandle } from '@/components/pickers/ScrollPicker';
import { cardShadow, colorSchemes } from '@/components/theme';

const hours = ['01', '02', '03', '04', '05', '06'];
const halfDays = ['am', 'pm'];
const times = ['Wake Up Time', 'Sleep Time'];
const wheels = [
  { name: 'hour', items: hours },
  { name: 'minute', items: hours },
  { name: 'half of the day', items: halfDays },
];

/** A wake-up and a sleep time on wheels that turn together. */
export default function SleepTimePicker() {
  const handles = useRef(new Map<string, WheelHandle>());
  const turnAll = (turned: string, index: number) =>
    handles.current.forEach((wheel, key) => {
      if (key !== turned) wheel.scrollToIndex(index);
    });
  return (
    <View style={styles.screen}>
      <View style={styles.card}>
        {times.map((time) => (
          <View key={time} style={styles.column}>
            <View style={styles.title}>
              <CustomText desc={time} h5 bold center textColor={colorSchemes.black} />
            </View>
            <View style={styles.time}>
              <View style={styles.gap} />
              {wheels.map(({ name, items }, place) => {
                const key = `${time} ${name}`;
                return (
                  <View key={key} style={styles.part}>
                    {place > 0 && (
                      <View style={styles.colon}>
                        <CustomText
                          desc=":"
                          p3
                          bold
                          textColor={place === 1 ? colorSchemes.black : colorSchemes.white}
                        />
                      </View>
                    )}
                    <View style={styles.wheel}>
                      <ScrollPicker
                        ref={(wheel) => {
                          if (wheel) handles.current.set(key, wheel);
                          return () => {
                            handles.current.delete(key);
                          };
                        }}
                        accessibilityLabel={`${time}, ${name}`}
                        dataSource={items}
                        itemHeight={50}
                        wrapperHeight={50}
                        wrapperBackground="transparent"
                        onValueChange={(_, index) => turnAll(key, index)}
                      />
                    </View>
                  </View>
                );
              })}
              <View style={styles.gap} />
            </View>
            <View style={styles.title} />
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    padding: 16,
    backgroundColor: colorSchemes.appThemeblue,
  },
  card: {
    flex: 1,
    height: 150,
    flexDirection: 'row',
    borderRadius: 20,
    backgroundColor: colorSchemes.white,
    ...cardShadow,
  },
  column: { flex: 1 },
  title: { flex: 1, justifyContent: 'center' },
  time: { flex: 1, flexDirection: 'row' },
  gap: { flex: 3 },
  part: { flex: 4, flexDirection: 'row' },
  colon: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  wheel: { flex: 3 },
});
