import { useLoaded } from '@/components/useLoaded';
import { fitnessTestOf } from '@/domain/assessments/fitness';
import { settings } from '@/platform/settings';
import { showToast } from '@/services/notices';
import type { AssessmentListItem } from '@/services/records';
import { getPhysicalAssessments } from '@/services/requests/assessments';
import { useAppDispatch, useAppSelector } from '@/store';
import { storePhysicalAssessments } from '@/store/actions';
import { signedInEmail } from '@/store/selectors';
import { handInKept, handInTold } from './exchange';

/** The list of all assessments; the last one shows until the new one is there. */
export function usePhysicalAssessments() {
  const dispatch = useAppDispatch();
  const email = useAppSelector(signedInEmail);
  const list = useAppSelector((state) => state.healthCamp.physicalAssessments);
  const begun = useAppSelector((state) => state.begunAssessments);
  /** Whether the phone has something to go on from that the server doesn't know of. */
  const isBegun = ({ assessmentId = '', assessmentType }: AssessmentListItem) =>
    assessmentId in begun.answers ||
    (begun.risk !== null && assessmentId === settings.diabetesAssessmentId) ||
    (begun.kilometre !== null && fitnessTestOf(assessmentType)?.route === 'Endurance');
  const ask = async () => {
    handInKept();
    await handInTold();
    return getPhysicalAssessments(email);
  };
  const { value, ...load } = useLoaded(email, ask, {
    onFocus: true,
    onAnswer: (answer) => {
      if (answer.ok) dispatch(storePhysicalAssessments(answer.body.assessmentList));
      // Without a list the page itself says why.
      else if (list.length > 0) showToast(answer.reason);
    },
  });
  return {
    ...load,
    list: list.map((item) =>
      isBegun(item) ? { ...item, isValidContinue: true, isFirstTime: item.isFirstTime ?? true } : item,
    ),
    reportReady: value?.isAllTestCompleted === true,
  };
}
