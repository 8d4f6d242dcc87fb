import { fieldReducer } from '../fieldReducer';

/** How far the questionnaire has come. */
interface ProgressiveCircleState {
  progressValue: number;
}

const initial: ProgressiveCircleState = { progressValue: 0 };

export const progressReducer = fieldReducer(initial, {
  INCREMENT_PROGRESS: (state, { value }) => ({ ...state, progressValue: state.progressValue + (value as number) }),
  RESET_PROGRESS: (state) => ({ ...state, progressValue: 0 }),
});
