import { getLifePlan } from '@/services/requests/plans';
import type { AppDispatch } from '../rootReducer';
import { setCleverTapProfiles } from './account';
import { setProductData } from './stored';
import { newestInSession } from './storingLoad';

const newest = newestInSession();

/** Loads the life plan of whoever is signed in into the store, and hands back what the server answered. */
export const loadLifePlan = (email: string) => async (dispatch: AppDispatch) => {
  const isNewest = newest();
  const answer = await getLifePlan(email.toLowerCase());
  if (answer.ok && isNewest()) {
    dispatch(setProductData(answer.body));
    void dispatch(setCleverTapProfiles(answer.body));
  }
  return answer;
};
