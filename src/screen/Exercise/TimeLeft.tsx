import { Pressable, StyleSheet, View } from 'react-native';
import { useIsSmallPhone } from '@/components/appWindow';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { colorSchemes } from '@/components/theme';
import type { Countdown } from '@/components/useCountdown';
import { stopwatchText } from '@/domain/media/exercises';

interface ClockProps {
  countdown: Countdown;
  /** Whether it can be paused by hand. */
  canPause?: boolean;
  /** Whether the button's name stands below it. */
  named?: boolean;
}

/** The time that is left, and a button that holds it. */
export function TimeLeft({ countdown, canPause = true, named = false }: ClockProps) {
  const { left, running, pause, resume } = countdown;
  // Below the clock the button would lie behind the bar at the bottom.
  const beside = useIsSmallPhone() && !named;
  const name = running ? 'Pause' : 'Play';
  return (
    <View style={[styles.clock, beside && styles.beside]}>
      <CustomText accessibilityRole="timer" desc={stopwatchText(left)} h0 bold textColor={colorSchemes.blackTwo} />
      {canPause && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={name}
          onPress={running ? pause : resume}
          style={({ pressed }) => [styles.button, pressed && styles.pressed]}
        >
          <Icon name={running ? 'pause' : 'play'} size={34} colour={colorSchemes.white} />
        </Pressable>
      )}
      {canPause && named && <CustomText desc={name.toUpperCase()} p2 semibold textColor={colorSchemes.greyBlack} />}
    </View>
  );
}

const styles = StyleSheet.create({
  clock: { alignItems: 'center', gap: 10 },
  beside: { flexDirection: 'row', gap: 20 },
  button: {
    width: 60,
    height: 60,
    borderRadius: 30,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colorSchemes.appButtonTheme,
  },
  pressed: { opacity: 0.8 },
});
