/** The pictures that the person has sent and fetched back to this phone. Their names hold no path. */
export interface SentPictures {
  /** Where a picture can be shown from; nothing while it isn't here. */
  find(name: string): Promise<string | undefined>;
  /** Fetches a picture and tells which part of it has come. Nothing when it can't be had. */
  fetch(name: string, address: string, onProgress: (part: number) => void): Promise<string | undefined>;
  /** Forgets them all, as at a sign-out. */
  clear(): Promise<void>;
}
