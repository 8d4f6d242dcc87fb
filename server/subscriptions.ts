import { plans } from './data/offers';
import type { Person } from './people';

/** The plans that somebody is or was subscribed to. */
export const subscriptionsOf = ({ profile }: Person) =>
  (profile.subscriptionPlans ?? []).map(({ isActive = false, programCode = '' }) => {
    const plan = plans.find((one) => one.programCode === programCode);
    return { isActive, planId: plan?.id ?? programCode, planName: plan?.name ?? programCode };
  });
