import type { ReactNode } from 'react';
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { LoadNotice } from '@/components/LoadNotice';
import { SheetPage } from '@/components/SheetPage';
import { SwipedTabs } from '@/components/lists/SwipedTabs';
import { useConclude } from '@/components/useConclude';
import { useLoaded } from '@/components/useLoaded';
import { useOwnChanges } from '@/components/useOwnChanges';
import { isPeriodDay } from '@/domain/cycle/cycles';
import {
  blankDayLog,
  checkIfAllSeveritySelected,
  dayMoods,
  daySymptoms,
  populateGeneralData,
  updatePastDateWiseData,
} from '@/domain/cycle/symptoms';
import type { SymptomEntry } from '@/domain/cycle/symptoms';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { SOON, soon } from '@/services/ask';
import { showToast } from '@/services/notices';
import type { PeriodDayLog, Severities } from '@/services/records';
import { getDateWiseHealthData, submitDaywiseHealthData } from '@/services/requests/cycles';
import { Colors } from '@/shared/cycle/colours';
import { useAppSelector } from '@/store';
import { dischargeOf, GeneralTab } from './GeneralTab';
import { SymptomList } from './SymptomList';

function Page({ save, children }: { save?: () => Promise<void>; children: ReactNode }) {
  const navigation = useAppNavigation();
  return (
    <SheetPage
      title="Log symptoms and mood"
      onBack={navigation.goBack}
      colour={Colors.newThemeBlue}
      right={save && <Button label="Save" kind="link" colour={Colors.white} onPress={save} />}
    >
      {children}
    </SheetPage>
  );
}

/** What is noted about one day. It can be changed once what is stored has come. */
export function SymptomsAndMoods() {
  const { selectedDate = '' } = useRouteParameters('SymptomsAndMoods');
  const id = useAppSelector((state) => state.product.profileDetails.id) ?? '';
  const log = useLoaded(id ? `${id}/${selectedDate}` : undefined, () => getDateWiseHealthData(id, selectedDate));
  if (log.value) {
    const isNew = Object.keys(log.value).length === 0;
    return <DayLog stored={{ ...(isNew ? blankDayLog() : log.value), participantId: id, selectedDate }} />;
  }
  return (
    <Page>
      <LoadNotice load={log} failure="What you noted about this day couldn't be loaded." />
    </Page>
  );
}

const tabs = ['General', 'Symptoms', 'Moods'] as const;

function DayLog({ stored }: { stored: PeriodDayLog }) {
  const navigation = useAppNavigation();
  const conclude = useConclude();
  const { selectedDate = '', periodTrackerData, calendarView } = useRouteParameters('SymptomsAndMoods');
  const [tab, setTab] = useState<(typeof tabs)[number]>('General');
  const [log, setLog] = useState(stored);
  const withOwnChanges = useOwnChanges(log);
  const [symptoms, setSymptoms] = useState(() => updatePastDateWiseData(daySymptoms, stored.symptoms));
  const [hasDischarge, setHasDischarge] = useState(() => dischargeOf(stored).length > 0);
  const [moods, setMoods] = useState(() => updatePastDateWiseData(dayMoods, stored.moods));

  const save = async () => {
    if (!checkIfAllSeveritySelected([...symptoms, ...moods])) {
      showToast('Please select severity to save', 'long');
      return;
    }
    const { participantId = '' } = log;
    const now = await soon(getDateWiseHealthData(participantId, selectedDate, SOON));
    const isNoted = now && Object.keys(now).length > 0;
    const answer = await submitDaywiseHealthData(
      withOwnChanges(isNoted ? { ...now, participantId, selectedDate } : undefined),
    );
    if (answer.ok) showToast('Saved the Details', 'long');
    conclude(answer, { what: 'log', then: () => navigation.navigate('PeriodTrackerDisplay', { calendarView }) });
  };

  const note = (part: 'symptoms' | 'moods', changes: Severities) =>
    setLog((before) => ({ ...before, [part]: { ...before[part], ...changes } }));
  const list = (part: 'symptoms' | 'moods', entries: SymptomEntry[], change: (entries: SymptomEntry[]) => void) => (
    <SymptomList
      entries={entries}
      onChange={(changed) => {
        change(changed);
        note(part, populateGeneralData(changed));
      }}
      others={log[part]?.others ?? ''}
      onOthers={(text) => note(part, { others: text })}
    />
  );

  return (
    <Page save={save}>
      <SwipedTabs names={tabs} chosen={tab} onChoose={setTab}>
        <ScrollView key={tab} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
          {tab === 'General' && (
            <GeneralTab
              log={log}
              bleeds={isPeriodDay(selectedDate, periodTrackerData?.currentPeriodCycle)}
              onChange={(changes) => setLog((before) => ({ ...before, ...changes }))}
              hasDischarge={hasDischarge}
              onDischarge={setHasDischarge}
            />
          )}
          {tab === 'Symptoms' && list('symptoms', symptoms, setSymptoms)}
          {tab === 'Moods' && list('moods', moods, setMoods)}
        </ScrollView>
      </SwipedTabs>
    </Page>
  );
}

const styles = StyleSheet.create({ content: { gap: 12, padding: 20, paddingBottom: 40 } });
