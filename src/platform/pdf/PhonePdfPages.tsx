/*
 * Hands the file to the viewer of react-native-pdf, which does the loading, drawing and scrolling
 * itself and reports through the callbacks it is given.
 */
import { StyleSheet } from 'react-native';
import Pdf from 'react-native-pdf';
import { escapedAddress } from '@/domain/files/fileNames';
import type { PdfPagesProps } from './types';

/** The pages of a PDF file, as wide as there is room. */
export function PdfPages({ uri, preview, onProgress, onLoaded, onFailed, onPressLink }: PdfPagesProps) {
  // The empty indicator replaces the viewer's own, so nothing of it shows while the file loads.
  return (
    <Pdf
      source={{ uri: escapedAddress(uri), cache: true }}
      fitPolicy={0}
      trustAllCerts={false}
      singlePage={preview}
      page={1}
      renderActivityIndicator={() => <></>}
      onLoadProgress={onProgress}
      onLoadComplete={onLoaded}
      onError={onFailed}
      onPressLink={onPressLink}
      style={styles.pages}
    />
  );
}

const styles = StyleSheet.create({ pages: { flex: 1, backgroundColor: 'transparent' } });
