import { useAppNavigation } from '@/routes';
import { settings } from '@/platform/settings';
import { useAppDispatch, useAppSelector } from '@/store';
import { getV_AssessmentData, step1DataAssessment, storeReferalCode, storeSourceCode } from '@/store/actions';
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
    if (source) {
      dispatch(storeSourceCode(source));
      dispatch(storeReferalCode(''));
    }
    const reply = await getV_AssessmentData({
      email,
      assessmentId: settings.diabetesAssessmentId,
      questions: null,
    });
    if (reply.status === 200) {
      const answers = await reply.json().catch(() => undefined);
      dispatch(step1DataAssessment(answers?.previousResponse?.extraAppTempData ?? {}));
    }
    navigation.navigate('Welcome');
  };

  return <Button label="Unlock Now" icon="lock-outline" colour="#913037" onPress={unlock} />;
}
