import { StyleSheet, View } from 'react-native';
import { colorSchemes } from '@/components/theme';

interface CustomSliderProps {
  /** The questions; only how many they are counts. */
  data: readonly unknown[];
  /** The place of the question in view, from 0. */
  currentQ: number;
  /** What a segment stands for, for screen readers. */
  name?: string;
}

/** Shows how far a questionnaire has come: a segment for each question, lit up to the one in view. */
export function CustomSlider({ data, currentQ, name = 'Question' }: CustomSliderProps) {
  if (data.length === 0) return null;
  const reached = Math.min(currentQ + 1, data.length);
  return (
    <View
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={`${name} ${reached} of ${data.length}`}
      aria-valuemin={0}
      aria-valuemax={data.length}
      aria-valuenow={reached}
      style={styles.bar}
    >
      {data.map((_, place) => (
        <View key={place} style={[styles.segment, place < reached && styles.reached]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { width: '90%', height: 8, alignSelf: 'center', flexDirection: 'row' },
  segment: { flex: 1, borderRadius: 20, backgroundColor: colorSchemes.sliderBlue },
  reached: { backgroundColor: colorSchemes.white },
});
