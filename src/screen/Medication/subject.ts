import { objectHasValue, sameEmail } from '@/domain/basics/values';
import type { LifePlan } from '@/services/records';
import { store } from '@/store';
import type { AppDispatch, RootState } from '@/store';
import { keepParticipantPlan, setProductData } from '@/store/actions';
import { isCoach, shownProfile, signedInEmail } from '@/store/selectors';

/** Whose medicines are shown; nobody's until the signed-in profile is there. */
export function medicineSubject(state: RootState) {
  if (!state.product.profileDetails.id) return undefined;
  const coach = isCoach(state);
  const { id, email } = shownProfile(state);
  return id ? { id, email: (coach ? email : signedInEmail(state)) ?? '', coach } : undefined;
}

/** Whether the medicines of this address are still those that are shown. */
export const isStillSubject = (email: string) => sameEmail(medicineSubject(store.getState())?.email, email);

/**
 * Keeps a changed life plan, if it came, where it belongs: a coach's own plan stays as it is, and so does
 * another participant's.
 */
export const storePlan =
  (plan: LifePlan, { email, coach }: { email: string; coach: boolean }) =>
  (dispatch: AppDispatch) => {
    if (objectHasValue(plan)) dispatch(coach ? keepParticipantPlan(email, plan) : setProductData(plan));
  };
