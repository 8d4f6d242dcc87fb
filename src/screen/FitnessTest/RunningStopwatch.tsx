import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppWindow } from '@/components/appWindow';
import { CustomText } from '@/components/CustomText';
import { colorSchemes } from '@/components/theme';
import { useNow } from '@/components/useNow';
import { clockParts, minuteWord, secondsAt } from '@/domain/time/stopwatch';
import type { Stopwatch } from '@/domain/time/stopwatch';

/** Often enough for a second to change when it should. */
const LOOK = 100;

interface ClockProps {
  watch: Stopwatch;
  /** The last second that it shows. */
  limit?: number;
  onOver?: () => void;
}

/** A stopwatch that can be read from across the room. Only this part of the page is drawn at each second. */
export function RunningStopwatch({ watch, limit = Infinity, onOver }: ClockProps) {
  const { width } = useAppWindow();
  const now = useNow(LOOK, (time) => String(secondsAt(watch, time.getTime())));
  const seconds = secondsAt(watch, now.getTime());
  const isOver = seconds > limit;
  const end = useEffectEvent(() => onOver?.());
  useEffect(() => {
    if (isOver) end();
  }, [isOver]);

  const shown = Math.min(seconds, limit);
  const text = clockParts(shown).join(':');
  const fontSize = (width * 1.52) / text.length;
  return (
    <View accessibilityRole="timer" style={styles.clock}>
      <CustomText
        desc={text}
        bold
        numberOfLines={1}
        style={[styles.digits, { fontSize, lineHeight: fontSize * 1.1 }]}
      />
      <CustomText desc={minuteWord(shown)} h3 semibold center textColor={colorSchemes.white} />
      {/* Its line stays, so that nothing moves when the clock starts. */}
      <CustomText
        desc={watch.since === undefined ? 'Start the timer whenever you’re ready' : ' '}
        h5
        regular
        center
        textColor={colorSchemes.white}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  clock: { alignSelf: 'stretch', alignItems: 'center', gap: 4 },
  digits: { color: colorSchemes.white, fontVariant: ['tabular-nums'] },
});
