import { RESUMED_QUESTIONS } from '@/domain/assessments/riskResume';
import { federatedSignOut } from '@/platform/federatedSignIn';
import { forgetFiles } from '@/platform/files';
import { localNotifications } from '@/platform/localNotifications';
import { nfcReader } from '@/platform/nfc';
import { sound } from '@/platform/sound';
import { storage } from '@/platform/storage';
import { endPushToken } from '@/services/device';
import { clearNotices } from '@/services/notices';
import { endSession } from '@/services/session';
import { closeDatabase } from '@/services/threads';
import type { AppDispatch } from '../rootReducer';
import { setLoginInData } from './stored';

/** What must not wait for the next person: they would read what was meant for this one, hear it or save its values. */
const steps: readonly (() => unknown)[] = [
  clearNotices,
  () => nfcReader.resetTagData(),
  () => sound.reset(),
  () => localNotifications.dismissAll(),
  endPushToken,
  federatedSignOut,
  closeDatabase,
  forgetFiles,
  () => storage.removeItem(RESUMED_QUESTIONS),
];

/** Signs out at once; the services around the app are told and not waited for. */
export async function signOutAction(dispatch: AppDispatch) {
  // What begins after the change belongs to the next session, so this one ends before.
  void endSession();
  dispatch(
    setLoginInData({
      loggedInStatus: 'signedOut',
      user: {},
      selAwareness: true,
      Registered: false,
      messageClicked: false,
    }),
  );
  // A step that fails, at once or later, leaves the others their turn.
  for (const step of steps) {
    (async () => step())().catch(() => console.debug('A step of the sign-out failed'));
  }
}
