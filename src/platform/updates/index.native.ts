import * as Updates from 'expo-updates';
import { AppState } from 'react-native';

/** Looks for newer scripts at the start and takes them when the app next goes to the background. */
export function watchForUpdates(onError: (error: unknown) => void) {
  if (!Updates.isEnabled) return;
  const update = async () => {
    const { isAvailable } = await Updates.checkForUpdateAsync();
    if (!isAvailable) return;
    await Updates.fetchUpdateAsync();
    const subscription = AppState.addEventListener('change', (state) => {
      if (state !== 'background') return;
      subscription.remove();
      Updates.reloadAsync().catch(onError);
    });
  };
  update().catch(onError);
}
