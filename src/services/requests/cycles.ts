import { path } from '../addresses';
import { anything, ask, listOf, recordOf, SOON } from '../ask';
import { EndpointTable } from '../endpoints';
import type { GeneralHealthAnswers, LastPeriodAnswers, PeriodDayLog, PeriodTrackerRecord } from '../records';

// Dates are "YYYY-MM-DD". A change of a cycle is answered with all cycles as they are now.

export const submitFirstThreeQuestions = (answers: LastPeriodAnswers) =>
  ask(EndpointTable.FIRSTTHREE, anything, { method: 'POST', body: answers });

export const submitGeneralHealthQuestions = (answers: GeneralHealthAnswers) =>
  ask(EndpointTable.GENERALHEALTH, anything, { method: 'POST', body: answers });

export const getPeriodTrackerData = (participantId: string, date: string) =>
  ask(EndpointTable.PERIODTRACKER + path(participantId, date), recordOf<PeriodTrackerRecord>());

const change = (method: 'POST' | 'PATCH', address: string) => ask(address, recordOf<PeriodTrackerRecord>(), { method });

export const updateStartDate = (participantId: string, date: string) =>
  change('POST', EndpointTable.STARTDATE + path(participantId, date));

export const updateEndDate = (participantId: string, date: string) =>
  change('PATCH', EndpointTable.ENDDATE + path(participantId, date));

export const updateNewStartDate = (participantId: string, firstDate: string, secondDate: string) =>
  change('PATCH', EndpointTable.NEWSTARTDATE + path(participantId, firstDate, secondDate));

export const updateCycleLength = (participantId: string, cycleLength: number) =>
  change('PATCH', EndpointTable.CYCLELENGTH + path(participantId, cycleLength));

export const deletePeriodCycle = (participantId: string, date: string) =>
  ask(EndpointTable.DELETEPERIODCYCLE + path(participantId, date), anything, { method: 'DELETE', timeout: SOON });

export const submitDaywiseHealthData = (dayLog: PeriodDayLog) =>
  ask(EndpointTable.DAYWISEHEALTH, anything, { method: 'PUT', body: dayLog });

/** What was noted about a day; a day without notes has an empty record. */
export const getDateWiseHealthData = (participantId: string, date: string) =>
  ask(EndpointTable.GETDATEWISE + path(participantId, date), (body) => recordOf<PeriodDayLog>()(body || {}));

export const getDateWiseRange = (participantId: string, fromDate: string, toDate: string) =>
  ask(EndpointTable.DAYWISERANGE + path(participantId, fromDate, toDate), listOf<PeriodDayLog>());
