import { federatedSignOut } from '@/platform/federatedSignIn';
import { endSession } from '@/services/session';
import type { AppDispatch } from '../rootReducer';
import { setLoginInData } from './stored';

/** Signs out at once; the services around the app are told and not waited for. */
export async function leave(dispatch: AppDispatch) {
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
  void federatedSignOut().catch(() => undefined);
}
