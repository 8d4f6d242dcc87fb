import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Spinner } from '@/components/Spinner';
import { colorSchemes, themeColour } from '@/components/theme';
import { locationList } from '@/domain/cities';
import { useAppNavigation, useRouteParameters } from '@/navigation/catalogue';
import { platformKind } from '@/platform/device';
import { requestPermission } from '@/platform/permissions';
import { storage } from '@/platform/storage';
import { handleLocationPermissions } from '@/services/permissions';
import type { CityRecord } from '@/services/records';
import { useAppDispatch, useAppSelector } from '@/store';
import {
  DeleteOneLocationList,
  storeLocationList,
  storeUserLocation,
  storeUserLocationMap,
  UpdateLocationList,
} from '@/store/actions/stored';
import { isIndigoEdition } from '@/store/selectors';
import { loadAllCities } from './allCities';
import { CityPicker } from './CityPicker';
import { LocationExplainer } from './LocationExplainer';
import { searchForCity } from './searchForCity';
import { StartPage } from './StartPage';

const OUTSIDE_INDIA = 'I am located outside India';

/** Asks where the person lives: found by the phone's position, or chosen by hand. */
export default function SearchLocation() {
  const navigation = useAppNavigation();
  const { screenName } = useRouteParameters('searchlocation');
  const dispatch = useAppDispatch();
  const indigo = useAppSelector(isIndigoEdition);
  const signedIn = useAppSelector((state) => state.auth.loggedInStatus === 'signedIn');
  const userLocation = useAppSelector((state) => state.product.userLocation);
  const chosenCity = useAppSelector((state) => (state.product.userLatLongCity || undefined)?.cityName ?? '');
  const [view, setView] = useState<'opening' | 'explainer' | 'search'>('opening');
  const [busy, setBusy] = useState(false);
  const [allCities, setAllCities] = useState<CityRecord[]>();
  const loading = useRef<Promise<CityRecord[] | undefined>>(undefined);
  const endSearch = useRef<() => void>(undefined);
  const colour = themeColour(indigo);

  const settleIn = (cityName: string, state: string, latitude = '', longitude = '') => {
    endSearch.current?.();
    dispatch(storeUserLocationMap({ latitude, longitude, cityName, stateName: state }));
    dispatch(storeUserLocation(state));
    if (signedIn || screenName === 'dashboard') navigation.resetTo('Life');
    else if (userLocation) navigation.navigate('Auth');
    // Otherwise the first location opens the sign-in screens by itself.
  };

  const choose = (city: CityRecord) => {
    const builtIn = locationList().some(({ cityName }) => cityName.toLowerCase() === chosenCity.toLowerCase());
    if (!builtIn) dispatch(DeleteOneLocationList(chosenCity));
    dispatch(UpdateLocationList(city));
    settleIn(city.cityName, city.state);
  };

  const followPosition = () => {
    endSearch.current?.();
    endSearch.current = searchForCity({
      onDelay: () => setBusy(false),
      onFound: (city, latitude, longitude) => {
        dispatch(UpdateLocationList(city));
        settleIn(city.cityName, city.state, latitude, longitude);
      },
    });
  };

  const findCity = async () => {
    await storage.setItem('locationStatus', 'Allow');
    setBusy(true);
    followPosition();
  };

  const askForPosition = async () => {
    const answer = await requestPermission('location');
    if (platformKind() === 'ios') followPosition();
    else if (answer === 'granted') await findCity();
    else await storage.setItem('locationStatus', 'Deny');
  };

  const loadCities = async () => {
    if (allCities || loading.current) return;
    loading.current = loadAllCities(view === 'search');
    setAllCities(await loading.current);
    loading.current = undefined;
  };

  const openSearch = async () => {
    setView('search');
    dispatch(storeLocationList(locationList()));
    void loadCities();
    const status = await storage.getItem('locationStatus');
    if (status && status !== 'Deny' && !userLocation) await askForPosition();
  };

  const answerExplainer = async (allowed: boolean) => {
    await storage.setItem('locationStatus', allowed ? 'granted' : 'Deny');
    await storage.setItem('showlocationPopup', 'false');
    await openSearch();
  };

  useEffect(() => {
    void storage.getItem('showlocationPopup').then((explained) => {
      if (explained === null) setView('explainer');
      else void openSearch();
    });
    return () => endSearch.current?.();
    // The screen asks when it opens; a change of the store is no reason to ask again.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);

  if (view === 'opening' || busy) {
    return (
      <View style={[styles.busy, { backgroundColor: colour }]}>
        {busy && <Spinner colour={colorSchemes.white} />}
      </View>
    );
  }
  const outsideIndia = (
    <Button
      label={OUTSIDE_INDIA}
      kind="link"
      colour={colour}
      onPress={() => settleIn(OUTSIDE_INDIA, OUTSIDE_INDIA)}
    />
  );
  if (view === 'explainer') {
    return (
      <LocationExplainer colour={indigo ? colour : undefined} onAnswer={answerExplainer}>
        {outsideIndia}
      </LocationExplainer>
    );
  }
  return (
    <StartPage heading="Where are you located?" colour={colour}>
      <CityPicker
        chosenCity={chosenCity}
        suggestions={locationList()}
        cities={allCities ?? locationList()}
        onSearch={() => void loadCities()}
        onChoose={choose}
        onUsePosition={() => void handleLocationPermissions(() => void findCity())}
      />
      <View style={styles.bottom}>{outsideIndia}</View>
    </StartPage>
  );
}

const styles = StyleSheet.create({
  busy: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  bottom: { paddingVertical: 8, borderTopWidth: 1, borderTopColor: colorSchemes.lightGray },
});
