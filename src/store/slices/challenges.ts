/*
 * Tracks four reads, each in a record of its own, and makes their action creators and state
 * changes together. `readActions` enters three changes in the shared `changes` table as the module
 * loads, so its calls have to come before the reducer is built from that table.
 */
import { fieldReducer } from '../fieldReducer';
import type { StoreAction } from '../fieldReducer';

/** The last result of a read, whether it runs, and its last failure. */
interface ReadRecord<Data> {
  data: Data | null;
  loading: boolean;
  error: unknown;
}

interface ChallengesState {
  challengeDetails: ReadRecord<object>;
  leaderBoardDetails: ReadRecord<object>;
  quizObj: ReadRecord<object>;
  /** The coaches that the registration form offers. */
  registerFormDropdown: ReadRecord<object>;
}

/**
 * All four records start as this one object. That works because a change copies the record instead
 * of writing into it.
 */
const unread: ReadRecord<never> = { data: null, loading: false, error: null };

const initial: ChallengesState = {
  challengeDetails: unread,
  leaderBoardDetails: unread,
  quizObj: unread,
  registerFormDropdown: unread,
};

const changes: Record<string, (state: ChallengesState, action: StoreAction) => ChallengesState> = {};

/** The actions that begin a read and end it well or badly, each of which changes one record. */
function readActions<Field extends keyof ChallengesState>(name: string, field: Field) {
  const action = (step: string, effect: (payload: unknown) => Partial<ReadRecord<unknown>>) => {
    const type = `challenge/${name}${step}`;
    // For `getQuizDetails` and the step `Start` the type is `challenge/getQuizDetailsStart`, and
    // it touches `quizObj` alone.
    changes[type] = (state, { payload }) => ({ ...state, [field]: { ...state[field], ...effect(payload) } });
    return type;
  };
  // Leaves `data` alone, as a failure does, so the earlier result can stay on screen meanwhile.
  const begin = action('Start', () => ({ loading: true, error: null }));
  const succeed = action('Success', (data) => ({ data, loading: false }));
  const fail = action('Failure', (error) => ({ error, loading: false }));
  // The order matters, since callers unpack by position: start, success, failure. `as const` keeps
  // a separate type for each place.
  return [
    () => ({ type: begin }),
    (payload: ChallengesState[Field]['data']) => ({ type: succeed, payload }),
    (payload: unknown) => ({ type: fail, payload }),
  ] as const;
}

export const [getChallengeDetailsStart, getChallengeDetailsSuccess, getChallengeDetailsFailure] = readActions(
  'getChallengeDetails',
  'challengeDetails',
);
export const [getLeaderBoardDetailsStart, getLeaderBoardDetailsSuccess, getLeaderBoardDetailsFailure] = readActions(
  'getLeaderBoardDetails',
  'leaderBoardDetails',
);
export const [getQuizDetailsStart, getQuizDetailsSuccess, getQuizDetailsFailure] = readActions(
  'getQuizDetails',
  'quizObj',
);
export const [getRegisterFormDropdownStart, getRegisterFormDropdownSuccess, getRegisterFormDropdownFailure] =
  readActions('getRegisterFormDropdown', 'registerFormDropdown');

export const challengeReducer = fieldReducer(initial, changes);
