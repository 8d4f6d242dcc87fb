/** A recording as a file that can be sent. */
export interface RecordedSound {
  /** A file of the phone, or an address that only this browser page can read. */
  path: string;
  /** With the ending that goes with its type. */
  name: string;
  type: string;
}

/** "unavailable" is a microphone that can't be had now, as during a call; "ended" whatever was stopped before it began. */
export type Beginning = 'recording' | 'refused' | 'unavailable' | 'ended';

export interface Recording {
  /** What became of the wish to record. */
  started: Promise<Beginning>;
  /** Ends it and lets go of the microphone, also while the question for it is still open. Nothing without a recording. */
  stop: () => Promise<RecordedSound | undefined>;
}
