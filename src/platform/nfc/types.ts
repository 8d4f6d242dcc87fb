/** Reads glucose sensors that touch the phone, and keeps the last read. */
export interface NfcReader {
  /** How many of a sensor's 40 blocks the last read got. */
  getlastBlockReadCount(callback: (blocks: number | string) => void): void;
  /** What the last read got, as hexadecimal digits; may be empty. */
  getHexString(callback: (dump: string) => void): void;
  /** Forgets the last read. */
  resetTagData(): void;
  /** Whether a touch has started the app; told once. */
  getLaunchTouch(callback: (touched: boolean) => void): void;
  /** A read has finished. */
  onHexStringReceived(listener: (event: { hexString: string }) => void): () => void;
  onReadCountReceived(listener: (event: { readcount: number | string }) => void): () => void;
}
