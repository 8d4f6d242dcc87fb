import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

/** Keeps the screen on, or lets it go dark again. */
export function keepAwake(awake: boolean) {
  (awake ? activateKeepAwakeAsync() : deactivateKeepAwake()).catch(() => undefined);
}
