import { forgetFiles } from '@/platform/files';
import { storage } from '@/platform/storage';
import { LEFT_TOKEN } from '@/services/device';
import { logErrorToConsole } from '@/services/errorLog';
import { persistor } from '@/store';

/** The stored copy of the session, and the word that messages for the person before may still come here. */
const kept = ['root', LEFT_TOKEN];

/**
 * Removes what earlier visits left on this device. The session is written anew in
 * place of its old copy, so that it is never missing, even if the app ends now.
 */
export async function clearAppData() {
  forgetFiles().catch(() => console.debug('Files of an earlier visit stay'));
  try {
    const keys = await storage.getAllKeys();
    await Promise.all(keys.filter((key) => !kept.includes(key)).map((key) => storage.removeItem(key)));
    await persistor.flush();
  } catch (error) {
    logErrorToConsole(error, { id: null, screenName: 'Auth', functionClass: 'clearAppData' });
  }
}
