import { platformKind } from '@/platform/device';
import { getfirebaseToken, getUserCountry } from '@/services/device';
import { sendLog } from '@/services/errorLog';
import { registerMasterRecord } from '@/services/requests/account';
import { store } from '@/store';
import {
  getAudioLibraryData,
  getFAQData,
  getProfileDetails,
  getVideoLibraryData,
  loadLifePlan,
  Registered,
  setAudioLibraryData,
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

/** Without a usable answer the error page shows. */
function fail(reason: string, title: string, functionClass: string): StartUpStatus {
  sendLog(title, { error: reason });
  logShellError(new Error(reason), functionClass, SCREEN);
  return 400;
}

async function callPraApi(email: string): Promise<StartUpStatus> {
  const answer = await store.dispatch(loadLifePlan(email));
  if (!answer.ok) {
    const { status } = answer;
    return status === undefined || status === 200 ? fail(answer.reason, 'LifePlan Api Error', 'callPraApi') : status;
  }
  return 200;
}

/** What the server's answer to a social sign-in leads to; 200 leads on to the life plan. */
function masterRecordStatus(status = 400): StartUpStatus {
  if (status === 503) return '503-master';
  return [200, 404, 508].includes(status) ? status : 400;
}

/**
 * Registers a person who came through Google or Apple with the server, once, and fetches the
 * life plan. The outcome picks the screens that the person gets.
 */
export async function findStartUpStatus(): Promise<StartUpStatus> {
  const deviceToken = await getfirebaseToken();
  const { user, Registered: registered } = store.getState().auth;
  const email = (user.email ?? '').toLowerCase();
  const type = user.loginType;
  if ((type === 'google' || type === 'apple') && !registered) {
    const id = Math.floor(Math.random() * 1000);
    const answer = await registerMasterRecord({ id, email, type, deviceType: platformKind(), deviceToken });
    if (!answer.ok && answer.status === undefined) {
      return fail(answer.reason, 'Master Record Api Error', 'masterRecord');
    }
    const status = masterRecordStatus(answer.status);
    if (status !== 200) return status;
    store.dispatch(Registered(true));
    void sendDeviceToken(email);
  } else if (user.accountType === 'restore') {
    return '503-master';
  }
  return callPraApi(email);
}
