import { bodyOf } from '@/services/ask';
import { EndpointTable } from '@/services/endpoints';
import { sendLog } from '@/services/errorLog';
import { showToast } from '@/services/notices';
import type { HealthDocument, LibraryReply, ReportWish } from '@/services/records';
import { handleInvalidResponses } from '@/services/handleInvalidResponses';
import { cacheGetApiData, getApiData, postApiData } from '@/services/apiData';
import { getProfile } from '@/services/requests/account';
import { getCommunityEvents } from '@/services/requests/dashboard';
import type { AppDispatch } from '../rootReducer';
import { post } from './sending';
import type { Outcome } from './sending';
import {
  addProfileDetails,
  setAudioLibraryData,
  setCommunityEventsData,
  setFAQData,
  setHealthTvLibraryData,
  setLabReportData,
  setPrescriptionData,
  setVideoLibraryData,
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

/** Loads a library. The service's own refusal stands in the body and may have a title of its own in the log. */
function libraryLoad<Item>(
  kind: string,
  ask: (address: string) => Promise<Response>,
  store: (items: Item[]) => Stored,
  failure: string,
  refusal = failure,
) {
  return storingLoad(
    failure,
    async (_: void) => {
      const reply = await ask(EndpointTable.VIDEOLIBRARYURL + kind);
      const { status, data, message } = (await reply.json()) as LibraryReply<Item>;
      if (Number.parseInt(String(status), 10) === 200) return data ?? [];
      sendLog(refusal, { error: message });
      return undefined;
    },
    (dispatch, items) => {
      if (items) dispatch(store(items));
    },
  );
}

const FITNESS_FAILED = 'fitness library api Error';
const FITNESS_REFUSED = 'fitness api Error';

export const getVideoLibraryData = libraryLoad(
  'FITNESS',
  cacheGetApiData,
  setVideoLibraryData,
  FITNESS_FAILED,
  FITNESS_REFUSED,
);
export const getHealthTvLibraryData = libraryLoad(
  'HEALTH_TV',
  cacheGetApiData,
  setHealthTvLibraryData,
  FITNESS_FAILED,
  FITNESS_REFUSED,
);
export const getAudioLibraryData = libraryLoad(
  'MEDITATION',
  getApiData,
  setAudioLibraryData,
  'meditation library api Error',
);
export const getFAQData = libraryLoad('FAQ', cacheGetApiData, setFAQData, 'faq Api Error');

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
