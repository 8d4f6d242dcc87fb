import type { FoundCity } from '@/domain/places/geocoding';
import { watchPosition } from '@/platform/position';
import { cityAt } from '@/services/requests/places';

/** How long the person looks at a spinner before choosing by hand becomes possible. */
const PATIENCE = 2000;

interface Location {
  onFound: (city: FoundCity, latitude: string, longitude: string) => void;
  /** Nothing was found yet; the search goes on. */
  onDelay: () => void;
}

/** Follows the phone's position until it names a city. Returns what ends the search; nothing is reported after that. */
export function locateCity({ onFound, onDelay }: Location): () => void {
  let over = false;
  const delay = () => {
    if (!over) onDelay();
  };
  const patience = setTimeout(delay, PATIENCE);
  const endWatch = watchPosition(
    { highAccuracy: true, maximumAge: 1000, distanceFilter: 0 },
    async ({ latitude, longitude }) => {
      const city = await cityAt(latitude, longitude);
      if (over) return;
      if (!city) {
        delay();
        return;
      }
      end();
      onFound(city, String(latitude), String(longitude));
    },
    delay,
  );
  const end = () => {
    over = true;
    clearTimeout(patience);
    endWatch();
  };
  return end;
}
