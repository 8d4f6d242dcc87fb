import { Pressable, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { IconButton } from '@/components/IconButton';
import { colorSchemes } from '@/components/theme';
import { Tick } from '@/components/fields/Tick';
import { useSingleRun } from '@/components/useSingleRun';
import { exerciseDetails, formatTime, isDone } from '@/domain/media/exercises';
import type { ExerciseItem } from '@/services/records';

interface ExerciseRowProps {
  exercise: ExerciseItem;
  last: boolean;
  onPlay: () => void;
  /** Without it nothing can be ticked. */
  onTick?: () => Promise<void>;
}

/** One exercise of the day: play, name, tick, and what has to be done. */
export function ExerciseRow({ exercise, last, onPlay, onTick }: ExerciseRowProps) {
  const [tick, ticking] = useSingleRun(() => onTick?.());
  const done = isDone(exercise);
  const { name = 'Exercise', exerciseBreakTime } = exercise;
  return (
    <View style={styles.row}>
      <View style={styles.rail}>
        <IconButton
          icon="play"
          label={`Play ${name}`}
          size={22}
          colour={colorSchemes.white}
          hitSlop={6}
          onPress={onPlay}
          style={[styles.play, { backgroundColor: done ? colorSchemes.appButtonTheme : colorSchemes.excerciseGrey }]}
        />
        {!last && <View style={styles.line} />}
      </View>
      <View style={styles.words}>
        <View style={styles.title}>
          <CustomText desc={name} h5 bold textColor={colorSchemes.blackTwo} style={styles.name} />
          {onTick && (
            <Pressable
              accessibilityRole="checkbox"
              accessibilityLabel={`${name} done`}
              aria-checked={done}
              aria-busy={ticking}
              onPress={tick}
              style={styles.tick}
            >
              <Tick on={done} size={28} />
            </Pressable>
          )}
        </View>
        <CustomText
          desc={exerciseDetails(exercise)}
          p2
          regular
          numberOfLines={1}
          adjustfont
          textColor={colorSchemes.greyBlack}
        />
        {Boolean(exerciseBreakTime) && (
          <View style={styles.badge}>
            <CustomText
              desc={`Rest for ${formatTime(exerciseBreakTime ?? 0)}`}
              p3
              semibold
              textColor={colorSchemes.greyBlack}
            />
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 14, paddingHorizontal: 16 },
  rail: { width: 40, alignItems: 'center' },
  play: { width: 40, height: 40, borderRadius: 20 },
  line: { flex: 1, width: 2, backgroundColor: colorSchemes.lightGray },
  words: { flex: 1, gap: 4, paddingBottom: 22 },
  title: { minHeight: 44, marginTop: -2, flexDirection: 'row', alignItems: 'center' },
  name: { flex: 1 },
  tick: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  badge: {
    alignSelf: 'flex-start',
    marginTop: 4,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 10,
    backgroundColor: colorSchemes.excerciseYellow50,
  },
});
