import { useAppNavigation } from '@/routes';
import { useAppDispatch, useAppSelector } from '@/store';
import { loadLifePlan, storeSelectedSubscriptionCategory, storeSelectedSubscriptionPlan } from '@/store/actions';

/** Leads from an order back to the tabs, with the life plan as it is now. What was chosen in the shop is forgotten. */
export function useLeaveShop(): () => Promise<void> {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const email = useAppSelector((state) => state.product.profileDetails.email ?? '');
  return async () => {
    // Without an answer the tabs show the plan that is held, and load it again by themselves.
    await dispatch(loadLifePlan(email));
    dispatch(storeSelectedSubscriptionCategory([]));
    dispatch(storeSelectedSubscriptionPlan({}));
    navigation.resetTo('Life');
  };
}
