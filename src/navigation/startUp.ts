import { platformKind } from '@/platform/device';
import { getfirebaseToken, getUserCountry } from '@/services/device';
import { EndpointTable } from '@/services/endpoints';
import { sendLog } from '@/services/errorLog';
import type { LifePlan } from '@/services/records';
import { getApiData, postApiData } from '@/services/apiData';
import { pathValue } from '@/services/addresses';
import { store } from '@/store';
import {
  getAudioLibraryData,
  getFAQData,
  getProfileDetails,
  getVideoLibraryData,
  Registered,
  setAudioLibraryData,
  setCleverTapProfiles,
  setProductData,
  setUserCountry,
} from '@/store/actions';
import { sendDeviceToken } from '@/store/deviceToken';
import { logShellError } from './launchLinks';
import type { StartUpStatus } from '@/routes/routeSets';

const SCREEN = 'Routes/Main';

/** Loads what every signed-in screen needs. Done once the profile was answered, whatever the answer. */
export async function loadLibrariesAndProfile(): Promise<void> {
  const { dispatch, getState } = store;
  try {
    dispatch(getAudioLibraryData());
    dispatch(getVideoLibraryData());
    dispatch(setAudioLibraryData([]));
    dispatch(getFAQData());
    await dispatch(getProfileDetails(getState().auth.user.email ?? ''));
  } catch (error) {
    logShellError(error, 'loadLibrariesAndProfile', SCREEN);
  }
}

export function storeCountry() {
  store.dispatch(setUserCountry(getUserCountry()));
}

function fail(error: unknown, title: string, functionClass: string): StartUpStatus {
  sendLog(title, { error: error instanceof Error ? error.message : String(error) });
  logShellError(error, functionClass, SCREEN);
  return 400;
}

async function callPraApi(email: string): Promise<StartUpStatus> {
  try {
    const reply = await getApiData(EndpointTable.LIFEPLAN + pathValue(email));
    if (reply.status !== 200) return reply.status;
    const plan = (await reply.json()) as LifePlan;
    store.dispatch(setProductData(plan));
    void store.dispatch(setCleverTapProfiles(plan));
    return 200;
  } catch (error) {
    return fail(error, 'LifePlan Api Error', 'callPraApi');
  }
}

/** What the server's answer to a social sign-in leads to; 200 leads on to the life plan. */
function masterRecordStatus(status: number): StartUpStatus {
  if (status === 503) return '503-master';
  return [200, 404, 508].includes(status) ? status : 400;
}

/**
 * Registers a person who came through Google or Apple with the server, once, and fetches the
 * life plan. The outcome picks the screens that the person gets.
 */
export async function findStartUpStatus(): Promise<StartUpStatus> {
  try {
    const deviceToken = await getfirebaseToken();
    const { user, Registered: registered } = store.getState().auth;
    const email = (user.email ?? '').toLowerCase();
    const type = user.loginType;
    if ((type === 'google' || type === 'apple') && !registered) {
      const id = Math.floor(Math.random() * 1000);
      const body = { id, email, type, deviceType: platformKind(), deviceToken };
      const reply = await postApiData(EndpointTable.MASTERRECORDV2, body, true, 'application/json');
      const status = masterRecordStatus(reply.status);
      if (status !== 200) return status;
      store.dispatch(Registered(true));
      void sendDeviceToken(email);
    } else if (user.accountType === 'restore') {
      return '503-master';
    }
    return await callPraApi(email);
  } catch (error) {
    return fail(error, 'Master Record Api Error', 'masterRecord');
  }
}
