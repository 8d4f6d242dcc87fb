import { exitApp, platformKind } from '@/platform/device';
import { showAlert } from '@/services/notices';
import { countUnsent } from '@/services/threads';
import { persistor, store } from '.';
import { signOutAction } from './actions/signOutAction';

interface SignOutSteps {
  /** Whatever still waits to be sent. */
  atOnce?: boolean;
  /** Closes the app afterwards, on Android, where people expect it. */
  leaveApp?: boolean;
}

/**
 * Signs out. Nothing of the person stays on the phone, and the choice of a place shows next. A chat
 * message that still waits can't be sent later, when the next person may use this phone: it is asked first.
 */
export async function signOut({ atOnce = false, leaveApp = false }: SignOutSteps = {}): Promise<void> {
  const unsent = atOnce ? 0 : await countUnsent();
  if (unsent > 0) {
    return showAlert(
      unsent === 1 ? 'A chat message has not been sent yet.' : `${unsent} chat messages have not been sent yet.`,
      `If you log out now, ${unsent === 1 ? 'it is' : 'they are'} lost.`,
      [
        { text: 'Stay', role: 'cancel' },
        { text: 'Logout', role: 'destructive', onPress: () => void signOut({ atOnce: true, leaveApp }) },
      ],
    );
  }
  await store.dispatch(signOutAction);
  // The app may be gone at once, so what it remembers has to be written before.
  await persistor.flush();
  if (leaveApp && platformKind() === 'android') exitApp();
}
