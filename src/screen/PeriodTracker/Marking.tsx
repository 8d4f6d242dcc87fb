import { useState } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AskingPopup } from '@/components/popups/AskingPopup';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { PopupCard } from '@/components/popups/PopupCard';
import { Switch } from '@/components/fields/Switch';
import { useConclude } from '@/components/useConclude';
import { calculateToggle, canEndOn, canMark, firstRows, periodToEnd } from '@/domain/cycle/cycleMarking';
import { hasMarkedCycle } from '@/domain/cycle/cycles';
import { dayAndMonth } from '@/domain/cycle/cycleTexts';
import { useAppNavigation } from '@/routes';
import type { Answer } from '@/services/ask';
import type { PeriodTrackerRecord } from '@/services/records';
import { deletePeriodCycle, updateEndDate, updateStartDate } from '@/services/requests/cycles';
import { Colors } from '@/shared/cycle/colours';
import { CustomImage } from './getImages';
import { card } from './card';
import { EndDayCalendar } from './EndDayCalendar';
import type { Tracker } from './useTracker';

type Question = 'start' | 'end' | 'forgottenEnd' | 'otherEnd' | 'removal';

/** Marks the start and the end of a period on the chosen day, moves the end and removes an entry. */
export function Marking({ tracker }: { tracker: Tracker }) {
  const { id, day, today, cycles, markedDates, take, loadAnew } = tracker;
  const navigation = useAppNavigation();
  const [rows, setRows] = useState(firstRows);
  const [question, ask] = useState<Question>();
  const [otherEnd, chooseEnd] = useState<string>();
  const [hasRemoved, setHasRemoved] = useState(false);
  const conclude = useConclude();

  const next = cycles ? calculateToggle(rows, day, cycles, markedDates) : rows;
  if (Object.entries(next).some(([name, value]) => rows[name as keyof typeof rows] !== value)) setRows(next);

  const saved = async (request: Promise<Answer<PeriodTrackerRecord>>, about: string) => {
    const answer = await request;
    if (answer.ok) take(answer.body, about);
    // Whoever has waited reads it in the popup.
    return conclude(answer, { what: 'period', otherwise: ({ reason }) => reason });
  };
  const remove = async () => {
    const answer = await deletePeriodCycle(id, day);
    if (answer.ok) {
      setHasRemoved(true);
      await loadAnew();
    }
    return conclude(answer, { what: 'period entry', done: 'removed', otherwise: ({ reason }) => reason });
  };
  const confirmation = (what: string) =>
    `We’re logging your period ${what} date as ${dayAndMonth(day)}. Please confirm!`;

  const picture = <CustomImage source="popUpImage" size={30} />;
  const saveOtherEnd = async () => (otherEnd === undefined ? undefined : saved(updateEndDate(id, otherEnd), otherEnd));
  const questions: Record<Question, { picture?: ReactNode; question: string; onYes: () => Promise<string | void> }> = {
    start: { picture, question: confirmation('start'), onYes: () => saved(updateStartDate(id, day), day) },
    end: { picture, question: confirmation('end'), onYes: () => saved(updateEndDate(id, day), day) },
    forgottenEnd: { question: 'When did your last period end?', onYes: saveOtherEnd },
    otherEnd: { question: 'Select new period end date', onYes: saveOtherEnd },
    removal: { question: 'Are you sure you want to remove this period entry?', onYes: remove },
  };

  const row = (label: string, on: boolean, onPress: () => void) => (
    <View style={[card, styles.row]}>
      <CustomText desc={label} h5 bold textColor={Colors.newThemeBlue} style={styles.label} />
      <Switch label={label} on={on} onChange={onPress} />
    </View>
  );
  const period = cycles && periodToEnd(cycles, markedDates);
  const choosesEnd = question === 'otherEnd' || question === 'forgottenEnd';
  const openEnd = () => {
    chooseEnd(undefined);
    if (next.endOn) ask('otherEnd');
    else ask(period && !canEndOn(day, period) ? 'forgottenEnd' : 'end');
  };

  return (
    <>
      {cycles && canMark(day, today, cycles, markedDates) && (
        <>
          {next.startShown && row('Period Started', next.startOn, () => ask(next.startOn ? 'removal' : 'start'))}
          {next.endShown && row('End your last period', next.endOn, openEnd)}
        </>
      )}
      {question && (
        <AskingPopup
          {...questions[question]}
          working="Saving your period"
          colour={Colors.newThemeBlue}
          destroys={question === 'removal'}
          disabled={choosesEnd && otherEnd === undefined}
          onClose={() => ask(undefined)}
        >
          {choosesEnd && period && (
            <EndDayCalendar cycle={period} today={today} chosen={otherEnd} onChoose={chooseEnd} />
          )}
        </AskingPopup>
      )}
      <PopupCard visible={!question && hasRemoved && cycles !== undefined && !hasMarkedCycle(cycles)}>
        <CustomText
          desc="You've deleted all your data. Please set up the period tracker again"
          h5
          bold
          center
          textColor={Colors.newThemeBlue}
        />
        <Button label="Go to dashboard" colour={Colors.newThemeBlue} onPress={() => navigation.resetTo('Life')} />
      </PopupCard>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  label: { flex: 1 },
});
