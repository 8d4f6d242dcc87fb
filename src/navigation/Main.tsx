import { useEffect, useState } from 'react';
import { useAppSelector } from '@/store';
import { ProfileAnswered } from './Life';
import { RouteStack } from './RouteStack';
import { routesFor } from './routeSets';
import type { StartUpStatus } from './routeSets';
import { findStartUpStatus, loadLibrariesAndProfile, storeCountry } from './startUp';

const PAUSE = 1000;

/** Finds out, once each time it opens, which screens a signed-in person gets, and shows them. */
export function Main() {
  const [status, setStatus] = useState<StartUpStatus>('');
  const [profileAnswered, setProfileAnswered] = useState(false);
  const questionnaireDone = useAppSelector((state) => state.product.messageClicked);

  useEffect(() => {
    let open = true;
    void loadLibrariesAndProfile().then(() => open && setProfileAnswered(true));
    storeCountry();
    const timer = setTimeout(async () => {
      const found = await findStartUpStatus();
      if (open) setStatus(found);
    }, PAUSE);
    return () => {
      open = false;
      clearTimeout(timer);
    };
  }, []);

  return (
    <ProfileAnswered value={profileAnswered}>
      <RouteStack routes={routesFor(status, questionnaireDone)} reachable />
    </ProfileAnswered>
  );
}
