import { StyleSheet, View } from 'react-native';
import { EmptyState } from '@/components/EmptyState';
import { LoadFailure } from '@/components/LoadFailure';
import { colorSchemes } from '@/components/theme';

interface NoAssessmentsProps {
  /** Why the list couldn't be had. */
  failure: string | undefined;
  onRetry: () => unknown;
}

/** Stands in place of the assessments when there are none. */
export const NoAssessments = ({ failure, onRetry }: NoAssessmentsProps) => (
  <View style={styles.card}>
    {failure ? (
      <LoadFailure text={failure} onRetry={onRetry} />
    ) : (
      <EmptyState text="There are no assessments for you yet." />
    )}
  </View>
);

const styles = StyleSheet.create({
  card: { padding: 16, borderRadius: 18, backgroundColor: colorSchemes.white },
});
