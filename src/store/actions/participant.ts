import { sameEmail } from '@/domain/basics/values';
import type { FailedAnswer } from '@/services/ask';
import type { LifePlan, Profile } from '@/services/records';
import { getProfile } from '@/services/requests/account';
import { getLifePlan } from '@/services/requests/plans';
import { OPEN_PARTICIPANT, OPENING_PARTICIPANT } from '../actionTypes';
import type { AppDispatch, RootState } from '../rootReducer';
import type { OpenedParticipant } from '../slices/videoLibrary';
import { addPatientProfileDetails, setPatientProductData } from './stored';
import { newestInSession } from './storingLoad';

const NOT_YOURS = 'This participant can’t be opened. The account may be gone, or in the care of another coach.';

/** Why a participant's record isn't there, for somebody who may not be in the coach's care any more. */
export const reasonFor = ({ status = 0, reason }: FailedAnswer) =>
  [401, 403, 404].includes(status) ? NOT_YOURS : reason;

/** Whether a refusal only says that the server couldn't answer, and nothing of the participant. */
const saysNothing = ({ status = 500 }: FailedAnswer) => status === 200 || status >= 500;

const beginProfile = newestInSession();
const beginPlan = newestInSession();

/**
 * Opens a participant for a coach. The records of the one before go at once, and only what the
 * server answers about this one comes in their place.
 */
export const openParticipant =
  (email: string, profileEmail = email) =>
  async (dispatch: AppDispatch, getState: () => RootState) => {
    const [profileReply, planReply] = [beginProfile(email), beginPlan(email)];
    dispatch({ type: OPEN_PARTICIPANT, value: { email, profile: 'loading', plan: 'loading' } });
    const opened = () => getState().videoLibrary.openedParticipant;
    const note = (change: Partial<OpenedParticipant>) =>
      dispatch({ type: OPENING_PARTICIPANT, value: { ...opened(), ...change } });

    const loadProfile = async () => {
      const answer = await getProfile(profileEmail);
      if (!profileReply.counts(answer.ok)) return;
      if (answer.ok) {
        dispatch(addPatientProfileDetails(answer.body));
        note({ profile: 'there' });
      } else if (opened().profile !== 'there' || !saysNothing(answer)) {
        note({ profile: 'failed', reason: reasonFor(answer) });
      }
    };
    const loadPlan = async () => {
      const answer = await getLifePlan(email);
      if (!planReply.counts(answer.ok)) return;
      if (answer.ok) {
        dispatch(setPatientProductData(answer.body));
        note({ plan: 'there' });
      } else if (!saysNothing(answer)) {
        note({ plan: 'missing' });
      } else if (opened().plan !== 'there') {
        note({ plan: 'failed' });
      }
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
