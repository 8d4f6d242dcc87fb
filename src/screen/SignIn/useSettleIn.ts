import { useAppNavigation, useRouteParameters } from '@/routes';
import { useAppDispatch, useAppSelector } from '@/store';
import { storeUserLocation, storeUserLocationMap } from '@/store/actions/stored';

/** Keeps where the person lives and goes on from the choice of a location. */
export function useSettleIn() {
  const navigation = useAppNavigation();
  const { screenName } = useRouteParameters('searchlocation');
  const dispatch = useAppDispatch();
  const signedIn = useAppSelector((state) => state.auth.loggedInStatus === 'signedIn');
  const userLocation = useAppSelector((state) => state.product.userLocation);

  return (cityName: string, state: string, latitude = '', longitude = '') => {
    dispatch(storeUserLocationMap({ latitude, longitude, cityName, stateName: state }));
    dispatch(storeUserLocation(state));
    if (signedIn || screenName === 'dashboard') navigation.resetTo('Life');
    else if (userLocation) navigation.navigate('Auth');
    // Otherwise the first location opens the sign-in screens by itself.
  };
}
