import { storage } from '@/platform/storage';
import { logErrorToConsole } from '@/services/errorLog';
import { persistor } from '@/store';

/** The stored copy of the session. */
const SESSION_KEY = 'root';

/**
 * Removes what earlier visits left on this device. The session is written anew in
 * place of its old copy, so that it is never missing, even if the app ends now.
 */
export async function clearAppData() {
  try {
    const keys = await storage.getAllKeys();
    await Promise.all(keys.filter((key) => key !== SESSION_KEY).map((key) => storage.removeItem(key)));
    await persistor.flush();
  } catch (error) {
    logErrorToConsole(error, { id: null, screenName: 'Auth', functionClass: 'clearAppData' });
  }
}
