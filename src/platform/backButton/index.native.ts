import { BackHandler } from 'react-native';

/** Asks for the phone's back key, the newest first, until one has decided. Returns what ends it. */
export function onBack(decide: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', decide);
  return () => subscription.remove();
}

/** The phone itself presses its key. */
export const pressBack = () => false;
