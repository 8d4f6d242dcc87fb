import { EndpointTable } from '@/services/endpoints';
import { showToast } from '@/services/notices';
import type { ExerciseLogRequest, ExerciseRoutine, ExerciseRoutineRequest } from '@/services/records';
import { postApiData } from '@/services/apiData';
import { FETCH_EXERCISE_LIST_FAILURE, FETCH_EXERCISE_LIST_START, FETCH_EXERCISE_LIST_SUCCESS } from '../actionTypes';
import type { AppDispatch } from '../rootReducer';
import { messageOf, post } from './sending';
import { newestInSession } from './storingLoad';

const newestRoutine = newestInSession();

/** Loads the exercises of a day with what was done of them; resolves with nothing when that fails. */
export const fetchExerciseList =
  (day: ExerciseRoutineRequest) =>
  async (dispatch: AppDispatch): Promise<ExerciseRoutine | undefined> => {
    const isNewest = newestRoutine();
    dispatch({ type: FETCH_EXERCISE_LIST_START });
    try {
      const reply = await postApiData(EndpointTable.FETCHEXERCISELIST, day, true, 'application/json');
      if (!reply.ok) {
        throw new Error(`Oops! Something went wrong. Status: ${reply.status}. Please try again later.`);
      }
      const payload = (await reply.json()) as ExerciseRoutine;
      if (!isNewest()) return undefined;
      dispatch({ type: FETCH_EXERCISE_LIST_SUCCESS, payload });
      return payload;
    } catch (error) {
      if (!isNewest()) return undefined;
      const payload = messageOf(error);
      showToast(payload);
      dispatch({ type: FETCH_EXERCISE_LIST_FAILURE, payload });
      return undefined;
    }
  };

/** Saves what was done of a routine; resolves with nothing when no reply comes. */
export async function submitExerciseLogs(log: ExerciseLogRequest): Promise<Response | undefined> {
  const outcome = await post(EndpointTable.SUBMITEXERCISELOGS, log);
  if (outcome.status !== undefined) return outcome;
  showToast('Oops! Something went wrong. Please try again later.');
  return undefined;
}
