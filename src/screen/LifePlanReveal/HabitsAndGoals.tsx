import { Pressable, StyleSheet } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { colorSchemes } from '@/components/theme';
import { ownTitle } from '@/domain/people/names';
import { useAppNavigation } from '@/routes';
import { useAppSelector } from '@/store';
import { AssessedPillars } from './AssessedPillars';
import { RevealFrame } from './RevealFrame';

/** The person's habits beside their goals. */
export default function HabitsAndGoals() {
  const navigation = useAppNavigation();
  const result = useAppSelector((state) => state.assessmentReducer.data);
  const open = () => navigation.navigate('BehaviouralGoals');
  return (
    <RevealFrame
      title={ownTitle(result.participantSummary?.name, 'Assessment')}
      footer={
        // Answers to the touch itself, and to keys, which end with a press.
        <Pressable accessibilityRole="button" onPressIn={open} onPress={open} style={styles.button}>
          <CustomText desc="View Goals" h4 bold center textColor="#F7FEFD" />
        </Pressable>
      }
    >
      <AssessedPillars withStops selfTitle="Self-" result={result} />
    </RevealFrame>
  );
}

const styles = StyleSheet.create({
  button: { minHeight: 50, borderRadius: 25, justifyContent: 'center', backgroundColor: colorSchemes.appButtonTheme },
});
