import { DietLp } from '@/assets/pictures/dietLp';
import { FitnessLp } from '@/assets/pictures/fitnessLp';
import { MedicineLp } from '@/assets/pictures/medicineLp';
import { SelfTestPicture } from '@/assets/pictures/selftest';
import { Sleep } from '@/assets/pictures/sleep';
import { Button } from '@/components/Button';
import { ownTitle } from '@/domain/people/names';
import { useAppNavigation } from '@/routes';
import { useAppSelector } from '@/store';
import { GoalArc } from './GoalArc';
import { RevealFrame } from './RevealFrame';

export const RECOMMENDED = 'Based on the assessment, we recommend the following daily goals to you:';

/** What the person does every day for ninety days. */
export default function BehaviouralGoals() {
  const navigation = useAppNavigation();
  const result = useAppSelector((state) => state.assessmentReducer.data);
  const goal = (
    name: string,
    picture: typeof Sleep,
    value: string | null | undefined,
    description?: string | null,
  ) => ({
    goal: name,
    picture,
    value,
    description,
  });
  return (
    <RevealFrame
      title={ownTitle(result.participantSummary?.name, 'Goals')}
      description={RECOMMENDED}
      footer={<Button label="Continue to View Your Goals" onPress={() => navigation.navigate('VitalGoals')} />}
    >
      <GoalArc
        goals={[
          goal('Sleep', Sleep, '7 hrs sleep', result.sleep90DaysGoalsRemark),
          goal('Nutrition', DietLp, result.nutrition90DaysGoals, result.nutrition90DaysGoalsRemark),
          goal('Fitness', FitnessLp, result.fitness90DaysGoals, result.fitness90DaysGoalsRemark),
          goal('Self-Awareness', SelfTestPicture, '100%', result.selfTestingAssesment?.remark),
          goal('Medication', MedicineLp, '100%', result.medicationAssesment?.remark),
        ]}
      />
    </RevealFrame>
  );
}
