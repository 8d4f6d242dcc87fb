import type { LifePlan } from '@/services/records';
import type { RootState } from '@/store';
import { setPatientProductData, setProductData } from '@/store/actions';
import { isCoach, shownProfile, signedInEmail } from '@/store/selectors';

/** Whose medicines are shown; nobody's until the signed-in profile is there. */
export function medicineSubject(state: RootState) {
  if (!state.product.profileDetails.id) return undefined;
  const coach = isCoach(state);
  const { id, email } = shownProfile(state);
  return id ? { id, email: (coach ? email : signedInEmail(state)) ?? '', coach } : undefined;
}

/** Keeps a changed life plan where it belongs: a coach's own plan stays as it is. */
export const storePlan = (plan: LifePlan, coach: boolean) =>
  coach ? setPatientProductData(plan) : setProductData(plan);
