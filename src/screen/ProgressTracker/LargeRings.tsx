import { StyleSheet, View } from 'react-native';
import { useAppWindow } from '@/components/appWindow';
import { ProgressRing } from '@/components/charts/ProgressRing';
import { cardShadow, colorSchemes } from '@/components/theme';
import type { DaySummary } from '@/domain/daySummary';

interface RingLook {
  name: string;
  value: number;
  /** Part of the screen's width. */
  diameter: number;
  colour: string;
  colourAbove: string;
  trackAbove: string;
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
    {
      name: 'Medication',
      value: summary.MedicationPercentage,
      diameter: 0.67,
      colour: '#ffe056',
      colourAbove: '#ffe056',
      trackAbove: '#ffe056',
    },
    {
      name: 'Fitness',
      value: fitness,
      diameter: 0.56,
      colour: '#0c608a',
      colourAbove: '#0c608a',
      trackAbove: '#0c608a',
    },
    {
      name: 'Nutrition',
      value: summary.DietPercentage,
      diameter: 0.45,
      colour: '#7B68EE',
      colourAbove: '#5336b2',
      trackAbove: '#7B68EE',
    },
    {
      name: 'Sleep',
      value: summary.SleepPercentage,
      diameter: 0.34,
      colour: '#1E90FF',
      colourAbove: '#004fa7',
      trackAbove: '#1E90FF',
    },
  ];
  if (!activity) {
    rings.unshift({
      name: 'Self-Awareness',
      value: summary.SelfTestPercentage,
      diameter: 0.78,
      colour: '#ff8091',
      colourAbove: '#ff8091',
      trackAbove: '#ff8b3e',
    });
  }

  // The rings lie upon each other, not inside: a screen reader says nothing that stands inside a ring.
  return (
    <View style={[styles.panel, { width: width * 0.9, height: width * 0.9, borderRadius: width * 0.45 }]}>
      {rings.map((ring) => {
        const value = Math.trunc(ring.value) || 0;
        const above = value > 100;
        return (
          <View key={ring.name} style={styles.ring}>
            <ProgressRing
              label={`${ring.name}: ${value} percent of the goal`}
              size={width * ring.diameter}
              lineWidth={5}
              cap={8}
              percent={above ? value - 100 : value}
              colour={above ? ring.colourAbove : ring.colour}
              trackColour={above ? ring.trackAbove : EMPTY_TRACK}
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
