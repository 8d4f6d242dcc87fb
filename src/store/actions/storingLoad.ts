import { sendLog } from '@/services/errorLog';
import { newestOnly } from '@/services/newestOnly';
import { sessionIsCurrent, sessionStamp } from '@/services/session';
import type { AppDispatch } from '../rootReducer';

/** Like `newestOnly`, and what began before a sign-out doesn't count either. */
export function newestInSession() {
  const newest = newestOnly();
  return () => {
    const isNewest = newest();
    const stamp = sessionStamp();
    return () => isNewest() && sessionIsCurrent(stamp);
  };
}

/**
 * Makes a load that fills the store. Of several that run at once only the newest one's result is
 * kept; a failure is logged under the title, if there is one, and leaves what was stored.
 */
export function storingLoad<Question, Result>(
  title: string,
  ask: (question: Question) => Promise<Result>,
  keep: (dispatch: AppDispatch, result: Result) => void,
) {
  const newest = newestInSession();
  return (question: Question) => async (dispatch: AppDispatch) => {
    const isNewest = newest();
    try {
      const result = await ask(question);
      if (isNewest()) keep(dispatch, result);
    } catch (error) {
      if (title) sendLog(title, { error: error instanceof Error ? error.message : String(error) });
    }
  };
}
