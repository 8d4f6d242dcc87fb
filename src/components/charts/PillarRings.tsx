import { StyleSheet, View } from 'react-native';
import { useAppWindow } from '../appWindow';
import { CustomText } from '../CustomText';
import { Icon } from '../Icon';
import type { IconName } from '../Icon';
import { colorSchemes } from '../theme';
import { ProgressRing } from './ProgressRing';

export interface PillarFigures {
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

const wholePercent = (value: number | null | undefined) => Math.trunc(value ?? 0) || 0;

/** A row of small rings, one for each pillar of the life plan. */
export function PillarRings({ figures, fitness, withSelfTests }: PillarRingsProps) {
  const { width } = useAppWindow();
  const rings: [string, number | null | undefined, string, string, IconName][] = [
    ['Sleep', figures.SleepPercentage, '#1E90FF', '#F0F8FF', 'sleep'],
    ['Nutrition', figures.DietPercentage, '#7B68EE', '#ece5fd', 'food-apple-outline'],
    ['Fitness', fitness, '#0c608a', '#e6edfe', 'run'],
    ['Medication', figures.MedicationPercentage, '#ffe056', '#fff2bf', 'pill'],
  ];
  if (withSelfTests) rings.push(['Self-Awareness', figures.SelfTestPercentage, '#ff8091', '#fde6d9', 'test-tube']);

  return (
    <View style={styles.row}>
      {rings.map(([name, value, colour, trackColour, icon]) => (
        <View key={name} style={styles.pillar}>
          <ProgressRing
            label={`${name}: ${wholePercent(value)} percent`}
            size={width * 0.145}
            lineWidth={4}
            percent={wholePercent(value)}
            colour={colour}
            trackColour={trackColour}
          >
            <Icon name={icon} size={22} colour={colorSchemes.greyBlack} />
          </ProgressRing>
          <CustomText desc={name} small semibold center numberOfLines={2} textColor={colorSchemes.black} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-around', alignSelf: 'stretch' },
  pillar: { flex: 1, alignItems: 'center', gap: 6 },
});
