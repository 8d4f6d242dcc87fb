import { StyleSheet, View } from 'react-native';
import { DietLp } from '@/assets/pictures/dietLp';
import { FitnessLp } from '@/assets/pictures/fitnessLp';
import { MedicineLp } from '@/assets/pictures/medicineLp';
import { SelfTestPicture } from '@/assets/pictures/selftest';
import { Sleep } from '@/assets/pictures/sleep';
import { isNearEnergyGoal, isNotBelow } from '@/domain/day/percentages';
import type { AssessmentResult } from '@/domain/records/questionnaire';
import { AssessedCard, GoalCard } from './AssessmentCards';
import { RadarChart } from './RadarChart';

interface AssessmentProps {
  result: AssessmentResult;
  /** Ends the remarks as sentences. */
  withStops?: boolean;
  selfTitle: string;
}

/** The pentagon of the five pillars, and a card for each. */
export function AssessedPillars({ result, withStops = false, selfTitle }: AssessmentProps) {
  const remark = (text: string | null | undefined) => (text ? `${text}${withStops ? '.' : ''}` : '');
  return (
    <View style={styles.page}>
      <RadarChart result={result} />
      <GoalCard
        picture={Sleep}
        ground="#dbf0fb"
        title="Sleep"
        description={remark(result.sleepDeviationRemark)}
        goal={result.dailySleepGoal}
        actual={result.actualSleepHours}
        deviation={result.sleepDeviation}
        isGood={isNotBelow(result.sleepDeviation)}
      />
      <GoalCard
        picture={DietLp}
        ground="#e7e0ff"
        title="Nutrition"
        description={remark(result.caloricConsumptionDeviationRemark)}
        goal={result.dailyDietGoal}
        actual={result.actualAverageCaloricIntake}
        deviation={result.caloricConsumptionDeviation}
        isGood={isNearEnergyGoal(result.caloricConsumptionDeviationPercentage)}
      />
      <GoalCard
        picture={FitnessLp}
        ground="#e6edfe"
        title="Fitness"
        description={remark(result.fitnessDeviationRemark)}
        goal={result.dailyFitnessGoal}
        actual={result.actualAverageSteps}
        deviation={result.fitnessDeviation}
        isGood={isNotBelow(result.fitnessDeviation)}
      />
      <View style={styles.pair}>
        <AssessedCard
          picture={MedicineLp}
          ground="#fff2bf"
          title={'Medication\nAdherence'}
          level={result.medicationAssesment?.level}
        />
        <AssessedCard
          picture={SelfTestPicture}
          ground="#fde6d9"
          title={`${selfTitle}\nAwareness`}
          level={result.selfTestingAssesment?.level}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: 16 },
  pair: { flexDirection: 'row', gap: 16 },
});
