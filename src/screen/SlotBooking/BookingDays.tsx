import { useEffect, useRef } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useAppWindow } from '@/components/appWindow';
import { CustomText } from '@/components/CustomText';
import { useKeySteps, useMouseDragging } from '@/components/handScrolling';
import { colorSchemes } from '@/components/theme';

export interface PickerDay {
  key: string;
  label: string;
}

interface DayStripProps {
  days: readonly PickerDay[];
  chosen: string | undefined;
  onChoose: (key: string) => void;
}

const [WIDTH, GAP, EDGE] = [116, 10, 20];

/** A row of days that brings the chosen one into its middle. */
export function BookingDays({ days, chosen, onChoose }: DayStripProps) {
  const { width } = useAppWindow();
  const frame = useRef<View>(null);
  const scroller = useRef<ScrollView>(null);
  const place = days.findIndex(({ key }) => key === chosen);
  useMouseDragging(scroller);
  useKeySteps(frame, (steps) => {
    const next = days[Math.min(Math.max(place + steps, 0), days.length - 1)];
    if (next && next.key !== chosen) onChoose(next.key);
  });
  useEffect(() => {
    const middle = EDGE + place * (WIDTH + GAP) + WIDTH / 2;
    if (place >= 0) scroller.current?.scrollTo({ x: Math.max(middle - width / 2, 0), animated: true });
  }, [place, width]);

  return (
    <View ref={frame} accessibilityRole="radiogroup" accessibilityLabel="Day">
      <ScrollView
        ref={scroller}
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.strip}
        contentContainerStyle={styles.days}
      >
        {days.map(({ key, label }) => (
          <Pressable
            key={key}
            accessibilityRole="radio"
            accessibilityLabel={label}
            aria-checked={key === chosen}
            onPress={() => onChoose(key)}
            style={[styles.day, key === chosen && styles.chosen]}
          >
            <CustomText
              desc={label}
              p1
              semibold
              numberOfLines={1}
              textColor={key === chosen ? colorSchemes.white : colorSchemes.black}
            />
          </Pressable>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0 },
  days: { gap: GAP, paddingHorizontal: EDGE },
  day: {
    width: WIDTH,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#F3F4F6',
  },
  chosen: { backgroundColor: colorSchemes.appButtonTheme },
});
