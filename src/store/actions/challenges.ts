import type { Answer } from '@/services/ask';
import type { DashboardProduct } from '@/services/records';
import { findChallenge, findCoachLists, findLeaderBoard } from '@/services/requests/challenges';
import type { AppDispatch } from '../rootReducer';
import {
  getChallengeDetailsFailure,
  getChallengeDetailsStart,
  getChallengeDetailsSuccess,
  getLeaderBoardDetailsFailure,
  getLeaderBoardDetailsStart,
  getLeaderBoardDetailsSuccess,
  getQuizDetailsStart,
  getQuizDetailsSuccess,
  getRegisterFormDropdownFailure,
  getRegisterFormDropdownStart,
  getRegisterFormDropdownSuccess,
} from '../slices/challenges';

/** Keeps what a request brings, and hands it back to whoever waits. */
async function kept<Body>(
  dispatch: AppDispatch,
  [start, succeed, fail]: readonly [
    () => { type: string },
    (body: Body) => { type: string },
    (error: unknown) => { type: string },
  ],
  asked: () => Promise<Answer<Body>>,
): Promise<Answer<Body>> {
  dispatch(start());
  const answer = await asked();
  dispatch(answer.ok ? succeed(answer.body) : fail(answer.reason));
  return answer;
}

/** The record is kept under the id that was asked for: the registration form shows no other. */
export const getChallengeDetails = (challengeId: string, participantId: string) => (dispatch: AppDispatch) =>
  kept(
    dispatch,
    [
      getChallengeDetailsStart,
      (body) => getChallengeDetailsSuccess({ ...body, challengeId }),
      getChallengeDetailsFailure,
    ],
    () => findChallenge(challengeId, participantId),
  );

export const getLeaderBoardDetails =
  (challengeId: string, participantId: string, challengeType: string) => (dispatch: AppDispatch) =>
    kept(dispatch, [getLeaderBoardDetailsStart, getLeaderBoardDetailsSuccess, getLeaderBoardDetailsFailure], () =>
      findLeaderBoard(challengeId, participantId, challengeType),
    );

export const getRegisterFormCoachList = () => (dispatch: AppDispatch) =>
  kept(
    dispatch,
    [getRegisterFormDropdownStart, getRegisterFormDropdownSuccess, getRegisterFormDropdownFailure],
    findCoachLists,
  );

/** Keeps the question of a tapped banner. */
export const getQuizInfo = (quiz: NonNullable<DashboardProduct['bannerObj']>) => (dispatch: AppDispatch) => {
  dispatch(getQuizDetailsStart());
  dispatch(getQuizDetailsSuccess(quiz));
};
