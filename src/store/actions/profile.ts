import { bodyOf } from '@/services/ask';
import { EndpointTable } from '@/services/endpoints';
import { showToast } from '@/services/notices';
import type { HealthDocument, ReportWish } from '@/services/records';
import { handleInvalidResponses } from '@/services/handleInvalidResponses';
import { postApiData } from '@/services/apiData';
import { getProfile } from '@/services/requests/account';
import { getCommunityEvents } from '@/services/requests/dashboard';
import type { AppDispatch } from '../rootReducer';
import { post } from './sending';
import type { Outcome } from './sending';
import {
  addProfileDetails,
  setCommunityEventsData,
  setLabReportData,
  setPrescriptionData,
  storeSourceCode,
} from './stored';
import { storingLoad } from './storingLoad';

export const getProfileDetails = storingLoad(
  'get profile Api Error',
  async (email: string) => bodyOf(await getProfile(email)),
  (dispatch, profile) => {
    dispatch(addProfileDetails(profile));
    if (profile.ruvexUser) dispatch(storeSourceCode('RUVEX'));
  },
);

type Stored = (dispatch: AppDispatch) => void;

/** The list in a reply; anything else than success with a list is a failure. */
async function listIn<Entry>(reply: Response, find: (body: unknown) => unknown = (body) => body): Promise<Entry[]> {
  if (reply.status !== 200) throw new Error(`Response ${reply.status}`);
  const list = find(await reply.json());
  if (!Array.isArray(list)) throw new Error('Response without a list');
  return list;
}

export const getCommunityEventsData = storingLoad(
  'get community events Api Error',
  async (_: void) => bodyOf(await getCommunityEvents()),
  (dispatch, events) => dispatch(setCommunityEventsData(events)),
);

const documentLoad = (fileType: string[], store: (documents: HealthDocument[]) => Stored) =>
  storingLoad(
    'get reports data Api Error',
    async (participantId: string) => {
      const question = { participantId, fileType, pageNumber: 1, pageSize: 1000 };
      const reply = await postApiData(EndpointTable.DOCUMENTVIEW, question, true, 'application/json');
      return listIn<HealthDocument>(reply, (page) => (page as { content?: unknown } | null)?.content);
    },
    (dispatch, documents) => dispatch(store(documents)),
  );

export const getLabReportData = documentLoad(
  ['LABREPORT', 'DIETLOG', 'PROGRAMSPECIFICFILE', 'MISCELLANEOUS', 'CGMREPORT'],
  setLabReportData,
);
export const getPrescriptionData = documentLoad(['PRESCRIPTION'], setPrescriptionData);

/** Asks the server to e-mail a report. Only an outcome with status 200 means that it will; others are shown. */
export const sendReportsToParticipant = (wish: ReportWish) => async (): Promise<Outcome> => {
  const { participantId, partnerShortCode, reportOf, startDate, endDate, toSend } = wish;
  const outcome = await post(EndpointTable.SENDREPORT, {
    participantId,
    createdBy: participantId,
    updatedBy: participantId,
    partnerShortCode,
    reportFormat: 'EXCEL',
    reportOf,
    startDate: new Date(startDate),
    endDate: new Date(endDate),
    toSend,
  });
  if (outcome.status === undefined) showToast(outcome.message);
  else if (outcome.status !== 200) await handleInvalidResponses(outcome);
  return outcome;
};
