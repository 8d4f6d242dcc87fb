import { path, queryValue } from '../addresses';
import { webAddressText, anything, ask, listOf, recordOf } from '../ask';
import { EndpointTable } from '../endpoints';
import type {
  SavedBroadcastList,
  BroadcastMessageRequest,
  BroadcastPlanOption,
  BroadcastRecipient,
  BroadcastListEntry,
  SentBroadcast,
} from '../records';

interface Coach {
  navId: string;
}

export interface ParticipantChoice extends Coach {
  /** "_" stands for every plan. */
  planId: string;
  type: 'ALL' | 'SUBSCRIBED' | 'UNSUBSCRIBED';
  /** "_" stands for any. */
  activeStatus: '_' | 'true' | 'false';
}

export const getProgramsList = () => ask(EndpointTable.GETPROGRAMMSLIST, listOf<BroadcastPlanOption>());

export const getusersBasedonProgram = ({ planId, navId, type, activeStatus }: ParticipantChoice) =>
  ask(EndpointTable.GETUSERSBASEDONPROGRAM + path(planId, navId, type, activeStatus), listOf<BroadcastRecipient>());

export const saveBroadcastList = (list: SavedBroadcastList) =>
  ask(EndpointTable.SAVEBROADCASTLIST, recordOf<BroadcastListEntry>(), { method: 'POST', body: list, success: [200] });

/** Replaces the members of a list. */
export const updateBroadcastUserList = (update: { id: string; broadcastUsersList: BroadcastRecipient[] }) =>
  ask(EndpointTable.UPDATEBROADCASTUSERLIST, anything, {
    method: 'PUT',
    body: update,
    success: [200],
    acceptsJson: true,
  });

export const getBroadcastlistsApi = ({ navId }: Coach) =>
  ask(EndpointTable.GETBROADCASTLISTS + path(navId), listOf<BroadcastListEntry>());

export const getBroadcastUserslists = ({ listId }: { listId: string }, timeout?: number) =>
  ask(EndpointTable.GETBROADCASTUSERSLIST + path(listId), listOf<BroadcastRecipient>(), { timeout });

/** Keeps a picture or a document for a message, and answers with its address. */
export const broadCastAttachmentUpload = (email: string, form: FormData) =>
  ask(`${EndpointTable.UPLOADBROADCASTATTACHMENT}email=${queryValue(email)}&type=broadcast`, webAddressText, {
    method: 'POST',
    body: form,
  });

export const sendBroadCastMessage = (message: BroadcastMessageRequest) =>
  ask(EndpointTable.BROACASTMESSAGE, anything, { method: 'POST', body: message });

/** The messages sent lately, each with its list. */
export const getRecentBroadcastlistsApi = ({ navId }: Coach) =>
  ask(EndpointTable.GETRECENTBROADCASTS + path(navId), listOf<BroadcastListEntry<SentBroadcast>>());
