import { openAddress } from '@/platform/addresses';
import { PdfPages } from '@/platform/pdf';
import { LoadedView } from './LoadedView';

interface PdfViewProps {
  uri: string;
  /** The first page alone, without a way to try again. */
  preview?: boolean;
  onLoaded?: () => void;
}

/** A PDF file to read. Its links lead to the web, a mail program or the dialler, and nowhere else. */
export function PdfView({ uri, preview = false, onLoaded }: PdfViewProps) {
  return (
    <LoadedView key={uri} failure="This document couldn't be loaded." retry={!preview} onLoaded={onLoaded}>
      {(events) => (
        <PdfPages uri={uri} preview={preview} onPressLink={(address) => void openAddress(address)} {...events} />
      )}
    </LoadedView>
  );
}
