import type { Exchange } from '@/domain/sensor/sensorReader';

/** A tag that was found, as the phone describes it. */
export interface Tag {
  id?: string;
  /** Android's names of what the tag can do. */
  techTypes?: string[];
  /** The same on iPhones, where it is one. */
  tech?: string;
  ndefMessage?: NdefRecord[];
}

interface NdefRecord {
  tnf?: number;
  type?: number[] | string;
  payload?: number[];
}

/** When a touch was read, and of which tag. */
export interface Touch {
  readAt: number;
  tag?: string;
}

/** Thrown when the person ends a scan. */
export class ScanEnded extends Error {}

/** Reads glucose sensors: when the person asks for it, and on Android also by a mere touch. */
export interface NfcReader {
  /** Whether the phone has a reader; it is then ready. */
  start(): Promise<boolean>;
  isEnabled(): Promise<boolean>;
  /** What starts a new sensor; missing in builds that were not given it. */
  activation: readonly number[] | undefined;
  openSettings(): Promise<void>;
  /**
   * Waits for a sensor and does the work with it. An iPhone shows the prompt on a sheet of its own. One scan
   * at a time. It fails with `ScanEnded` when the person, or `endScan`, ends it.
   */
  scan<Outcome>(prompt: string | undefined, work: (exchange: Exchange, tag: Tag) => Promise<Outcome>): Promise<Outcome>;
  endScan(): Promise<void>;
  /** The tag that started the app, told once. */
  launchTag(): Promise<Tag | undefined>;
  /** Tags that come while no scan waits for one. */
  onTag(listener: (tag: Tag) => void): () => void;

  /** How many of a sensor's blocks the last touch got. */
  getlastBlockReadCount(callback: (blocks: number | string) => void): void;
  /** What the last touch got, as hexadecimal digits, and when; may be empty. */
  getHexString(callback: (dump: string, touch: Touch) => void): void;
  /** Forgets the last touch. */
  resetTagData(): void;
  /** Whether a touch has started the app; told once. */
  getLaunchTouch(callback: (touched: boolean) => void): void;
  /** A touch has been read. */
  onHexStringReceived(listener: (event: Touch & { hexString: string }) => void): () => void;
  onReadCountReceived(listener: (event: { readcount: number | string }) => void): () => void;
}
