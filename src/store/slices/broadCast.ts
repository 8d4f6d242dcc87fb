import type { BroadcastList, BroadcastPlan, BroadcastRecipient, CountedList } from '@/services/records';
import { fieldReducer } from '../fieldReducer';

/** What a coach's broadcast screens hand to each other. */
export interface BroadCastState {
  programmsList: BroadcastPlan[];
  usersListBasedonPlanSelected: BroadcastRecipient[];
  broadcastLists: CountedList[];
  savedBroadcastListObj: BroadcastList;
  broadcastUsersListObj?: BroadcastList;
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
