import { useAppNavigation } from '@/routes';
import { captureEvent } from '@/services/analytics';
import { SOMETHING_WENT_WRONG } from '@/services/failureTexts';
import { showToast } from '@/services/notices';
import { healthCoaches, openChatWith } from '@/shared/careTeam/openChat';
import { openPlans } from '@/shared/shop/openPlans';
import { useAppSelector } from '@/store';

export interface SummaryWays {
  /** "AssessmentCamp" over the list of assessments, "IdrsCamp" in a questionnaire opened from there. */
  returnScreenName?: string;
  /** Shows the list again, where the result stands over it. */
  handleSummary?: () => void;
}

/** The ways on from a result of the risk questionnaire. */
export function useSummaryWays({ returnScreenName, handleSummary }: SummaryWays) {
  const navigation = useAppNavigation();
  const participantId = useAppSelector((state) => state.product.profileDetails.id ?? '');
  const fromList = returnScreenName === 'AssessmentCamp' || returnScreenName === 'IdrsCamp';

  return {
    openPlans: () => openPlans(navigation, { planType: 'cgmplan' }),
    connect: (type: 'query' | 'consult', event?: string) => {
      if (event) captureEvent(event);
      return openChatWith(healthCoaches, participantId, navigation, {
        type,
        otherwise: () => navigation.resetTo('Life'),
        tell: ({ status }) => showToast(`${SOMETHING_WENT_WRONG}${status ?? ''}`),
      });
    },
    backLabel: fromList ? 'Back to Health Assessment' : 'Back to Dashboard',
    goBack: () => {
      if (returnScreenName === 'AssessmentCamp') handleSummary?.();
      else if (returnScreenName === 'IdrsCamp') navigation.navigate('AssessmentType');
      else navigation.resetTo('Life');
    },
  };
}
