/** A file that has been fetched for other apps. */
export interface FetchedFile {
  /** Opens the sheet with what the phone can do with it. The file is gone when the sheet closes. */
  share: () => Promise<void>;
}
