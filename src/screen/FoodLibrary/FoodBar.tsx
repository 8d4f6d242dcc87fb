import { Pressable, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { Spinner } from '@/components/Spinner';
import { useLeadToFault } from '@/components/fields/faults';
import { colorSchemes } from '@/components/theme';
import { useSingleRun } from '@/components/useSingleRun';

interface FoodBarProps {
  label: string;
  /** While a returned promise runs, a spinner stands in place of the label and taps do nothing. */
  onPress: () => unknown;
  /** Stands in a round badge beside the label. */
  count?: number;
  /** For steps that share a bar: a second tap on one must not press the next. */
  step?: string;
}

/** The strip at the lower edge of the food pages that takes a person on. */
export function FoodBar({ label, onPress, count, step }: FoodBarProps) {
  const leadToFault = useLeadToFault();
  const [run, running] = useSingleRun(onPress);
  return (
    <Pressable
      nativeID={step}
      accessibilityRole="button"
      accessibilityLabel={count === undefined ? label : `${label}, ${count} chosen`}
      aria-busy={running}
      aria-disabled={running}
      disabled={running}
      onPress={() => run().then(leadToFault)}
      style={({ pressed }) => [styles.bar, pressed && styles.pressed]}
    >
      {running ? (
        <Spinner size="small" colour={colorSchemes.white} />
      ) : (
        <>
          <CustomText desc={label} h5 semibold textColor={colorSchemes.white} />
          {count !== undefined && (
            <View style={styles.badge}>
              <CustomText desc={count} p2 bold center textColor={colorSchemes.topaz} />
            </View>
          )}
        </>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  bar: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    padding: 15,
    backgroundColor: colorSchemes.topaz,
  },
  pressed: { opacity: 0.8 },
  badge: {
    minWidth: 28,
    height: 28,
    borderRadius: 14,
    paddingHorizontal: 6,
    justifyContent: 'center',
    backgroundColor: colorSchemes.white,
  },
});
