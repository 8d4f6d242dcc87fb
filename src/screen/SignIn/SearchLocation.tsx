import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { LoadedLater } from '@/components/LoadedLater';
import { themeColour } from '@/components/theme';
import { storage } from '@/platform/storage';
import { useAppSelector } from '@/store';
import { isIndigoEdition } from '@/store/selectors';
import { LocationExplainer } from './LocationExplainer';
import { OutsideIndia } from './OutsideIndia';
import { useSettleIn } from './useSettleIn';

const loadCityChoice = () => import('./CityChoice');

/** Asks where the person lives, the first time with an explanation. It is the very first page, so it stays small. */
export default function SearchLocation() {
  const settleIn = useSettleIn();
  const indigo = useAppSelector(isIndigoEdition);
  const [view, setView] = useState<'opening' | 'explainer' | 'search'>('opening');
  const colour = themeColour(indigo);

  useEffect(() => {
    void storage.getItem('showlocationPopup').then((explained) => setView(explained === null ? 'explainer' : 'search'));
  }, []);

  const answerExplainer = async (allowed: boolean) => {
    await storage.setItem('locationStatus', allowed ? 'granted' : 'Deny');
    await storage.setItem('showlocationPopup', 'false');
    setView('search');
  };

  if (view === 'opening') return <View style={{ flex: 1, backgroundColor: colour }} />;
  if (view === 'search') return <LoadedLater name="CityChoice" load={loadCityChoice} />;
  return (
    <LocationExplainer colour={indigo ? colour : undefined} onAnswer={answerExplainer}>
      <OutsideIndia colour={colour} onPress={settleIn} />
    </LocationExplainer>
  );
}
