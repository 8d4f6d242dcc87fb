import { getPlanDetails } from '@/services/requests/plans';
import type { AppDispatch } from '../rootReducer';
import { storeSelectedSubscriptionPlan } from './stored';

interface OpeningScreen {
  navigation: { navigate(name: string, parameters: object): void };
}

/** Loads a plan and opens its page from the given screen. Resolves with the reason when that didn't work. */
export const PlanDetailPeludrix =
  (plan: { planId: string; userId: string }, { navigation }: OpeningScreen, timeout?: number) =>
  async (dispatch: AppDispatch): Promise<string | undefined> => {
    const answer = await getPlanDetails(plan, timeout);
    if (!answer.ok) return answer.reason;
    const [found] = answer.body;
    if (!found) return 'There is no such plan';
    dispatch(storeSelectedSubscriptionPlan(found));
    navigation.navigate('PlanDetail', { selecetedCategory: '', iconType: found.imageUrl, blocker: '' });
    return undefined;
  };
