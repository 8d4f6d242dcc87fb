/** One sound of the queue. */
export interface Track {
  /** Tells whoever put it there which one is heard. */
  id: string;
  url: string;
  /** Title and artist stand on the lock screen. */
  title: string;
  artist: string;
}

/** A queue that holds tracks is "paused" before its first play, too. */
type SoundStatus = 'empty' | 'paused' | 'waiting' | 'playing' | 'ended' | 'failed';

export interface SoundState {
  tracks: readonly Track[];
  /** The place of the active track. */
  position: number;
  status: SoundStatus;
  /** Where the active track stands, and its length once that is known. */
  seconds: number;
  duration: number;
}

/** The one player of the app: it goes on while screens change, and obeys lock screen and media keys. */
export interface SoundQueue {
  state(): SoundState;
  subscribe(listener: () => void): () => void;
  /** Adds tracks at the end. With `repeat` the first follows the last. */
  add(tracks: readonly Track[], options?: { repeat?: boolean }): void;
  /** Makes the track at a place the active one; playing goes on with it. False when there is none. */
  skipTo(position: number): boolean;
  /** Goes on where it was paused, from the start after the end, and tries again after a failure. */
  play(): void;
  pause(): void;
  seek(seconds: number): void;
  /** Falls silent and empties the queue. */
  reset(): void;
}

/** What makes the sound of one track at a time. */
export interface Speaker {
  load(track: Track, hasNeighbours: boolean): void;
  play(): void;
  pause(): void;
  seek(seconds: number): void;
  /** Lets go of the track and of the lock screen. */
  release(): void;
}

export type Report = (change: Partial<Pick<SoundState, 'status' | 'seconds' | 'duration'>>) => void;

/** What lock screen and media keys can ask for. */
export type Remote = Pick<SoundQueue, 'play' | 'pause' | 'seek'> & { next: () => void; previous: () => void };
