import { useState } from 'react';
import { tellFailure } from '@/services/ask';
import { logErrorToConsole } from '@/services/errorLog';
import { showToast } from '@/services/notices';
import { getDashboardDetails } from '@/services/requests/dashboard';
import { getNomineesList } from '@/services/requests/plans';
import { store, useAppDispatch } from '@/store';
import { addNominees, setDashboardDetailData } from '@/store/actions';

export function logDashboardError(error: unknown, functionClass: string) {
  logErrorToConsole(error, { screenName: 'Dashboard', functionClass, id: store.getState().auth.user.email ?? null });
}

/** Loads the cards that the server chooses for the participant. What is stored stays until newer ones come. */
export function useDetails() {
  const dispatch = useAppDispatch();
  const [failed, setFailed] = useState(false);

  const loadCards = async (participantId: string) => {
    const answer = await getDashboardDetails(participantId);
    setFailed(!answer.ok);
    if (answer.ok) dispatch(setDashboardDetailData(answer.body));
    else logDashboardError(new Error(answer.reason), 'getApiData');
  };

  const loadNominees = async (userId: string) => {
    const answer = await getNomineesList({ userId });
    if (answer.ok) {
      dispatch(addNominees(answer.body));
    } else if (answer.status === undefined) {
      showToast('Oops, something went wrong. Please try again.');
      logDashboardError(new Error(answer.reason), 'getNomineesList');
    } else {
      tellFailure(answer);
    }
  };

  const load = async () => {
    const { profileDetails, productData } = store.getState().product;
    if (!profileDetails.id) return;
    await Promise.all([
      loadCards(profileDetails.id),
      productData?.nominee_applicable === true && loadNominees(profileDetails.id),
    ]);
  };

  return { failed, load };
}
