/** A recording as a file that can be sent. */
export interface RecordedSound {
  /** A file of the phone, or an address that only this browser page can read. */
  path: string;
  /** With the ending that goes with its type. */
  name: string;
  type: string;
}

export interface Recording {
  /** Whether the microphone records; false when it was refused or can't be had. */
  started: Promise<boolean>;
  /** Ends it and lets go of the microphone, also while the question for it is still open. Nothing without a recording. */
  stop: () => Promise<RecordedSound | undefined>;
}
