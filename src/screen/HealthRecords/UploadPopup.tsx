import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { AskingPopup } from '@/components/popups/AskingPopup';
import { useAppWindow } from '@/components/appWindow';
import { colorSchemes } from '@/components/theme';
import type { ChosenFile } from '@/platform/fileChoice';
import { LoadedView } from '@/shared/files/LoadedView';
import { PdfView } from '@/shared/files/PdfView';

interface UploadPopupProps {
  file: ChosenFile;
  question: string;
  /** Hands back how it went, in words. */
  onSend: () => Promise<string>;
  onClose: (sent: boolean) => void;
}

/** Shows a chosen file, and sends it when the person agrees. Mount it to open it. */
export function UploadPopup({ file, question, onSend, onClose }: UploadPopupProps) {
  const { height } = useAppWindow();
  const [seen, setSeen] = useState(false);
  const show = () => setSeen(true);
  return (
    <AskingPopup
      question={question}
      working="Uploading the document ..."
      disabled={!seen}
      onYes={onSend}
      onClose={onClose}
    >
      <View style={[styles.preview, { height: height * 0.4 }]}>
        {file.type === 'application/pdf' ? (
          <PdfView uri={file.uri} preview onLoaded={show} />
        ) : (
          <LoadedView failure="This picture couldn't be shown." onLoaded={show} onFailed={show}>
            {({ onLoaded, onFailed }) => (
              <Image
                source={{ uri: file.uri }}
                accessibilityLabel="Chosen picture"
                resizeMode="contain"
                onLoad={onLoaded}
                onError={onFailed}
                style={styles.picture}
              />
            )}
          </LoadedView>
        )}
      </View>
    </AskingPopup>
  );
}

const styles = StyleSheet.create({
  preview: {
    alignSelf: 'stretch',
    borderRadius: 12,
    borderWidth: 1,
    borderColor: colorSchemes.lightGray,
    overflow: 'hidden',
    backgroundColor: colorSchemes.whiteFour,
  },
  picture: { flex: 1 },
});
