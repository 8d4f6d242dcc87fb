import { setAudioModeAsync } from 'expo-audio';

let records = false;

/** The app has one mode for all its sound. Whatever isn't named the phone takes back: an iPhone ends a recording. */
const setMode = (interruptionMode: 'doNotMix' | 'mixWithOthers') =>
  setAudioModeAsync({
    allowsRecording: records,
    playsInSilentMode: true,
    shouldPlayInBackground: true,
    interruptionMode,
  });

export const allowPlaying = () => setMode('doNotMix');

export function allowRecording(allowed: boolean) {
  records = allowed;
  return setMode('mixWithOthers');
}
