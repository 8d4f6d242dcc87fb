import { EndpointTable } from '@/services/endpoints';
import type { GeneralHealthAnswers, LastPeriodAnswers, PeriodDayLog } from '@/services/records';
import { change, outcomeOf, patchNothing, path, post, postNothing, put, read } from './sending';

// Dates are "YYYY-MM-DD".
export const submitFirstThreeQuestions = (answers: LastPeriodAnswers) => post(EndpointTable.FIRSTTHREE, answers);

export const submitGeneralHealthQuestions = (answers: GeneralHealthAnswers) =>
  post(EndpointTable.GENERALHEALTH, answers);

export const getPeriodTrackerData = (participantId: string, date: string) =>
  read(EndpointTable.PERIODTRACKER + path(participantId, date));

export const updateStartDate = (participantId: string, date: string) =>
  postNothing(EndpointTable.STARTDATE + path(participantId, date));

export const updateEndDate = (participantId: string, date: string) =>
  patchNothing(EndpointTable.ENDDATE + path(participantId, date));

export const updateNewStartDate = (participantId: string, firstDate: string, secondDate: string) =>
  patchNothing(EndpointTable.NEWSTARTDATE + path(participantId, firstDate, secondDate));

export const updateCycleLength = (participantId: string, cycleLength: number) =>
  patchNothing(EndpointTable.CYCLELENGTH + path(participantId, cycleLength));

export const deletePeriodCycle = (participantId: string, date: string) =>
  outcomeOf(change('DELETE', EndpointTable.DELETEPERIODCYCLE + path(participantId, date)));

export const submitDaywiseHealthData = (dayLog: PeriodDayLog) => put(EndpointTable.DAYWISEHEALTH, dayLog);

export const getDateWiseHealthData = (participantId: string, date: string) =>
  read(EndpointTable.GETDATEWISE + path(participantId, date));

export const getDateWiseRange = (participantId: string, fromDate: string, toDate: string) =>
  read(EndpointTable.DAYWISERANGE + path(participantId, fromDate, toDate));
