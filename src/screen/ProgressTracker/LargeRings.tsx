import { StyleSheet, View } from 'react-native';
import { useAppWindow } from '@/components/appWindow';
import { ProgressRing } from '@/components/charts/ProgressRing';
import { pillars } from '@/components/pillars';
import type { Pillar } from '@/components/pillars';
import { cardShadow, colorSchemes } from '@/components/theme';
import type { DaySummary } from '@/domain/day/daySummary';

interface RingLook {
  pillar: Pillar;
  value: number;
  /** Part of the screen's width. */
  diameter: number;
  /** Beyond the goal, of the second round and of the first one below it; else as before it. */
  colourAbove?: string;
  trackAbove?: string;
}

const EMPTY_TRACK = 'rgba(0, 0, 0, 0.08)';

/** Concentric rings, one for each pillar; beyond its goal a ring starts a second round. */
export function LargeRings({
  summary,
  fitness,
  activity,
}: {
  summary: DaySummary;
  fitness: number;
  activity: boolean;
}) {
  const { width } = useAppWindow();
  const rings: RingLook[] = [
    { pillar: 'SelfTest', value: summary.SelfTestPercentage, diameter: 0.78, trackAbove: '#ff8b3e' },
    { pillar: 'Medication', value: summary.MedicationPercentage, diameter: 0.67 },
    { pillar: 'Fitness', value: fitness, diameter: 0.56 },
    { pillar: 'Nutrition', value: summary.DietPercentage, diameter: 0.45, colourAbove: '#5336b2' },
    { pillar: 'Sleep', value: summary.SleepPercentage, diameter: 0.34, colourAbove: '#004fa7' },
  ];
  const shown = activity ? rings.slice(1) : rings;

  // The rings lie upon each other, not inside: a screen reader says nothing that stands inside a ring.
  return (
    <View style={[styles.panel, { width: width * 0.9, height: width * 0.9, borderRadius: width * 0.45 }]}>
      {shown.map((ring) => {
        const { name, colour } = pillars[ring.pillar];
        const value = Math.trunc(ring.value) || 0;
        const above = value > 100;
        return (
          <View key={name} style={styles.ring}>
            <ProgressRing
              label={`${name}: ${value} percent of the goal`}
              size={width * ring.diameter}
              lineWidth={5}
              cap={8}
              percent={above ? value - 100 : value}
              colour={above ? (ring.colourAbove ?? colour) : colour}
              trackColour={above ? (ring.trackAbove ?? colour) : EMPTY_TRACK}
            />
          </View>
        );
      })}
      <View style={[styles.middle, { width: width * 0.2, height: width * 0.2, borderRadius: width * 0.1 }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { alignSelf: 'center', alignItems: 'center', justifyContent: 'center', backgroundColor: colorSchemes.white },
  ring: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  middle: { backgroundColor: colorSchemes.white, ...cardShadow },
});
