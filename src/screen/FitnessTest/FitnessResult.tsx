import { StyleSheet, View } from 'react-native';
import type { AnyProgress } from '@/services/records';
import { ResultControls } from '@/shared/assessments/ResultControls';
import { TestSummary } from './TestSummary';

interface FitnessResultProps {
  title: string;
  progress: AnyProgress | null | undefined;
  report: 'fitness';
}

/** The result of a fitness test, and what can be done next. */
export const FitnessResult = ({ title, progress, report }: FitnessResultProps) => (
  <View style={styles.result}>
    <TestSummary title={title} iconType={progress?.testResult ?? ''} desc={progress?.fullTestMessage ?? ''} />
    <ResultControls
      event={`${title.replace(/\s/g, '_')}_Meet_your_Trainer`}
      roles={['exercisecoach']}
      report={report}
    />
  </View>
);

const styles = StyleSheet.create({
  result: { width: '88%', flex: 1, alignSelf: 'center', gap: 12, paddingVertical: 12 },
});
