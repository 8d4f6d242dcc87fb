import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AskingPopup } from '@/components/popups/AskingPopup';
import { CustomText } from '@/components/CustomText';
import { IconButton } from '@/components/IconButton';
import { useConclude } from '@/components/useConclude';
import { cycleLengthOf } from '@/domain/cycle/cycleTexts';
import type { PeriodTrackerRecord } from '@/services/records';
import { updateCycleLength } from '@/services/requests/cycles';
import { Colors } from '@/shared/cycle/colours';
import { DaysWheel } from './DaysWheel';
import type { Tracker } from './useTracker';

const LONGEST = 90;

/** How long the chosen day's cycle is. In the running cycle, the length of the coming ones can be set. */
export function CycleLength({ tracker, cycles }: { tracker: Tracker; cycles: PeriodTrackerRecord }) {
  const { id, day, today, markedDates, take } = tracker;
  const length = cycleLengthOf(cycles);
  const running = markedDates.currentPeriodCycle?.periodStartDate;
  const [wanted, setWanted] = useState<number>();
  const conclude = useConclude();

  const save = async () => {
    const answer = await updateCycleLength(id, wanted ?? length);
    if (answer.ok) take(answer.body, today);
    // Whoever has waited reads it in the popup.
    return conclude(answer, { what: 'cycle length', otherwise: ({ reason }) => reason });
  };

  return (
    <View style={styles.row}>
      <CustomText desc={`Current cycle length: ${length} days`} p1 semibold textColor={Colors.shutleGray} />
      {running && running <= day && day <= today && (
        <IconButton
          icon="pencil-outline"
          label="Change the cycle length"
          size={20}
          colour={Colors.newThemeBlue}
          onPress={() => setWanted(Math.min(Math.max(length, 1), LONGEST))}
        />
      )}
      {wanted !== undefined && (
        <AskingPopup
          question="Set your new cycle length"
          working="Saving your cycle length"
          colour={Colors.newThemeBlue}
          onYes={save}
          onClose={() => setWanted(undefined)}
        >
          <DaysWheel label="Cycle length" last={LONGEST} value={wanted} onChange={setWanted} />
        </AskingPopup>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
});
