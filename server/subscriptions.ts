import { grouped } from '@/domain/basics/grouped';
import { plans } from './data/offers';
import { boughtPlans, planIn, stateOf } from './orders';
import type { Person } from './people';

/** The programmes that somebody is or was in, bought or assigned. One that was renewed counts once, as running. */
export function programmesOf(person: Person) {
  const bought = boughtPlans(person).map((order) => ({
    programCode: planIn(order)?.plan.programCode ?? '',
    isActive: stateOf(order) === 'ACTIVE',
  }));
  const assigned = person.profile.subscriptionPlans ?? [];
  return [...grouped([...bought, ...assigned], ({ programCode = '' }) => programCode)].map(
    ([programCode, entries]) => ({
      programCode,
      isActive: entries.some(({ isActive }) => isActive === true),
    }),
  );
}

/** The plans that somebody is or was subscribed to. */
export const subscriptionsOf = (person: Person) =>
  programmesOf(person).map(({ programCode, isActive }) => {
    const plan = plans.find((one) => one.programCode === programCode);
    return { isActive, planId: plan?.id ?? programCode, planName: plan?.name ?? programCode };
  });
