import { sameEmail } from '@/domain/basics/values';
import { useRouteParameters } from '@/routes';
import { useAppSelector } from '@/store';
import { isCoach, loadGoals, regionUnits, shownEmail, shownLifePlan, shownProfile } from '@/store/selectors';

/** Whose goals the page shows. Without an e-mail it isn't known yet, and nothing may be asked for. */
export function useSubject() {
  const { email: wanted, patientLifePlanRequests } = useRouteParameters('GoalOverView');
  const coach = useAppSelector(isCoach);
  const shown = useAppSelector(shownEmail);
  const profile = useAppSelector(shownProfile);
  const plan = useAppSelector(shownLifePlan);
  const usesPounds = useAppSelector((state) => regionUnits(state).isValidUSUser);

  // The participant opened before may still be there while the one who was asked for comes.
  const isOther = coach && wanted !== undefined && !sameEmail(wanted, shown);
  const ownPlan = !coach || (plan?.id !== undefined && plan.id === profile.id) ? plan?.lifePlanRequests : undefined;
  const regimes = (coach ? patientLifePlanRequests : undefined) ?? ownPlan;
  return {
    email: isOther ? undefined : shown,
    id: profile.id,
    coach,
    goals: loadGoals(regimes, usesPounds),
    /** A coach sees no goal line where the participant's plan isn't known. */
    hasGoal: !coach || Boolean(regimes),
    usesPounds,
    sex: profile.gender,
    age: profile.age,
  };
}

export type Subject = ReturnType<typeof useSubject>;
