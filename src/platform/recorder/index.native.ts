import { AudioModule, RecordingPresets, requestRecordingPermissionsAsync } from 'expo-audio';
import type { AudioRecorder } from 'expo-audio';
import { PermissionsAndroid, Platform } from 'react-native';
import type { Permission } from 'react-native';
import { inTurn } from '../permissions/inTurn';
import { allowRecording } from '../sound/mode';
import type { Beginning, Recording } from './types';

export type * from './types';

const TENTH = 100;

const microphone = 'android.permission.RECORD_AUDIO';

/** Older versions of Android also want to be asked for the files. */
async function allowed(): Promise<boolean> {
  if (Platform.OS !== 'android') return (await inTurn(requestRecordingPermissionsAsync)).granted;
  const asked: Permission[] =
    Platform.Version >= 33
      ? [microphone, 'android.permission.READ_MEDIA_AUDIO']
      : [microphone, 'android.permission.WRITE_EXTERNAL_STORAGE', 'android.permission.READ_EXTERNAL_STORAGE'];
  const answers = await inTurn(() => PermissionsAndroid.requestMultiple(asked));
  const needed = Platform.Version >= 33 ? [microphone] : asked;
  return needed.every((name) => answers[name as Permission] === 'granted');
}

const { ios, android, extension, sampleRate, numberOfChannels, bitRate } = RecordingPresets.HIGH_QUALITY!;
const common = { extension, sampleRate, numberOfChannels, bitRate, isMeteringEnabled: false };

/** AAC on both phones; Android writes it as a stream that plays under the name of MP3. */
const settings =
  Platform.OS === 'android'
    ? { ...common, ...android, extension: '.mp3', outputFormat: 'aac_adts', audioSource: 'mic' }
    : { ...common, ...ios };

const [ending, type] = Platform.OS === 'android' ? ['mp3', 'audio/mpeg'] : ['m4a', 'audio/mp4'];

/** Begins a recording and tells ten times a second how many milliseconds it has. */
export function record(onTime: (milliseconds: number) => void): Recording {
  let stopped = false;
  let recorder: AudioRecorder | undefined;
  let clock: ReturnType<typeof setInterval> | undefined;

  const begin = async (): Promise<Beginning> => {
    const isAllowed = await allowed();
    if (stopped) return 'ended';
    if (!isAllowed) return 'refused';
    await allowRecording(true);
    const running = new AudioModule.AudioRecorder(settings as object);
    try {
      await running.prepareToRecordAsync();
      if (!stopped) {
        running.record();
        recorder = running;
        clock = setInterval(() => onTime(running.getStatus().durationMillis), TENTH);
        return 'recording';
      }
    } catch {
      // Such as during a call.
    }
    running.release();
    await allowRecording(false);
    return stopped ? 'ended' : 'unavailable';
  };

  return {
    started: begin().catch(() => (stopped ? 'ended' : 'unavailable')),
    async stop() {
      stopped = true;
      clearInterval(clock);
      const ended = recorder;
      recorder = undefined;
      if (!ended) return undefined;
      await ended.stop();
      const path = ended.uri;
      ended.release();
      await allowRecording(false);
      return path ? { path, name: `voicenote${Date.now()}.${ending}`, type } : undefined;
    },
  };
}
