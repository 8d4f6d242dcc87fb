import * as Location from 'expo-location';
import type { WatchPosition } from './types';

export type * from './types';

/** Follows the phone's position until the returned function is called. */
export const watchPosition: WatchPosition = ({ highAccuracy, distanceFilter }, onPosition, onError) => {
  const watch = Location.watchPositionAsync(
    {
      accuracy: highAccuracy ? Location.Accuracy.High : Location.Accuracy.Balanced,
      distanceInterval: distanceFilter,
    },
    ({ coords }) => onPosition({ latitude: coords.latitude, longitude: coords.longitude }),
  );
  watch.catch(onError);
  return () => void watch.then((subscription) => subscription.remove()).catch(() => undefined);
};
