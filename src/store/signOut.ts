import { exitApp, platformKind } from '@/platform/device';
import { persistor, store } from '.';
import { signOutAction } from './actions/signOutAction';

interface SignOutSteps {
  /** Closes the app afterwards, on Android, where people expect it. */
  leaveApp?: boolean;
}

/** Signs out. Nothing of the person stays on the phone, and the choice of a place shows next. */
export async function signOut({ leaveApp = false }: SignOutSteps = {}): Promise<void> {
  await store.dispatch(signOutAction);
  // The app may be gone at once, so what it remembers has to be written before.
  await persistor.flush();
  if (leaveApp && platformKind() === 'android') exitApp();
}
