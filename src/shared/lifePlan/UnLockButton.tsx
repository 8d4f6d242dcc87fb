/*
 * Draws the "Unlock Now" button and prepares the questionnaire when it is pressed. A press first
 * closes the popup around it, then stores the participant's source, then waits for earlier answers
 * to the assessment, and opens the 'Welcome' page last.
 */
import { useAppNavigation } from '@/routes';
import { settings } from '@/platform/settings';
import { getV_AssessmentData } from '@/services/requests/assessments';
import { useAppDispatch, useAppSelector } from '@/store';
import { step1DataAssessment, storeReferalCode, storeSourceCode } from '@/store/actions';
import { Button } from '@/components/Button';

interface UnLockButtonProps {
  /** True inside a popup, which `onClickUnlock` closes first. */
  isPopup?: boolean;
  onClickUnlock?: () => void;
}

/** Leads a participant without a life plan into the questionnaire that makes one. */
export function UnLockButton({ isPopup = false, onClickUnlock }: UnLockButtonProps) {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const source = useAppSelector((state) => state.product.profileDetails?.source);
  const email = useAppSelector((state) => state.auth.user?.email ?? '');

  const unlock = async () => {
    if (isPopup) onClickUnlock?.();
    // Without a source in the profile, both stored codes stay as they are; with one, the referral
    // code is emptied beside it.
    if (source) {
      dispatch(storeSourceCode(source));
      dispatch(storeReferalCode(''));
    }
    const answer = await getV_AssessmentData({
      email,
      assessmentId: settings.diabetesAssessmentId,
      questions: null,
    });
    // Stored before the page opens. A good reply without earlier answers stores an empty object; a
    // reply that is not ok stores nothing, and the page opens all the same.
    if (answer.ok) dispatch(step1DataAssessment(answer.body.previousResponse?.extraAppTempData ?? {}));
    navigation.navigate('Welcome');
  };

  return <Button label="Unlock Now" icon="lock-outline" colour="#913037" onPress={unlock} />;
}
