import { AppState } from 'react-native';
import { links } from '@/platform/links';
import { persistor, store } from '@/store';
import { getReferalORSourceCode, handleBranchLink, logShellError } from './launchLinks';

const SECOND_LOOK = 2000;

async function updateFcmToken(email: string) {
  try {
    const { sendDeviceToken } = await import('./forSignedIn');
    await sendDeviceToken(email);
  } catch (error) {
    logShellError(error, 'updateFcmToken');
  }
}

/** Does once what no screen waits for: launch links, remote configuration and push token. */
export function beginAppWork() {
  // A phone may end an app that is out of view, and a slow one is still writing down the last answer then.
  AppState.addEventListener('change', (state) => state !== 'active' && void persistor.flush());
  try {
    const { loggedInStatus, user } = store.getState().auth;
    void getReferalORSourceCode();
    if (AppState.currentState === 'active' && loggedInStatus === 'signedIn') void updateFcmToken(user.email ?? '');
    setTimeout(() => void getReferalORSourceCode(), SECOND_LOOK);
    links.onAttributionLink(handleBranchLink);
  } catch (error) {
    logShellError(error, 'beginAppWork');
  }
}
