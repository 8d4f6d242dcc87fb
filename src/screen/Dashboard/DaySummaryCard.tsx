/*
 * Shows a day's plan results as rings, with a button to update the health summary beneath. Without
 * a life plan there is only the onboarding prompt. With one, the figures from the parent decide
 * what fills the middle: the rings as a link to the progress screen, a spinner, or a notice with a
 * retry. The same scores feed the rings and their spoken label, so the two can't drift apart.
 */
import { format } from 'date-fns/format';
import { LinearGradient } from 'expo-linear-gradient';
import { Pressable, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { PillarRings, pillarsInWords } from '@/components/charts/PillarRings';
import { CustomText } from '@/components/CustomText';
import { Spinner } from '@/components/Spinner';
import { LoadFailure } from '@/components/LoadFailure';
import { colorSchemes } from '@/components/theme';
import type { DaySummary } from '@/domain/day/daySummary';
import { isKZTUser } from '@/domain/people/partners';
import { useAppNavigation } from '@/routes';
import { captureEvent } from '@/services/analytics';
import { useAppSelector } from '@/store';
import { OnboardingPrompt, Section } from './Section';

interface DaySummaryCardProps {
  /** The day that the figures tell of: the last whole one. */
  date: Date;
  /**
   * Undefined stands both for figures on their way and for a failed load; loading tells the two
   * apart.
   */
  figures: DaySummary | undefined;
  loading: boolean;
  onRetry: () => unknown;
}

/** How the participant kept to the plan, as a row of rings. */
export function DaySummaryCard({ date, figures, loading, onRetry }: DaySummaryCardProps) {
  const navigation = useAppNavigation();
  const hasPlan = useAppSelector((state) => Boolean(state.product.productData?.lifePlanRequests));
  const activity = useAppSelector((state) => isKZTUser(state.product));
  const user = useAppSelector((state) => state.auth.user);

  // For activity users a missing or negative share becomes 0, so -5 gives 0 while 140 stays 140.
  // For the others the value passes through unchanged, and a missing one stays undefined.
  const fitness = activity ? Math.max(figures?.FitnessPercentageActivity ?? 0, 0) : figures?.FitnessPercentage;
  // Without figures an empty object stands in, because the rings are drawn even then, invisibly,
  // to hold the card's height.
  const scores = { figures: figures ?? {}, fitness, withSelfTests: !activity };
  const rings = <PillarRings {...scores} />;

  // The update button stands outside the choice between figures and waiting, so it works while
  // they load or after they failed.
  return (
    <Section title="Today's Summary">
      <LinearGradient colors={['#fff5ef', '#fde6d9']} style={styles.card}>
        {!hasPlan ? (
          <OnboardingPrompt />
        ) : (
          <>
            <CustomText
              desc={`Yesterday, ${format(date, 'EEE, d MMM')}`}
              p1
              semibold
              center
              textColor={colorSchemes.black}
            />
            {figures ? (
              <Pressable
                accessibilityRole="button"
                accessibilityLabel={`Open your progress. ${pillarsInWords(scores)}`}
                onPress={() => navigation.navigate('ProgressTracker')}
              >
                {rings}
              </Pressable>
            ) : (
              <View>
                {/* Keeps the room that the rings will take. */}
                <View aria-hidden style={styles.hidden}>
                  {rings}
                </View>
                <View style={styles.waiting}>
                  {loading ? (
                    <Spinner />
                  ) : (
                    <LoadFailure small text="These figures couldn't be loaded." onRetry={onRetry} />
                  )}
                </View>
              </View>
            )}
            <Button
              label="Update Health Summary"
              onPress={() => {
                captureEvent('Dashboard_Update_health_summary_clicked', user);
                // Opens the summary for the current moment, not for the date shown above the
                // rings.
                navigation.navigate('EODSummary', { date: new Date(), type: '' });
              }}
            />
          </>
        )}
      </LinearGradient>
    </Section>
  );
}

/**
 * The waiting layer lies over the hidden rings and centres its content, so the card doesn't jump
 * when the figures arrive.
 */
const styles = StyleSheet.create({
  card: { gap: 18, paddingHorizontal: 12, paddingVertical: 18, borderRadius: 24 },
  hidden: { opacity: 0 },
  waiting: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
});
