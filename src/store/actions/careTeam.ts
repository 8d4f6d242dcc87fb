import { bodyOf } from '@/services/ask';
import { getHealthCoachDetails } from '@/services/requests/careTeam';
import { GET_HEALTH_COACH_DETAILS } from '../actionTypes';
import type { AppDispatch, RootState } from '../rootReducer';
import { storingLoad } from './storingLoad';

/** Stores the care team; when it can't be had the stored one stays. */
export const getNavigatorData = storingLoad(
  '',
  async (userId: string) => bodyOf(await getHealthCoachDetails(userId)),
  (dispatch, value) => dispatch({ type: GET_HEALTH_COACH_DETAILS, value }),
);

/** The stored care team. Right after a sign-in nobody has asked for it yet. */
export const findCareTeam = (userId: string) => async (dispatch: AppDispatch, getState: () => RootState) => {
  if (getState().product.healthCoachDetails.length === 0) await dispatch(getNavigatorData(userId));
  return getState().product.healthCoachDetails;
};
