import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { Faded } from '@/components/Faded';
import { FormPage } from '@/components/FormPage';
import { Icon } from '@/components/Icon';
import type { IconName } from '@/components/Icon';
import { cardShadow, colorSchemes } from '@/components/theme';
import { useConclude } from '@/components/useConclude';
import { galleryName } from '@/domain/files/healthDocuments';
import type { RecordType } from '@/domain/files/healthDocuments';
import { fullName } from '@/domain/people/names';
import type { ChosenFile } from '@/platform/fileChoice';
import { useAppNavigation } from '@/routes';
import { captureEvent } from '@/services/analytics';
import { showToast } from '@/services/notices';
import type { HealthRecordUpload } from '@/services/records';
import { uploadDocument } from '@/services/requests/documents';
import { FileSheet } from '@/shared/files/FileSheet';
import type { FileSource } from '@/shared/files/useFileSources';
import { PlanAwaited } from '@/shared/lifePlan/PlanAwaited';
import { ParticipantName } from '@/shared/participant/ParticipantName';
import { useAppSelector } from '@/store';
import { isOnDefaultPlan, shownProfile } from '@/store/selectors';
import { UploadPopup } from './UploadPopup';

/** A chosen file, with what it was chosen as. */
interface PickedDocument {
  file: ChosenFile;
  source: FileSource;
  kind: RecordType;
  /** The same at each try, so that the server knows a document whose answer got lost. */
  chosenAt: Date;
}

interface CardProps {
  icon: IconName;
  label: string;
  onPress: () => void;
}

const Card = ({ icon, label, onPress }: CardProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    onPress={onPress}
    style={({ pressed }) => [styles.card, pressed && styles.pressed]}
  >
    <View style={styles.picture}>
      <Icon name={icon} size={28} colour={colorSchemes.appThemeblue} />
    </View>
    <CustomText desc={label} h5 bold textColor={colorSchemes.black} style={styles.label} />
    <Icon name="chevron-right" />
  </Pressable>
);

/** The way to the stored documents, and to new ones. */
export default function HealthRecordsMenu() {
  const navigation = useAppNavigation();
  const user = useAppSelector((state) => state.auth.user);
  const { id = '', firstName, lastName } = useAppSelector((state) => state.product.profileDetails);
  const participantId = useAppSelector((state) => shownProfile(state).id);
  const withoutOwnPlan = useAppSelector(isOnDefaultPlan);
  const conclude = useConclude();
  const [kind, setKind] = useState<RecordType>('labreport');
  const [sheetOpen, setSheetOpen] = useState(false);
  const [picked, setPicked] = useState<PickedDocument>();
  /** Counts the tries to send one file: each begins with its preview. */
  const [attempt, setAttempt] = useState(0);
  const [stored, setStored] = useState(false);

  const landed = useEffectEvent(() => captureEvent('DocumentUploadScreen_Landed', user));
  useEffect(() => landed(), []);

  const choose = (next: RecordType) => {
    captureEvent(next === 'prescription' ? 'Prescription_Clicked' : 'LabReport_Clicked', user);
    if (!participantId) return showToast('Please open a participant first.');
    setKind(next);
    setSheetOpen(true);
  };
  const take = (file: ChosenFile, source: FileSource) => {
    setPicked({ file, source, kind, chosenAt: new Date() });
    // The camera's page had closed it.
    setSheetOpen(true);
  };

  const send = async ({ file, source, kind: chosenAs, chosenAt }: PickedDocument): Promise<string> => {
    const fileName = source === 'gallery' ? galleryName(chosenAt, file.name) : file.name;
    const at = chosenAt.toISOString();
    const record: HealthRecordUpload = {
      description: '',
      fileType: [chosenAs === 'labreport' ? 'LABREPORT' : 'PRESCRIPTION'],
      fileName,
      participantId: participantId ?? '',
      uploadedByName: fullName({ firstName, lastName }),
      uploadedBy: id,
      uploadedAt: at,
      updatedBy: id,
      updatedAt: at,
      userAccess: true,
      fileDate: at,
      accesses: [],
    };
    const answer = await uploadDocument({ ...file, name: fileName }, record);
    setStored(answer.ok);
    // Whoever has waited reads it in the popup.
    conclude(answer, { what: 'document', done: 'uploaded', otherwise: () => undefined });
    if (answer.ok) {
      captureEvent(`${chosenAs}_uploaded_successful`, user);
      return 'Document uploaded successfully';
    }
    if (answer.status === undefined) return answer.reason;
    captureEvent(`${chosenAs}_uploaded_failed`, user);
    // What is too large now will be so later.
    return answer.status < 500 ? answer.reason : 'Error uploading document. Please try after sometime';
  };
  const close = (sent: boolean) => {
    if (sent && !stored) return setAttempt(attempt + 1);
    setPicked(undefined);
    setStored(false);
    if (sent) setSheetOpen(false);
  };

  return (
    <FormPage
      title=" Health Recorder "
      subtitle="Please upload your health record"
      below={<ParticipantName />}
      onBack={navigation.goBack}
    >
      {withoutOwnPlan && <PlanAwaited purpose="keep your health records" />}
      <Faded when={withoutOwnPlan} style={styles.content}>
        <CustomText
          desc="You can upload images/Pdfs of your health records stored in your phone."
          h5
          regular
          textColor={colorSchemes.greyBlack}
        />
        <Card
          icon="file-document-outline"
          label="View Records"
          onPress={() => navigation.navigate('HealthRecorder', {})}
        />
        <Card icon="pill" label="Upload Prescription" onPress={() => choose('prescription')} />
        <Card icon="flask-outline" label="Upload Reports" onPress={() => choose('labreport')} />
      </Faded>
      <FileSheet
        visible={sheetOpen}
        title="Please upload your health record"
        onClose={() => setSheetOpen(false)}
        onChosen={take}
      >
        {picked && (
          <UploadPopup
            key={`${picked.file.uri} ${attempt}`}
            file={picked.file}
            question={picked.kind === 'prescription' ? 'Upload this prescription?' : 'Upload this report?'}
            onSend={() => send(picked)}
            onClose={close}
          />
        )}
      </FileSheet>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  content: { gap: 16 },
  card: {
    minHeight: 84,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingHorizontal: 16,
    borderRadius: 18,
    backgroundColor: colorSchemes.white,
    ...cardShadow,
  },
  pressed: { backgroundColor: colorSchemes.iceBlue },
  picture: {
    width: 52,
    height: 52,
    borderRadius: 26,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colorSchemes.iceBlueTwo,
  },
  label: { flex: 1 },
});
