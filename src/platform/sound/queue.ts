import type { Remote, Report, SoundQueue, SoundState, Speaker } from './types';

const silence: SoundState = { tracks: [], position: 0, status: 'empty', seconds: 0, duration: 0 };

/** The queue in front of a speaker, which is made when the first track is wanted. */
export function soundQueue(makeSpeaker: (report: Report, remote: Remote) => Speaker): SoundQueue {
  let state = silence;
  let repeats = false;
  /** Whether the speaker has the active track. */
  let loaded = false;
  let speaker: Speaker | undefined;
  const listeners = new Set<() => void>();

  const change = (part: Partial<SoundState>) => {
    state = { ...state, ...part };
    listeners.forEach((listener) => listener());
  };

  const report: Report = (part) => {
    if (!loaded) return;
    if (part.status === 'ended') return finish();
    // A player that has ended or failed also says that it stands still.
    const settled = part.status === 'paused' && (state.status === 'ended' || state.status === 'failed');
    change(settled ? { ...part, status: state.status } : part);
  };

  const load = () => {
    const track = state.tracks[state.position];
    if (!track) return;
    speaker ??= makeSpeaker(report, remote);
    loaded = true;
    speaker.load(track, state.tracks.length > 1);
  };

  const play = () => {
    if (state.tracks.length === 0) return;
    if (!loaded || state.status === 'failed') load();
    else if (state.status === 'ended') speaker?.seek(0);
    change({ status: 'waiting' });
    speaker?.play();
  };

  const pause = () => {
    if (!loaded) return;
    speaker?.pause();
    if (state.status === 'playing' || state.status === 'waiting') change({ status: 'paused' });
  };

  const skipTo = (position: number) => {
    if (!state.tracks[position]) return false;
    const goesOn = state.status === 'playing' || state.status === 'waiting';
    change({ position, seconds: 0, duration: 0, status: 'paused' });
    load();
    if (goesOn) play();
    return true;
  };

  const finish = () => {
    const next = state.position + 1;
    const following = next < state.tracks.length ? next : repeats ? 0 : undefined;
    if (following === undefined) return change({ status: 'ended', seconds: state.duration });
    change({ status: 'playing' });
    skipTo(following);
  };

  const seek = (seconds: number) => {
    if (!loaded) return;
    speaker?.seek(seconds);
    change({ seconds });
  };

  const beside = (step: number) => () => {
    const { length } = state.tracks;
    if (length > 0) skipTo((state.position + step + length) % length);
  };
  const remote: Remote = { play, pause, seek, next: beside(1), previous: beside(-1) };

  return {
    state: () => state,
    subscribe(listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    add(tracks, { repeat = false } = {}) {
      if (tracks.length === 0) return;
      repeats = repeat;
      change({
        tracks: [...state.tracks, ...tracks],
        status: state.status === 'empty' ? 'paused' : state.status,
      });
    },
    skipTo,
    play,
    pause,
    seek,
    reset() {
      loaded = false;
      repeats = false;
      speaker?.release();
      change(silence);
    },
  };
}
