import { soundQueue } from './queue';
import type { Remote, Report, Speaker } from './types';

export type * from './types';

/** One element plays everything; the browser shows its track on lock screens and obeys media keys. */
function browserSpeaker(report: Report, remote: Remote): Speaker {
  const audio = new Audio();
  const known = (seconds: number) => (Number.isFinite(seconds) ? seconds : 0);
  audio.onplaying = () => report({ status: 'playing' });
  audio.onwaiting = () => !audio.paused && report({ status: 'waiting' });
  // An element pauses just before it ends, and when it is given another sound.
  audio.onpause = () => !audio.ended && audio.paused && report({ status: 'paused' });
  audio.ontimeupdate = () => report({ seconds: audio.currentTime });
  audio.ondurationchange = () => report({ duration: known(audio.duration) });
  audio.onended = () => report({ status: 'ended' });
  audio.onerror = () => audio.hasAttribute('src') && report({ status: 'failed' });

  const session = 'mediaSession' in navigator ? navigator.mediaSession : undefined;
  const obey = (hasNeighbours: boolean | undefined) => {
    const shown = hasNeighbours !== undefined;
    session?.setActionHandler('play', shown ? remote.play : null);
    session?.setActionHandler('pause', shown ? remote.pause : null);
    session?.setActionHandler('seekto', shown ? ({ seekTime }) => remote.seek(seekTime ?? 0) : null);
    session?.setActionHandler('nexttrack', hasNeighbours ? remote.next : null);
    session?.setActionHandler('previoustrack', hasNeighbours ? remote.previous : null);
  };

  return {
    load({ url, title, artist }, hasNeighbours) {
      audio.src = url;
      if (session) session.metadata = new MediaMetadata({ title, artist });
      obey(hasNeighbours);
    },
    play() {
      // A browser that wants a tap first refuses; another sound in between ends the wait for this one.
      audio.play().catch((error: DOMException) => {
        if (error.name === 'NotAllowedError') report({ status: 'paused' });
      });
    },
    pause: () => audio.pause(),
    seek(seconds) {
      audio.currentTime = seconds;
    },
    release() {
      audio.pause();
      audio.removeAttribute('src');
      audio.load();
      if (session) session.metadata = null;
      obey(undefined);
    },
  };
}

export const sound = soundQueue(browserSpeaker);
