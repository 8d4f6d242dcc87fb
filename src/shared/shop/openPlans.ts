import type { AppNavigation } from '@/routes';
import { store } from '@/store';
import { storeHealthPlanShow, storeSelectedSubscriptionCategory } from '@/store/actions';

interface Offer {
  /** Plans of one kind alone, such as "cgmplan" for those with a glucose sensor or a meter. */
  planType?: string;
  /** Shows a cross that leads to the tabs, in place of the mark that goes back. */
  closes?: boolean;
}

/** Opens the plans on sale, as the server has them now. */
export function openPlans(
  { navigate }: Pick<AppNavigation, 'navigate'>,
  { planType = '', closes = false }: Offer = {},
) {
  store.dispatch(storeSelectedSubscriptionCategory([]));
  store.dispatch(storeHealthPlanShow('other'));
  navigate('ChoosePlan', { iconType: closes ? 'close' : 'navigate-before', planType });
}
