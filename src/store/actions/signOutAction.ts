import { RESUMED_QUESTIONS } from '@/domain/assessments/riskResume';
import { federatedSignOut } from '@/platform/federatedSignIn';
import { localNotifications } from '@/platform/localNotifications';
import { nfcReader } from '@/platform/nfc';
import { sentPictures } from '@/platform/sentPictures';
import { sound } from '@/platform/sound';
import { storage } from '@/platform/storage';
import { endPushToken } from '@/services/device';
import { clearNotices } from '@/services/notices';
import { endSession } from '@/services/session';
import { closeDatabase } from '@/services/threads';
import type { AppDispatch } from '../rootReducer';
import { setLoginInData } from './stored';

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
  // The next person must neither read what was meant for this one nor save their sensor's values.
  clearNotices();
  nfcReader.resetTagData();
  sound.reset();
  const ends = [
    localNotifications.dismissAll(),
    endPushToken(),
    federatedSignOut(),
    closeDatabase(),
    sentPictures.clear(),
    storage.removeItem(RESUMED_QUESTIONS),
  ];
  for (const told of ends) {
    told.catch(() => undefined);
  }
}
