import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AskingPopup } from '@/components/popups/AskingPopup';
import { EmptyState } from '@/components/EmptyState';
import { HeaderControl } from '@/components/HeaderControl';
import { ScreenHeader } from '@/components/ScreenHeader';
import { SwipedTabs } from '@/components/lists/SwipedTabs';
import { colorSchemes } from '@/components/theme';
import { useLoaded } from '@/components/useLoaded';
import { fileEnding } from '@/domain/files/fileNames';
import { recordTypeOf, uploadTime } from '@/domain/files/healthDocuments';
import { useAppNavigation } from '@/routes';
import { captureEvent } from '@/services/analytics';
import type { HealthRecord } from '@/services/records';
import { ParticipantName } from '@/shared/participant/ParticipantName';
import { useAppDispatch, useAppSelector } from '@/store';
import { getLabReportData, getPrescriptionData } from '@/store/actions';
import { isCoach, shownProfile } from '@/store/selectors';
import { useDeletion } from './deleting';
import { DocumentList } from './DocumentList';

const tabs = ['Reports', 'Prescription'] as const;
type Tab = (typeof tabs)[number];

const words = {
  Reports: { list: 'labReportData', viewed: 'LabReports', record: 'Lab_Report' },
  Prescription: { list: 'prescriptionData', viewed: 'Prescriptions', record: 'Prescription' },
} as const;

/** The stored documents of a participant, who can also delete them. */
export default function StoredDocuments() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const coach = useAppSelector(isCoach);
  const id = useAppSelector((state) => shownProfile(state).id);
  const { labReportData, prescriptionData, documentOwners } = useAppSelector((state) => state.product);
  const [tab, setTab] = useState<Tab>('Reports');
  const [ticked, setTicked] = useState<readonly string[]>([]);
  const [asking, setAsking] = useState(false);
  const remove = useDeletion();

  // The lists stand in the store, where a deletion loads them anew; these say how their loads went.
  const reports = useLoaded(id, () => dispatch(getLabReportData(id ?? '')));
  const prescriptions = useLoaded(id, () => dispatch(getPrescriptionData(id ?? '')));

  useEffect(() => captureEvent('Document_Locker_Uploaded_Records_screen_landed'), []);

  const { list, record } = words[tab];
  const documents = { labReportData, prescriptionData }[list];

  const changeTab = (next: Tab) => {
    captureEvent(`Document_Locker_View_${words[next].viewed}_clicked`);
    setTab(next);
  };
  const tick = (document: string, wasTicked: boolean) => {
    captureEvent(`Document_Locker_${wasTicked ? 'Unselected' : 'Selected'}_checkbox_for_deleting_${record}`);
    setTicked((before) => (wasTicked ? before.filter((other) => other !== document) : [...before, document]));
  };
  const open = (document: HealthRecord) => {
    const { path: link = '', fileName: name = '', id: reportId = '', uploadedAt } = document;
    const recType = recordTypeOf(document);
    captureEvent(`HealthRecorder_View_${recType}`);
    navigation.navigate('HealthRecorderViewer', {
      recType,
      link,
      viewType: fileEnding(link),
      name,
      reportId,
      updatedTime: uploadTime(uploadedAt),
    });
  };
  const deleteTicked = async () => {
    captureEvent(`Document_Locker_${record}_delete_clicked`);
    if (await remove(ticked)) setTicked([]);
  };

  return (
    <View style={styles.screen}>
      <ScreenHeader
        title="View Health Records"
        below={<ParticipantName />}
        onBack={navigation.goBack}
        right={
          !coach &&
          ticked.length > 0 && (
            <HeaderControl icon="delete-outline" label="Delete" danger onPress={() => setAsking(true)} />
          )
        }
      />
      {id ? (
        <SwipedTabs names={tabs} chosen={tab} onChoose={changeTab}>
          <DocumentList
            key={tab}
            documents={documentOwners[list] === id ? documents : undefined}
            load={tab === 'Reports' ? reports : prescriptions}
            ticked={coach ? undefined : ticked}
            onTick={tick}
            onOpen={open}
          />
        </SwipedTabs>
      ) : (
        <EmptyState text="Please open a participant first." />
      )}
      {asking && (
        <AskingPopup
          question="Please confirm deletion of health record"
          destroys
          working="Deleting the document ..."
          onYes={deleteTicked}
          onClose={() => setAsking(false)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colorSchemes.white } });
