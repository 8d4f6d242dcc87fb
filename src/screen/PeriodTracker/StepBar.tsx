import { StyleSheet, View } from 'react-native';
import { Colors } from '@/shared/cycle/colours';

/** How many steps are done; the present one counts. */
export const StepBar = ({ steps, current }: { steps: number; current: number }) => (
  <View style={styles.bar}>
    {Array.from({ length: steps }, (_, step) => (
      <View key={step} style={[styles.step, step <= current && styles.done]} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', gap: 4, marginHorizontal: '5%', marginBottom: 16 },
  step: { flex: 1, height: 4, borderRadius: 20, backgroundColor: Colors.sliderBlue },
  done: { backgroundColor: Colors.white },
});
