import type { GuestParticipant } from '@/services/records';
import { careTeamOf } from './data/careTeam';
import { ageOn } from './lifePlans/facts';
import type { Person } from './people';

const LATER_COACH = 'coach-meera';

/**
 * Takes over what somebody has told of themselves in the risk assessment. A life plan is made from better
 * answers, so with one this only fills gaps. Role, partner and mobile number, by which people are known, stay.
 */
export function takeOver(person: Person, guest: Partial<GuestParticipant>, today: string) {
  const { profile, plan } = person;
  const [firstName = '', ...lastNames] = String(guest.name ?? '')
    .trim()
    .split(/\s+/);
  const dob = /^\d\d-\d\d-\d{4}$/.test(guest.dob ?? '') ? guest.dob : undefined;
  const told = {
    ...(firstName && { firstName, lastName: lastNames.join(' ') }),
    ...(guest.gender && { gender: guest.gender }),
    ...(dob && { dob, age: ageOn(today, dob.split('-').reverse().join('-')) }),
  };
  const measured = {
    ...(Number(guest.height) > 0 && { heightInCentimetersScale: Number(guest.height) }),
    ...(Number(guest.weight) > 0 && { weightInKilogramScale: Number(guest.weight) }),
  };
  const known = <Facts extends object>(facts: Facts) =>
    Object.fromEntries(Object.entries(facts).filter(([, value]) => value !== null && value !== ''));
  const hasPlan = person.status === 200 && Boolean(plan.lifePlanRequests);
  const fitness = hasPlan ? { ...measured, ...known(profile.fitness ?? {}) } : { ...profile.fitness, ...measured };
  Object.assign(profile, hasPlan ? { ...told, ...known(profile) } : told, { fitness });
  if (person.status !== 403) return;
  person.status = 200;
  person.plan = { ...plan, subscriptionPurcahse: false, lifePlanRequests: null };
  if (person.careTeam.length === 0) {
    person.careTeam = careTeamOf(profile.id).filter(({ coach }) => coach === LATER_COACH);
  }
}
