import { createAudioPlayer, setAudioModeAsync } from 'expo-audio';
import { soundQueue } from './queue';
import type { Report, Speaker } from './types';

export type * from './types';

const SECOND = 1000;

/** The phone's player shows play and pause on the lock screen and goes on in the background. */
function phoneSpeaker(report: Report): Speaker {
  const player = createAudioPlayer(null, { updateInterval: SECOND });
  let wanted = false;
  player.addListener('playbackStatusUpdate', ({ error, didJustFinish, playing, isLoaded, isBuffering, ...status }) => {
    if (error) return report({ status: 'failed' });
    if (didJustFinish) return report({ status: 'ended' });
    const waiting = wanted && (isBuffering || !isLoaded);
    // What neither this queue nor the network has stopped was stopped on the lock screen or by a call.
    wanted = playing || waiting;
    report({
      status: playing ? 'playing' : waiting ? 'waiting' : 'paused',
      seconds: status.currentTime,
      duration: status.duration,
    });
  });
  return {
    load({ url, title, artist }) {
      void setAudioModeAsync({
        playsInSilentMode: true,
        shouldPlayInBackground: true,
        interruptionMode: 'doNotMix',
        allowsRecording: false,
      });
      player.replace(url);
      player.setActiveForLockScreen(true, { title, artist });
    },
    play() {
      wanted = true;
      player.play();
    },
    pause() {
      wanted = false;
      player.pause();
    },
    seek: (seconds) => void player.seekTo(seconds),
    release() {
      wanted = false;
      player.pause();
      player.clearLockScreenControls();
    },
  };
}

export const sound = soundQueue(phoneSpeaker);
