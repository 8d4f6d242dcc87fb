import { useState } from 'react';
import { EndpointTable } from '@/services/endpoints';
import { pathValue } from '@/services/addresses';
import { logErrorToConsole } from '@/services/errorLog';
import { showToast } from '@/services/notices';
import type { DashboardDetails } from '@/services/records';
import { handleInvalidResponses } from '@/services/handleInvalidResponses';
import { getApiData } from '@/services/apiData';
import { store, useAppDispatch } from '@/store';
import { addNominees, getNomineesList, setDashboardDetailData } from '@/store/actions';

export function logDashboardError(error: unknown, functionClass: string) {
  logErrorToConsole(error, { screenName: 'Dashboard', functionClass, id: store.getState().auth.user.email ?? null });
}

/** Loads the cards that the server chooses for the participant. What is stored stays until newer ones come. */
export function useDetails() {
  const dispatch = useAppDispatch();
  const [failed, setFailed] = useState(false);

  const loadCards = async (participantId: string) => {
    try {
      const reply = await getApiData(EndpointTable.GETDASHBOARDDETAILS + pathValue(participantId));
      if (reply.status !== 200) throw new Error(`Dashboard response ${reply.status}`);
      dispatch(setDashboardDetailData((await reply.json()) as DashboardDetails));
      setFailed(false);
    } catch (error) {
      setFailed(true);
      logDashboardError(error, 'getApiData');
    }
  };

  const loadNominees = async (userId: string) => {
    const reply = await getNomineesList({ userId });
    try {
      if (reply.status === 200) dispatch(addNominees(await reply.json()));
      else if (reply.status === undefined) throw new Error(reply.message);
      else await handleInvalidResponses(reply);
    } catch (error) {
      showToast('Oops, something went wrong. Please try again.');
      logDashboardError(error, 'getNomineesList');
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
