import { BloodGlucoseReading } from '@/assets/pictures/bgreading';
import { BloodPressureReading } from '@/assets/pictures/bpreading';
import { WeightPicture } from '@/assets/pictures/weight';
import { Button } from '@/components/Button';
import { decimalIn } from '@/domain/basics/numbers';
import { weightotLB } from '@/domain/basics/units';
import { ownTitle } from '@/domain/people/names';
import { useAppNavigation } from '@/routes';
import { useAppSelector } from '@/store';
import { isUSUser } from '@/store/selectors';
import { RECOMMENDED } from './BehaviouralGoals';
import { GoalArc } from './GoalArc';
import { RevealFrame } from './RevealFrame';
import { wayIntoApp } from './wayIntoApp';

/** In pounds where people weigh so; a text without a number stays as it came. */
function weightGoal(text: string | null | undefined) {
  const kilograms = decimalIn(String(text ?? '').replace('Kgs', ''));
  return isUSUser() && Number.isFinite(kilograms) ? `${weightotLB(kilograms)} lbs` : text;
}

/** What the person reaches within ninety days. */
export default function VitalGoals() {
  const navigation = useAppNavigation();
  const result = useAppSelector((state) => state.assessmentReducer.data);
  const enter = wayIntoApp(navigation);
  return (
    <RevealFrame
      title={ownTitle(result.participantSummary?.name, 'Goals')}
      description={RECOMMENDED}
      footer={<Button label="Begin Your Quorvellin Journey" onPress={enter} />}
    >
      <GoalArc
        goals={[
          {
            goal: 'Weight',
            picture: WeightPicture,
            value: weightGoal(result.weight90DaysGoals),
            description: result.weight90DaysGoalsRemark,
          },
          {
            goal: 'BP',
            picture: BloodPressureReading,
            value: result.bp90DaysGoals,
            description: result.bp90DaysGoalsRemark,
          },
          {
            goal: 'Blood Glucose',
            picture: BloodGlucoseReading,
            value: result.sugar90DaysGoals,
            description: result.sugar90DaysGoalsRemark,
          },
        ]}
      />
    </RevealFrame>
  );
}
