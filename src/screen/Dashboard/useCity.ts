/*
 * Follows the phone's position and puts the city found for it in the store. On mount, unless the
 * store already has a userLocation, the hook asks for permission and then either follows the
 * position or opens the page for searching a place. Positions go through cityAt, and only replies
 * that still count are stored. Leaving the page ends the watch.
 */
import { useEffect, useEffectEvent } from 'react';
import { useAppNavigation } from '@/routes';
import { platformKind } from '@/platform/device';
import { requestPermission } from '@/platform/permissions';
import { watchPosition } from '@/platform/position';
import { storage } from '@/platform/storage';
import { cityAt } from '@/services/requests/places';
import { newestReply } from '@/services/newestReply';
import { store, useAppDispatch } from '@/store';
import { storeUserLocationMap, UpdateLocationList } from '@/store/actions';
import { logDashboardError } from './useDetails';

/** Finds the city of a participant who has not chosen one, as long as the page is open. */
export function useCity() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();

  const follow = () => {
    const cities = newestReply();
    return watchPosition(
      { highAccuracy: false, maximumAge: 1000, distanceFilter: 0 },
      async ({ latitude, longitude }) => {
        const reply = cities.begin();
        const city = await cityAt(latitude, longitude);
        // Judged after the wait, since a later position may have sent its own request meanwhile.
        if (!reply.counts(city !== undefined)) return;
        if (!city) {
          logDashboardError(new Error('No city for this position'), 'getCurrentCities');
          return;
        }
        dispatch(UpdateLocationList(city));
        const { cityName, state: stateName } = city;
        dispatch(
          storeUserLocationMap({ latitude: String(latitude), longitude: String(longitude), cityName, stateName }),
        );
      },
      () => undefined,
    );
  };

  /** Whether to follow the position. An iPhone that may not tell it stays silent, and its owner on the page. */
  const mayFollow = async () => {
    const granted = (await requestPermission('location')) === 'granted';
    // On iOS a refusal also gives true, so the search page does not open; locationStatus is
    // written only on other platforms.
    if (platformKind() === 'ios') return true;
    await storage.setItem('locationStatus', granted ? 'Allow' : 'Deny');
    return granted;
  };

  const start = useEffectEvent(() => {
    let open = true;
    let end: (() => void) | undefined;
    mayFollow()
      .then((allowed) => {
        // The page may close while the permission is being asked for; a watch begun after that
        // would have no cleanup left to end it.
        if (!open) return;
        if (allowed) end = follow();
        else navigation.navigate('searchlocation', { screenName: 'dashboard' });
      })
      .catch((error: unknown) => logDashboardError(error, 'AllowLocationFunction'));
    return () => {
      open = false;
      end?.();
    };
  });
  // The location is looked up once, on mount, so a city stored later neither stops nor restarts
  // the watch.
  useEffect(() => (store.getState().product.userLocation ? undefined : start()), []);
}
