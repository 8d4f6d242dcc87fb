import { createContext, useContext } from 'react';
import { checkNavigator } from '@/domain/people/roles';
import Loading from '@/shared/status/Loading';
import type { Profile } from '@/services/records';
import { useAppSelector } from '@/store';
import { isIndigoEdition } from '@/store/selectors';
import { coachTabs, participantTabs } from '@/routes/routeSets';
import type { TabName } from '@/routes/routeSets';
import { Tabs } from './tabs/Tabs';

/** Whether the server has answered the request for the profile, with a profile or without. */
export const ProfileAnswered = createContext(false);

/** The tabs of a person; none while it is still open who the person is. */
export function tabsOf(profile: Profile, answered: boolean): readonly TabName[] | undefined {
  if (checkNavigator(profile.role)) return coachTabs;
  return profile.id || profile.role || answered ? participantTabs : undefined;
}

/** The home of the app: the pages behind the tabs. */
export function Life() {
  const profile = useAppSelector((state) => state.product.profileDetails);
  const indigo = useAppSelector(isIndigoEdition);
  const tabs = tabsOf(profile, useContext(ProfileAnswered));
  if (!tabs) return <Loading />;
  return <Tabs key={tabs[0]} tabs={tabs} indigo={indigo} unreadMessages={profile.unreadCount ?? 0} />;
}
