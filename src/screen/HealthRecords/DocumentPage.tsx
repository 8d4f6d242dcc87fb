import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AskingPopup } from '@/components/popups/AskingPopup';
import { useAppWindow } from '@/components/appWindow';
import { HeaderControl } from '@/components/HeaderControl';
import { ScreenHeader } from '@/components/ScreenHeader';
import { colorSchemes } from '@/components/theme';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { captureEvent } from '@/services/analytics';
import { PdfView } from '@/shared/files/PdfView';
import { PreparingToShare } from '@/shared/files/PreparingToShare';
import { useSharing } from '@/shared/files/useSharing';
import { ZoomablePicture } from '@/shared/files/ZoomablePicture';
import { ParticipantName } from '@/shared/participant/ParticipantName';
import { useAppSelector } from '@/store';
import { isCoach } from '@/store/selectors';
import { useDeletion } from './deleting';

/** One document of the health records, full screen. */
export default function DocumentPage() {
  const navigation = useAppNavigation();
  const { recType, link = '', viewType = '', name = '', reportId = '' } = useRouteParameters('HealthRecorderViewer');
  const coach = useAppSelector(isCoach);
  const { width, height } = useAppWindow();
  const [asking, setAsking] = useState(false);
  const { share, sharing, preparing } = useSharing(link);
  const remove = useDeletion();
  const title = recType === 'prescription' ? 'Prescription' : 'Report';

  useEffect(() => captureEvent('Document_Viewer_screen_landed'), []);

  const deleteDocument = async () => {
    captureEvent(`Document_Viewer_${title}_delete_clicked`);
    if ((await remove([reportId])) && navigation.isFocused()) navigation.goBack();
  };
  const shareDocument = () => {
    captureEvent(`Document_Viewer_${title}_share_clicked`);
    return share();
  };

  return (
    <View style={styles.screen}>
      <ScreenHeader
        title={title}
        below={<ParticipantName />}
        onBack={navigation.goBack}
        right={
          !coach && (
            <View style={styles.controls}>
              <HeaderControl icon="delete-outline" label="Delete" danger onPress={() => setAsking(true)} />
              {!sharing && <HeaderControl icon="share-variant" label="Share" onPress={shareDocument} />}
            </View>
          )
        }
      />
      {viewType.toLowerCase() === 'pdf' ? (
        <PdfView uri={link} />
      ) : (
        <View style={styles.middle}>
          <View style={{ width: width * 0.8, height: height * 0.8 }}>
            <ZoomablePicture uri={link} label={name} />
          </View>
        </View>
      )}
      <PreparingToShare visible={preparing} />
      {asking && (
        <AskingPopup
          question="Do you want to delete "
          destroys
          working="Deleting the document ..."
          onYes={deleteDocument}
          onClose={() => setAsking(false)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colorSchemes.whiteFour },
  controls: { flexDirection: 'row', gap: 8 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
