import { path } from '../addresses';
import { anything, ask, listOf, recordOf } from '../ask';
import { EndpointTable } from '../endpoints';
import type { CommunityEvent, DashboardDetails } from '../records';

/** What the participant's home page shows beside the own figures. */
export const getDashboardDetails = (participantId: string) =>
  ask(EndpointTable.GETDASHBOARDDETAILS + path(participantId), recordOf<DashboardDetails>());

export const getCommunityEvents = () =>
  ask(EndpointTable.GETCOMMUNITYEVENTS, listOf<CommunityEvent>(), { fresh: true });

/** Records that a participant has joined a live session. */
export const applyForEvent = (event: { participantId?: string; event?: string; date?: string }) =>
  ask(EndpointTable.COMMUNITYEVENTS, anything, { method: 'POST', body: event });
