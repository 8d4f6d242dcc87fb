import { path } from '../addresses';
import { anything, ask, listOf } from '../ask';
import { EndpointTable } from '../endpoints';
import { dashboardDetails } from '../keptRecords';
import type { CommunityEvent, QuizAnswerRecord } from '../records';

/** What the participant's home page shows beside the own figures. */
export const getDashboardDetails = (participantId: string) =>
  ask(EndpointTable.GETDASHBOARDDETAILS + path(participantId), dashboardDetails);

export const getCommunityEvents = () =>
  ask(EndpointTable.GETCOMMUNITYEVENTS, listOf<CommunityEvent>(), { fresh: true });

/** Records that a participant has joined a live session. */
export const applyForEvent = (event: { participantId?: string; event?: string; date?: string }) =>
  ask(EndpointTable.COMMUNITYEVENTS, anything, { method: 'POST', body: event });

/** Sends the answer to a banner's question; a coach reads it. */
export const postQuizData = (answer: QuizAnswerRecord) =>
  ask(EndpointTable.POSTQUIZDATA, anything, { method: 'POST', body: answer });
