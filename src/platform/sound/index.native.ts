import { createAudioPlayer } from 'expo-audio';
import type { AudioPlayer } from 'expo-audio';
import { Platform } from 'react-native';
import { allowPlaying } from './mode';
import { soundQueue } from './queue';
import type { Report, Speaker } from './types';

export type * from './types';

const SECOND = 1000;

/** The phone's player shows play and pause on the lock screen and goes on in the background. */
function phoneSpeaker(report: Report): Speaker {
  let player: AudioPlayer | undefined;
  let wanted = false;

  const playerOf = (url: string) => {
    // A moment after each pause or end an iPhone would else take the sound away from the next track or a film.
    const made = createAudioPlayer(url, { updateInterval: SECOND, keepAudioSessionActive: true });
    made.addListener('playbackStatusUpdate', ({ error, didJustFinish, playing, isLoaded, isBuffering, ...status }) => {
      if (made !== player) return;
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
    return made;
  };

  const release = () => {
    const ended = player;
    player = undefined;
    wanted = false;
    if (!ended) return;
    ended.pause();
    ended.clearLockScreenControls();
    // A player that is only paused keeps its track, and a lock screen that is slow to show it can still start it.
    ended.remove();
    ended.release();
  };

  return {
    load({ url, title, artist }) {
      // Neither phone takes a track without an address.
      if (!url) return release();
      void allowPlaying();
      if (!player) {
        player = playerOf(url);
        return player.setActiveForLockScreen(true, { title, artist });
      }
      // An iPhone that plays starts the next track by itself, also when it is no longer wanted by then.
      if (Platform.OS === 'ios') player.pause();
      player.replace(url);
      player.updateLockScreenMetadata({ title, artist });
    },
    play() {
      if (!player) return report({ status: 'failed' });
      wanted = true;
      player.play();
    },
    pause() {
      wanted = false;
      player?.pause();
    },
    seek: (seconds) => void player?.seekTo(seconds),
    release,
  };
}

export const sound = soundQueue(phoneSpeaker);
