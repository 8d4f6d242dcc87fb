/*
 * Turns a participant's pillar figures into a row of labelled rings, or into one sentence for a
 * control that they stand in. Both come from the same list of scores, so the spoken text and the
 * drawing agree on which pillars appear, in what order and with which whole percent.
 */
import { StyleSheet, View } from 'react-native';
import { useAppWindow } from '../appWindow';
import { CustomText } from '../CustomText';
import { Icon } from '../Icon';
import { pillars } from '../pillars';
import type { Pillar } from '../pillars';
import { colorSchemes } from '../theme';
import { ProgressRing } from './ProgressRing';

interface PillarFigures {
  SleepPercentage?: number | null;
  DietPercentage?: number | null;
  MedicationPercentage?: number | null;
  SelfTestPercentage?: number | null;
}

interface PillarRingsProps {
  figures: PillarFigures;
  /** Steps or activity, whichever the participant is measured by. */
  fitness: number | null | undefined;
  withSelfTests: boolean;
}

/**
 * Cuts off decimals instead of rounding, so 66.9 becomes 66. Null and undefined become 0, and the
 * last fallback turns NaN into 0 as well. Nothing is limited to 100 here; ProgressRing limits the
 * arc that it draws.
 */
const wholePercent = (value: number | null | undefined) => Math.trunc(value ?? 0) || 0;

/** What the rings show, by pillar. */
function pillarScores({ figures, fitness, withSelfTests }: PillarRingsProps) {
  const values: Record<Pillar, number | null | undefined> = {
    Sleep: figures.SleepPercentage,
    Nutrition: figures.DietPercentage,
    Fitness: fitness,
    Medication: figures.MedicationPercentage,
    SelfTest: figures.SelfTestPercentage,
  };
  // The order of the keys in pillars is the order of the rings and of the words. Without
  // self-tests that pillar is left out altogether, not shown as 0.
  const shown = (Object.keys(pillars) as Pillar[]).filter((pillar) => withSelfTests || pillar !== 'SelfTest');
  return shown.map((pillar) => {
    const percent = wholePercent(values[pillar]);
    return { pillar, percent, words: `${pillars[pillar].name}: ${percent} percent` };
  });
}

/** The rings in words, for a control that they stand in. */
export const pillarsInWords = (props: PillarRingsProps) =>
  pillarScores(props)
    .map(({ words }) => words)
    .join(', ');

/** A row of small rings, one for each pillar of the life plan. */
export function PillarRings(props: PillarRingsProps) {
  // Ring size follows the window: at a width of 400 each ring is 58 across, so five take 290 and
  // leave the rest for gaps.
  const { width } = useAppWindow();
  return (
    <View style={styles.row}>
      {pillarScores(props).map(({ pillar, percent, words }) => {
        const { name, icon, colour, track } = pillars[pillar];
        return (
          <View key={pillar} style={styles.pillar}>
            <ProgressRing
              label={words}
              size={width * 0.145}
              lineWidth={4}
              percent={percent}
              colour={colour}
              trackColour={track}
            >
              <Icon name={icon} size={22} colour={colorSchemes.greyBlack} />
            </ProgressRing>
            <CustomText desc={name} small semibold center adjustfont numberOfLines={2} textColor={colorSchemes.black} />
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-around', alignSelf: 'stretch' },
  pillar: { flex: 1, alignItems: 'center', gap: 6 },
});
