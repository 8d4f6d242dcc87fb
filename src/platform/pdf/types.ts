export interface PdfPagesProps {
  /** Of the file, on the web or on the phone. */
  uri: string;
  /** Draws nothing but the first page. */
  preview?: boolean;
  /** Told as the file comes in, so that a slow one isn't taken for a lost one. */
  onProgress: () => void;
  onLoaded: () => void;
  onFailed: () => void;
  onPressLink: (address: string) => void;
}
