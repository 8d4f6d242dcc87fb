/*
 * Keeps the programmes, recipients and lists of a coach's broadcasts, each field set by an action
 * of its own. `RESETALL` leaves this slice as it is, while a sign-out empties it.
 */
import type {
  SavedBroadcastList,
  BroadcastPlanOption,
  BroadcastRecipient,
  BroadcastListEntry,
} from '@/services/records';
import { fieldReducer } from '../fieldReducer';

/** What a coach's broadcast screens hand to each other. */
interface BroadCastState {
  programmsList: BroadcastPlanOption[];
  usersListBasedonPlanSelected: BroadcastRecipient[];
  broadcastLists: BroadcastListEntry[];
  savedBroadcastListObj: SavedBroadcastList;
  /**
   * Missing until `BROADCASTUSERSLIST` first sets it, unlike `savedBroadcastListObj`, which starts
   * as an empty object.
   */
  broadcastUsersListObj?: SavedBroadcastList;
  broadcastUsersList: object;
}

const initial: BroadCastState = {
  programmsList: [],
  usersListBasedonPlanSelected: [],
  broadcastLists: [],
  savedBroadcastListObj: {},
  broadcastUsersList: {},
};

export const broadcastReducer = fieldReducer(initial, {
  STOREALLPROGRAMMS: 'programmsList',
  SELECTEDPROGRAMUSERS: 'usersListBasedonPlanSelected',
  BROADCASTLISTS: 'broadcastLists',
  SAVEDBROADCASTLIST: 'savedBroadcastListObj',
  BROADCASTUSERSLIST: 'broadcastUsersListObj',
});
