import { queryValue } from '@/services/addresses';
import { EndpointTable } from '@/services/endpoints';
import type { BroadcastList, BroadcastMessageRequest, BroadcastRecipient } from '@/services/records';
import { postApiData } from '@/services/apiData';
import { outcomeOf, path, post, put, read } from './sending';

interface Coach {
  navId: string;
}

interface ParticipantChoice extends Coach {
  /** "_" stands for every plan. */
  planId: string;
  type: 'ALL' | 'SUBSCRIBED' | 'UNSUBSCRIBED';
  /** "_" stands for any. */
  activeStatus: '_' | 'true' | 'false';
}

export const getProgramsList = () => read(EndpointTable.GETPROGRAMMSLIST);

export const getusersBasedonProgram = ({ planId, navId, type, activeStatus }: ParticipantChoice) =>
  read(EndpointTable.GETUSERSBASEDONPROGRAM + path(planId, navId, type, activeStatus));

export const saveBroadcastList = (list: BroadcastList) => post(EndpointTable.SAVEBROADCASTLIST, list);

/** Replaces the members of a list. */
export const updateBroadcastUserList = (update: { id: string; broadcastUsersList: BroadcastRecipient[] }) =>
  put(EndpointTable.UPDATEBROADCASTUSERLIST, update);

export const getBroadcastlistsApi = ({ navId }: Coach) => read(EndpointTable.GETBROADCASTLISTS + path(navId));

export const getBroadcastUserslists = ({ listId }: { listId: string }) =>
  read(EndpointTable.GETBROADCASTUSERSLIST + path(listId));

export const broadCastAttachmentUpload = (email: string, form: FormData) =>
  outcomeOf(
    postApiData(
      `${EndpointTable.UPLOADBROADCASTATTACHMENT}email=${queryValue(email)}&type=broadcast`,
      form,
      true,
      'multipart/form-data',
    ),
  );

export const sendBroadCastMessage = (message: BroadcastMessageRequest) => post(EndpointTable.BROACASTMESSAGE, message);

export const getRecentBroadcastlistsApi = ({ navId }: Coach) => read(EndpointTable.GETRECENTBROADCASTS + path(navId));
