import type { AppNavigation } from '@/routes';
import { NO_CONNECTION } from '@/services/ask';
import { showToast } from '@/services/notices';
import { holdLifePlan } from '@/shared/lifePlan/creation';

/** Leads to the tabs, once the phone holds the new plan. Without a connection the page stays, to be tried again. */
export const wayIntoApp = (navigation: AppNavigation) => async (): Promise<boolean> => {
  const isHeld = await holdLifePlan();
  if (isHeld) navigation.resetTo('Life');
  else showToast(NO_CONNECTION, 'long');
  return isHeld;
};
