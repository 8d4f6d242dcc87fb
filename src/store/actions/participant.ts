import { sameEmail } from '@/domain/values';
import type { LifePlan, Profile } from '@/services/records';
import { getProfile } from '@/services/requests/account';
import { getLifePlan } from '@/services/requests/plans';
import { OPEN_PARTICIPANT, OPENING_PARTICIPANT } from '../actionTypes';
import type { AppDispatch, RootState } from '../rootReducer';
import type { OpenedParticipant } from '../slices/videoLibrary';
import { addPatientProfileDetails, setPatientProductData } from './stored';
import { newestInSession } from './storingLoad';

export const NOT_YOURS = 'This participant can’t be opened. The account may be gone, or in the care of another coach.';

/** What the server answers about somebody who isn't in the coach's care, or no longer there. */
const notYours = [401, 403, 404];

const newest = newestInSession();

/**
 * Opens a participant for a coach. The records of the one before go at once, and only what the
 * server answers to the newest opening comes in their place.
 */
export const openParticipant =
  (email: string, profileEmail = email) =>
  async (dispatch: AppDispatch, getState: () => RootState) => {
    const isNewest = newest();
    dispatch({ type: OPEN_PARTICIPANT, value: { email, profile: 'loading', plan: 'loading' } });
    const note = (change: Partial<OpenedParticipant>) =>
      dispatch({ type: OPENING_PARTICIPANT, value: { ...getState().videoLibrary.openedParticipant, ...change } });

    const loadProfile = async () => {
      const answer = await getProfile(profileEmail);
      if (!isNewest()) return;
      if (answer.ok) {
        dispatch(addPatientProfileDetails(answer.body));
        note({ profile: 'there' });
      } else {
        note({ profile: 'failed', reason: notYours.includes(answer.status ?? 0) ? NOT_YOURS : answer.reason });
      }
    };
    const loadPlan = async () => {
      const answer = await getLifePlan(email);
      if (!isNewest()) return;
      if (answer.ok) dispatch(setPatientProductData(answer.body));
      // Any other status below 500 says why there is no plan yet.
      const isMissing = !answer.ok && answer.status !== undefined && answer.status !== 200 && answer.status < 500;
      note({ plan: answer.ok ? 'there' : isMissing ? 'missing' : 'failed' });
    };
    await Promise.all([loadProfile(), loadPlan()]);
  };

const isStillOpen = (email: string, getState: () => RootState) =>
  sameEmail(getState().product.patientProfileDetails.email, email);

/** Keeps a participant's changed life plan, unless the coach has opened another one meanwhile. */
export const keepParticipantPlan =
  (email: string, plan: LifePlan) => (dispatch: AppDispatch, getState: () => RootState) => {
    if (isStillOpen(email, getState)) dispatch(setPatientProductData(plan));
  };

/** The same for a profile that was asked for anew. */
export const keepParticipantProfile =
  (email: string, profile: Profile) => (dispatch: AppDispatch, getState: () => RootState) => {
    if (isStillOpen(email, getState)) dispatch(addPatientProfileDetails(profile));
  };
