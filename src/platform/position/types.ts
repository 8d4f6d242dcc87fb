export interface Position {
  latitude: number;
  longitude: number;
}

interface PositionOptions {
  highAccuracy: boolean;
  /** Milliseconds that a known position may be old. */
  maximumAge: number;
  /** Metres. */
  distanceFilter: number;
}

export type WatchPosition = (
  options: PositionOptions,
  onPosition: (position: Position) => void,
  onError: (error: unknown) => void,
) => () => void;
