import { plausibleCycle } from '@/domain/cycle/cycles';
import { path } from '../addresses';
import { anything, ask, listOf, recordOf } from '../ask';
import type { Answer, Shape } from '../ask';
import { EndpointTable } from '../endpoints';
import { deleted } from '../lookedUp';
import type { GeneralHealthAnswers, LastPeriodAnswers, PeriodDayLog, PeriodTrackerRecord } from '../records';

/** Whoever has no cycles is named all the same; a record that says nothing of either is an answer to something else. */
const cycleSet: Shape<PeriodTrackerRecord> = (body) => {
  const set = recordOf<PeriodTrackerRecord>()(body);
  const { participantId, pastPeriodCycles: past, currentPeriodCycle: current, futurePeriodCycles: future } = set ?? {};
  if (!set || !(participantId || past || current || future)) return undefined;
  return {
    ...set,
    pastPeriodCycles: (past ?? []).map(plausibleCycle),
    currentPeriodCycle: current && plausibleCycle(current),
    futurePeriodCycles: (future ?? []).map(plausibleCycle),
  };
};

// Dates are "YYYY-MM-DD". A change of a cycle is answered with all cycles as they are now.

export const submitFirstThreeQuestions = (answers: LastPeriodAnswers) =>
  ask(EndpointTable.FIRSTTHREE, anything, { method: 'POST', body: answers });

export const submitGeneralHealthQuestions = (answers: GeneralHealthAnswers) =>
  ask(EndpointTable.GENERALHEALTH, anything, { method: 'POST', body: answers });

export const getPeriodTrackerData = (participantId: string, date: string) =>
  ask(EndpointTable.PERIODTRACKER + path(participantId, date), cycleSet);

const change = (method: 'POST' | 'PATCH', address: string) => ask(address, cycleSet, { method });

export const updateStartDate = (participantId: string, date: string) =>
  change('POST', EndpointTable.STARTDATE + path(participantId, date));

export const updateEndDate = (participantId: string, date: string) =>
  change('PATCH', EndpointTable.ENDDATE + path(participantId, date));

export const updateNewStartDate = (participantId: string, firstDate: string, secondDate: string) =>
  change('PATCH', EndpointTable.NEWSTARTDATE + path(participantId, firstDate, secondDate));

export const updateCycleLength = (participantId: string, cycleLength: number) =>
  change('PATCH', EndpointTable.CYCLELENGTH + path(participantId, cycleLength));

export const deletePeriodCycle = (participantId: string, date: string) =>
  deleted((timeout) =>
    ask(EndpointTable.DELETEPERIODCYCLE + path(participantId, date), anything, {
      method: 'DELETE',
      acceptsJson: true,
      timeout,
    }),
  );

export const submitDaywiseHealthData = (dayLog: PeriodDayLog) =>
  ask(EndpointTable.DAYWISEHEALTH, anything, { method: 'PUT', body: dayLog, acceptsJson: true });

const NOT_FOUND = 404;

/** What was noted about a day; a day without notes has an empty record, however the server says so. */
export async function getDateWiseHealthData(
  participantId: string,
  date: string,
  timeout?: number,
): Promise<Answer<PeriodDayLog>> {
  const answer = await ask(
    EndpointTable.GETDATEWISE + path(participantId, date),
    (body) => recordOf<PeriodDayLog>()(body || {}),
    { success: [200, 204], timeout },
  );
  return !answer.ok && answer.status === NOT_FOUND ? { ok: true, body: {}, status: NOT_FOUND } : answer;
}

export const getDateWiseRange = (participantId: string, fromDate: string, toDate: string) =>
  ask(EndpointTable.DAYWISERANGE + path(participantId, fromDate, toDate), listOf<PeriodDayLog>());
