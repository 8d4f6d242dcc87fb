import { useLoaded } from '@/components/useLoaded';
import { showToast } from '@/services/notices';
import { getPhysicalAssessments } from '@/services/requests/assessments';
import { useAppDispatch, useAppSelector } from '@/store';
import { storePhysicalAssessments } from '@/store/actions';
import { signedInEmail } from '@/store/selectors';
import { handInTold } from './exchange';

/** The list of all assessments; the last one shows until the new one is there. */
export function usePhysicalAssessments() {
  const dispatch = useAppDispatch();
  const email = useAppSelector(signedInEmail);
  const list = useAppSelector((state) => state.healthCamp.physicalAssessments);
  const { value, ...load } = useLoaded(email, () => handInTold().then(() => getPhysicalAssessments(email)), {
    onFocus: true,
    onAnswer: (answer) => {
      if (answer.ok) dispatch(storePhysicalAssessments(answer.body.assessmentList));
      // Without a list the page itself says why.
      else if (list.length > 0) showToast(answer.reason);
    },
  });
  return { ...load, list, reportReady: value?.isAllTestCompleted === true };
}
