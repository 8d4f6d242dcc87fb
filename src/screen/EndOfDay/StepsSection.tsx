import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { TextField } from '@/components/fields/TextField';
import { ValueSlider } from '@/components/fields/ValueSlider';
import { colorSchemes } from '@/components/theme';

const MOST_STEPS = 20_000;
const colours = ['#ff396f', '#fd7272', '#ff8e52', '#e5d632', '#32cca3'] as const;

/** The steps that a typed text stands for; anything but digits counts as none. */
function typedSteps(text: string): number {
  return /^\d+$/.test(text) ? Number(text) : 0;
}

interface StepsSectionProps {
  steps: number;
  locked: boolean;
  onChange: (steps: number) => void;
  /** Told of every change of the typed text. */
  onType: () => void;
}

export function StepsSection({ steps, locked, onChange, onType }: StepsSectionProps) {
  const onScale = Math.min(steps, MOST_STEPS);
  return (
    <>
      <View style={locked && styles.locked}>
        <LinearGradient colors={colours} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.bar}>
          {colours.map((colour) => (
            <View key={colour} style={styles.dot} />
          ))}
        </LinearGradient>
        <ValueSlider
          accessibilityLabel="Steps"
          minimumValue={0}
          maximumValue={MOST_STEPS}
          step={2}
          value={onScale}
          disabled={locked}
          // After an interrupted drag the browser's slider also reports what is typed, cut to its scale.
          onValueChange={(value) => value !== onScale && onChange(value)}
          minimumTrackTintColor="transparent"
          maximumTrackTintColor="transparent"
          thumbTintColor={colorSchemes.appThemeblue}
          style={styles.slider}
        />
      </View>
      <TextField
        label="Steps"
        value={steps === 0 ? '' : String(steps)}
        placeholder="0"
        editable={!locked}
        keyboard="number-pad"
        maxLength={6}
        onChangeText={(text) => {
          onType();
          onChange(typedSteps(text));
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  locked: { opacity: 0.6 },
  bar: {
    height: 14,
    borderRadius: 7,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    marginTop: 13,
  },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: 'rgba(255, 255, 255, 0.5)' },
  slider: { height: 40, marginTop: -27 },
});
