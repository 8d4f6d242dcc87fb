import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PillarRings } from '@/components/charts/PillarRings';
import type { DaySummary } from '@/domain/day/daySummary';
import { useAppNavigation } from '@/routes';
import { captureEvent } from '@/services/analytics';
import { CoachMark } from './CoachMark';
import { LargeRings } from './LargeRings';
import { lastCard, medicationCard, wideCards } from './periodCards';
import type { ProgressPeriod, PillarCard } from './periodCards';
import { HalfCard, WideCard } from './PillarCards';

interface PeriodViewProps {
  summary: DaySummary;
  period: ProgressPeriod;
  /** Whether the participant is measured by calories burned in place of steps. */
  activity: boolean;
  showsCoachMark: boolean;
  onCoachMarkDismissed: () => void;
  scrollToTop: () => void;
}

function yesterday() {
  const day = new Date();
  day.setDate(day.getDate() - 1);
  return day.toISOString();
}

/** What one period looks like: rings, and a card for each pillar. */
export function PeriodView({
  summary,
  period,
  activity,
  showsCoachMark,
  onCoachMarkDismissed,
  scrollToTop,
}: PeriodViewProps) {
  const navigation = useAppNavigation();
  const rings = useRef<View>(null);
  const [ringsTop, setRingsTop] = useState<number>();
  const daily = period === 'DAILY';
  const fitness = Math.trunc(activity ? summary.FitnessPercentageActivity : summary.FitnessPercentage) || 0;

  const editing = (card: PillarCard) =>
    daily
      ? () => {
          scrollToTop();
          if (card.editEvent) captureEvent(card.editEvent);
          navigation.navigate('EODSummary', { date: yesterday(), type: card.section });
        }
      : undefined;
  const halves = [medicationCard(summary), lastCard(summary, activity)];

  const largeRings = <LargeRings summary={summary} fitness={fitness} activity={activity} />;

  return (
    <View style={styles.period}>
      <View ref={rings} onLayout={() => rings.current?.measureInWindow((_x, top) => setRingsTop(top))}>
        {largeRings}
      </View>
      {showsCoachMark && ringsTop !== undefined && (
        <CoachMark top={ringsTop} onDismiss={onCoachMarkDismissed}>
          {largeRings}
        </CoachMark>
      )}
      <PillarRings figures={summary} fitness={fitness} withSelfTests={!activity} />
      {wideCards(summary, { daily, activity }).map((card) => (
        <WideCard key={card.title} card={card} onEdit={editing(card)} />
      ))}
      <View style={styles.halves}>
        {halves.map((card) => (
          <HalfCard key={card.title} card={card} onEdit={editing(card)} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  period: { gap: 18 },
  halves: { flexDirection: 'row', gap: 12, alignItems: 'stretch' },
});
