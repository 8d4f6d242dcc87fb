/*
 * Shows a popup table with one row for each day of a challenge: its date, its place in the list
 * and the steps asked for. The days and their step targets arrive as two parallel lists that are
 * joined by index, so both must be in the same order. Nothing is kept here: the parent decides
 * when the popup is visible, and the button in the footer reports back through onClose.
 */
import { StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { GradientPill } from '@/components/GradientPill';
import { PopupCard } from '@/components/popups/PopupCard';
import { colorSchemes } from '@/components/theme';
import { timeText } from '@/domain/time/timeText';
import type { StepTargets } from '@/domain/day/challengeSteps';

/**
 * The heading and the day rows share this layout, which keeps their columns in line. The first
 * cell has flex 2 and the others flex 1, so three cells take 1/2, 1/4 and 1/4 of the width.
 */
const Row = ({ cells, heading = false }: { cells: readonly string[]; heading?: boolean }) => (
  <View style={styles.row}>
    {cells.map((cell, place) => (
      <CustomText
        key={place}
        desc={cell}
        p1
        bold={heading}
        regular={!heading}
        textColor={colorSchemes.blackTwo}
        style={place === 0 ? styles.wide : styles.cell}
      />
    ))}
  </View>
);

/** The steps that each day of a challenge asks for. */
export function DailyTargets({
  visible,
  targets: { challangeDays, dailyStepTarget },
  onClose,
}: {
  visible: boolean;
  /**
   * Either list may be missing. Without days just the heading is left, and a day without a target
   * reads 0: three days with targets [5000, 6000] give 5,000, 6,000 and 0 in an English locale.
   * The day itself is the row's key, so days must not repeat.
   */
  targets: StepTargets;
  onClose: () => void;
}) {
  return (
    <PopupCard
      visible={visible}
      title="Daily Target"
      footer={<GradientPill label="Got it" onPress={onClose} />}
      style={styles.table}
    >
      <Row heading cells={['Date', 'Day', 'Steps']} />
      {(challangeDays ?? []).map((day, place) => (
        <Row
          key={day}
          cells={[timeText(day, 'dd MMM yyyy'), String(place + 1), (dailyStepTarget?.[place] ?? 0).toLocaleString()]}
        />
      ))}
    </PopupCard>
  );
}

const styles = StyleSheet.create({
  table: { alignItems: 'stretch', gap: 0 },
  row: { flexDirection: 'row', paddingVertical: 8, borderBottomWidth: 1, borderColor: colorSchemes.lightGray },
  wide: { flex: 2 },
  cell: { flex: 1, textAlign: 'right' },
});
