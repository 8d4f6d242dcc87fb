import { useState } from 'react';
import { newestOnly } from '@/services/newestOnly';
import { isCompleted } from '@/domain/assessments/answers';
import { useAppNavigation } from '@/routes';
import { captureEvent } from '@/services/analytics';
import { showToast } from '@/services/notices';
import { openPageOutside } from '@/services/openOutside';
import { getHolisticReport, getPhysicalAssessments } from '@/services/requests/assessments';
import { sessionIsCurrent, sessionStamp } from '@/services/session';
import { handInTold, handInUnderWay } from '@/shared/assessments/exchange';
import { useAppDispatch, useAppSelector } from '@/store';
import { storePhysicalAssessments } from '@/store/actions';
import { signedInEmail } from '@/store/selectors';

/** The list of all assessments; the last one shows until the new one is there. */
export function useAssessmentList() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const email = useAppSelector(signedInEmail);
  const list = useAppSelector((state) => state.healthCamp.physicalAssessments);
  const [reportReady, setReportReady] = useState(false);
  const [loading, setLoading] = useState(true);
  const [failure, setFailure] = useState<string>();
  const [begin] = useState(newestOnly);

  /** Answers that were handed in on the way here may complete their assessment: then its result opens. */
  const showLateResult = () => {
    const late = handInUnderWay();
    void late?.completed.then((progress) => {
      if (!isCompleted(progress) || !navigation.isFocused()) return;
      if (late.kind === 'stress') navigation.navigate('SuccessScreen', { assessmentData: progress });
      if (late.kind === 'nutrition') navigation.navigate('NutritionSuccessScreen', { assessmentData: progress });
    });
  };

  const load = async () => {
    const isNewest = begin();
    const session = sessionStamp();
    setLoading(true);
    showLateResult();
    await handInTold();
    const answer = await getPhysicalAssessments(email);
    if (!isNewest() || !sessionIsCurrent(session)) return;
    setLoading(false);
    setFailure(answer.ok ? undefined : answer.reason);
    if (answer.ok) {
      const { assessmentList, isAllTestCompleted } = answer.body;
      dispatch(storePhysicalAssessments(Array.isArray(assessmentList) ? assessmentList : []));
      setReportReady(isAllTestCompleted === true);
    } else if (list.length > 0) {
      showToast(answer.reason);
    }
  };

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

  return { list, reportReady, loading, failure, load, openReport };
}
