import { useOnFocus } from '@/components/useOnFocus';
import { isCompleted } from '@/domain/assessments/answers';
import { useAppNavigation } from '@/routes';
import { captureEvent } from '@/services/analytics';
import { showToast } from '@/services/notices';
import { openPageOutside } from '@/services/openOutside';
import { getHolisticReport } from '@/services/requests/assessments';
import { handInUnderWay } from '@/shared/assessments/exchange';
import { usePhysicalAssessments } from '@/shared/assessments/usePhysicalAssessments';
import { useAppSelector } from '@/store';
import { signedInEmail } from '@/store/selectors';

/** The list of all assessments, and the report of them. */
export function useAssessmentList() {
  const navigation = useAppNavigation();
  const email = useAppSelector(signedInEmail);
  const assessments = usePhysicalAssessments();

  /** Answers that were handed in on the way here may complete their assessment: then its result opens. */
  useOnFocus(() => {
    const late = handInUnderWay();
    void late?.completed.then((progress) => {
      if (!isCompleted(progress) || !navigation.isFocused()) return;
      if (late.kind === 'stress') navigation.navigate('SuccessScreen', { assessmentData: progress });
      if (late.kind === 'nutrition') navigation.navigate('NutritionSuccessScreen', { assessmentData: progress });
    });
  });

  const openReport = async () => {
    captureEvent('Download_holistic_health_report_clicked');
    const answer = await getHolisticReport(email);
    if (answer.ok) {
      if (navigation.isFocused()) await openPageOutside(answer.body);
    } else {
      // A refusal is told by its bare status.
      showToast(answer.status === undefined || answer.status === 200 ? answer.reason : String(answer.status), 'long');
    }
  };

  return { ...assessments, openReport };
}
