/*
 * Chooses what stands in the place of an opened plan: a spinner, a failure with a retry, a note
 * that there is no plan, or the plan itself. The profile and the plan load separately, so a plan
 * can be shown beneath the profile's failure. The caller must first make sure that the opened
 * participant is the picked one, as that isn't tested here.
 */
import { EmptyState } from '@/components/EmptyState';
import { LoadFailure } from '@/components/LoadFailure';
import { Spinner } from '@/components/Spinner';
import { dayOfOwner } from '@/domain/day/lifePlanDay';
import { fullName } from '@/domain/people/names';
import { useAppSelector } from '@/store';
import { NavigatorLifePlan } from './NavigatorLifePlan';

interface OpenedPlanProps {
  date: Date;
  /** Else it is the participant's today, by itself. */
  isDayChosen: boolean;
  onTryAgain: () => unknown;
}

/** What a coach has opened of a participant: the plan of a day, or why it can't be shown. */
export function OpenedPlan({ date, isDayChosen, onTryAgain }: OpenedPlanProps) {
  const { selectedParticipant: chosen, openedParticipant: opened } = useAppSelector((state) => state.videoLibrary);
  const profile = useAppSelector((state) => state.product.patientProfileDetails);
  const plan = useAppSelector((state) => state.product.patientProductData);
  if (opened.profile === 'loading' || opened.plan === 'loading') return <Spinner />;
  // This is false unless the profile failed, so it draws nothing in the plan's view, and the
  // alternatives after || take over below. When both parts failed, only the profile's reason is
  // shown.
  const failure = opened.profile === 'failed' && <LoadFailure text={opened.reason ?? ''} onRetry={onTryAgain} />;
  if (opened.plan === 'failed') {
    return failure || <LoadFailure text="The life plan couldn't be loaded." onRetry={onTryAgain} />;
  }
  if (!plan.lifePlanRequests) return failure || <EmptyState text={`${fullName(chosen)} has no life plan yet.`} />;
  // A day the coach chose is kept; otherwise the owner's day is derived from the plan. The later
  // comparison with date is by object, not by time, so any other Date object returned here is
  // passed on as a chosen day, and logging then goes to the day on display.
  const day = isDayChosen ? date : dayOfOwner(plan.lifePlanRequests, date);
  return (
    <>
      {failure}
      <NavigatorLifePlan
        newData={plan}
        selDate={day}
        isDayChosen={isDayChosen || day !== date}
        profile={profile}
        selectedParticipant={chosen}
        canLog={opened.profile === 'there'}
      />
    </>
  );
}
