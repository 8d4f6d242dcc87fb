import { useEffect, useRef } from 'react';
import type { ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { colorSchemes } from '@/components/theme';
import { spokenRoles } from '@/platform/spokenRoles';
import { healthTests } from './healthTests';
import type { HealthTest } from './healthTests';

interface HealthDataProps {
  test: HealthTest;
  onChoose: (test: HealthTest, event?: string) => void;
  /** What the test's panel shows. */
  children: ReactNode;
}

const BEFORE_CHOSEN = 60;

/** The health tests to choose from, above the panel of the chosen one. */
export function HealthData({ test, onChoose, children }: HealthDataProps) {
  const list = useRef<ScrollView>(null);
  const places = useRef<Partial<Record<HealthTest, number>>>({});
  const show = (chosen: HealthTest) => {
    const place = places.current[chosen];
    if (place !== undefined) list.current?.scrollTo({ x: Math.max(place - BEFORE_CHOSEN, 0), animated: true });
  };
  useEffect(() => show(test), [test]);
  return (
    <>
      <ScrollView
        ref={list}
        horizontal
        accessibilityRole="tablist"
        showsHorizontalScrollIndicator={false}
        style={styles.tests}
      >
        {healthTests.map(({ label, ...facts }) => (
          <Pressable
            key={label}
            accessibilityRole={spokenRoles.tab}
            accessibilityLabel={label}
            aria-selected={label === test}
            onPress={() => onChoose(label, 'event' in facts ? facts.event : undefined)}
            onLayout={({ nativeEvent }) => {
              places.current[label] = nativeEvent.layout.x;
              if (label === test) show(label);
            }}
            style={[styles.test, label === test && styles.chosen]}
          >
            <CustomText desc={label} p2 semibold center textColor={colorSchemes.black} />
          </Pressable>
        ))}
      </ScrollView>
      {children}
    </>
  );
}

const styles = StyleSheet.create({
  tests: { flexGrow: 0 },
  test: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderBottomWidth: 3,
    borderColor: 'transparent',
  },
  chosen: { borderColor: colorSchemes.appButtonTheme },
});
