import { useEffect } from 'react';
import { LoadedLater } from '@/components/LoadedLater';
import SearchLocation from '@/screen/SignIn/SearchLocation';
import { useAppSelector } from '@/store';
import { signOut } from '@/store/signOut';
import { beginAppWork } from './appWork';

const loadSignedIn = () => import('./SignedIn');
const loadSignedOut = () => import('./SignedOut');

/** Chooses between the screens of a signed-in person and those that lead there. */
export function AppNavigator() {
  const signedIn = useAppSelector((state) => state.auth.loggedInStatus === 'signedIn');
  const placeChosen = useAppSelector((state) => Boolean(state.product.userLocation));

  useEffect(() => beginAppWork(), []);

  if (signedIn) return <LoadedLater name="SignedIn" load={loadSignedIn} onLogOut={() => signOut()} />;
  if (placeChosen) return <LoadedLater name="SignedOut" load={loadSignedOut} />;
  // Nothing else can be opened before a place is chosen, so the very first page stands without a navigator.
  return <SearchLocation />;
}
