import { grouped } from '@/domain/basics/grouped';
import { plans } from './data/offers';
import { DAY, dayOf, todayOf } from './days';
import { boughtPlans, lastEnd, planIn, stateOf } from './orders';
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

/** The notice about the end of somebody's plan: in the last month before it, and once nothing runs any more. */
export function noticeFor(person: Person) {
  const notice = (what: string) => ({ displayMessage: `Your plan ${what}. Renew it to keep your coaches.` });
  const end = lastEnd(person);
  if (end === undefined) {
    const programmes = programmesOf(person);
    return programmes.length > 0 && !programmes.some(({ isActive }) => isActive) ? notice('has ended') : undefined;
  }
  if (end - Date.now() > 30 * DAY) return undefined;
  const days = (Date.parse(dayOf(person, end)) - Date.parse(todayOf(person))) / DAY;
  return notice(`ends ${['today', 'tomorrow'][days] ?? `in ${days} days`}`);
}
