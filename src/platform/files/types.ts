/** The app's own folder among the phone's downloads. Its files are named without a path. */
export interface DownloadFolder {
  /** Without a scheme. */
  path: string;
  has(name: string): boolean;
  /**
   * Streams an address into a file, in place of what the file held. True when all of it has come,
   * false when the transfer broke off; fails when nothing can be had.
   */
  fetchInto(name: string, address: string): Promise<boolean>;
  /** Gives a file another name, in place of the file that had it. */
  rename(name: string, newName: string): void;
  remove(name: string): void;
}
