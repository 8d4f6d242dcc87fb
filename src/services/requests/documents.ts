import type { ChosenFile } from '@/platform/fileChoice';
import { anything, ask, listIn } from '../ask';
import type { Answer } from '../ask';
import { EndpointTable } from '../endpoints';
import { sendLog } from '../errorLog';
import { fileForm } from '../fileForm';
import { deleted } from '../lookedUp';
import type { DocumentKind, HealthRecord, ReportRequest, HealthRecordUpload } from '../records';

/** A participant's documents of some kinds, the newest first. */
export const getDocuments = (participantId: string, fileType: readonly DocumentKind[]) =>
  ask(EndpointTable.DOCUMENTVIEW, listIn<HealthRecord>('content'), {
    method: 'POST',
    body: { participantId, fileType, pageNumber: 1, pageSize: 1000 },
    success: [200],
  });

/** Deletes documents of the signed-in participant. */
export async function deleteDocuments(reportIds: readonly string[], updatedBy: string) {
  const answer = await deleted((timeout) =>
    ask(EndpointTable.DELETEDOCUMENT, anything, { method: 'POST', body: { reportIds, updatedBy }, timeout }),
  );
  if (!answer.ok && answer.status === undefined) sendLog('delete document api err', { error: answer.reason });
  return answer;
}

/** Stores a file with its record. */
export async function uploadDocument(file: ChosenFile, record: HealthRecordUpload): Promise<Answer<unknown>> {
  const form = await fileForm('files', file, { data: JSON.stringify({ reportSave: [record] }) }).catch(() => undefined);
  const answer: Answer<unknown> = form
    ? await ask(EndpointTable.DOCUMENTUPLOAD, anything, { method: 'POST', body: form })
    : { ok: false, reason: "This file couldn't be read." };
  if (!answer.ok && answer.status === undefined) sendLog('Document Upload api err', { error: answer.reason });
  return answer;
}

/** Asks the server to e-mail a report. */
export const sendReportsToParticipant = ({
  participantId,
  partnerShortCode,
  reportOf,
  startDate,
  endDate,
  toSend,
}: ReportRequest) =>
  ask(EndpointTable.SENDREPORT, anything, {
    method: 'POST',
    body: {
      participantId,
      createdBy: participantId,
      updatedBy: participantId,
      partnerShortCode,
      reportFormat: 'EXCEL',
      reportOf,
      startDate: new Date(startDate),
      endDate: new Date(endDate),
      toSend,
    },
  });
