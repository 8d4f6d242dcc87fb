import { bodyOf } from '@/services/ask';
import { getHealthCoachDetails } from '@/services/requests/careTeam';
import { GET_HEALTH_COACH_DETAILS } from '../actionTypes';
import { storingLoad } from './storingLoad';

/** Stores the care team; when it can't be had the stored one stays. */
export const getNavigatorData = storingLoad(
  '',
  async (userId: string) => bodyOf(await getHealthCoachDetails(userId)),
  (dispatch, value) => dispatch({ type: GET_HEALTH_COACH_DETAILS, value }),
);
