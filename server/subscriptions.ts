import { plans } from './data/offers';
import type { Person } from './people';

/** The plans that somebody is or was subscribed to. One that was renewed counts once, as running. */
export function subscriptionsOf({ profile }: Person) {
  const subscribed = profile.subscriptionPlans ?? [];
  return [...new Set(subscribed.map(({ programCode = '' }) => programCode))].map((code) => {
    const plan = plans.find(({ programCode }) => programCode === code);
    const isActive = subscribed.some(({ programCode = '', isActive: runs }) => programCode === code && runs === true);
    return { isActive, planId: plan?.id ?? code, planName: plan?.name ?? code };
  });
}
