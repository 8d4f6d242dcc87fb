import type { WatchPosition } from './types';

export type * from './types';

/** Follows the device's position until the returned function is called. */
export const watchPosition: WatchPosition = ({ highAccuracy, maximumAge }, onPosition, onError) => {
  const locator = typeof navigator === 'undefined' ? undefined : navigator.geolocation;
  if (!locator) {
    onError(new Error('This device has no position.'));
    return () => {};
  }
  const watch = locator.watchPosition(
    ({ coords }) => onPosition({ latitude: coords.latitude, longitude: coords.longitude }),
    onError,
    { enableHighAccuracy: highAccuracy, maximumAge },
  );
  return () => locator.clearWatch(watch);
};
