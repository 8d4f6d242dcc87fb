import { libraryKey } from './library';
import type { MeditationItem, MeditationTrack } from '../records/media';

/** The meditation that the page shows, and the one that the player has. */
interface Listening {
  shown: number;
  active: number;
  /** Whether something is heard, or about to be. */
  playing: boolean;
}

export type Tap = 'play' | 'previous' | 'next' | { title: number };

export interface PlayerOrder {
  shown: number;
  /** Makes this one the player's; a player that plays goes on with it. */
  skipTo?: number;
  then?: 'play' | 'pause';
}

/** What a tap asks of the player. A title alone shows its meditation; everything else is about the shown one. */
export function orderOf({ shown, active, playing }: Listening, tap: Tap): PlayerOrder {
  if (typeof tap === 'object') return { shown: tap.title };
  if (tap !== 'play') {
    const beside = shown + (tap === 'next' ? 1 : -1);
    return { shown: beside, skipTo: beside };
  }
  if (shown !== active) return { shown, skipTo: shown, then: 'play' };
  return { shown, then: playing ? 'pause' : 'play' };
}

/** "1:30", rounded up to whole seconds. */
export function playingTime(seconds: number): string {
  const whole = Math.ceil(seconds);
  return `${Math.floor(whole / 60)}:${String(whole % 60).padStart(2, '0')}`;
}

const voiceKey = (name = '') => libraryKey(name.trim());

const minutesOf = ({ time = '' }: MeditationTrack) => Number.parseInt(time.split(':')[0]?.trim() ?? '', 10);

type Content = NonNullable<MeditationItem['content']>;

/** The tracks of a meditation by their narrators, the shorter ones first. Voices that nobody has named are left out. */
export function tracksByVoice(content: Content = [], narrators: readonly string[]) {
  return narrators
    .map((narrator) => ({
      narrator,
      tracks: content
        .filter(({ track }) => {
          const first = narrators.find((name) => voiceKey(name) === voiceKey(track?.oratorName));
          return first === narrator;
        })
        .toSorted((one, other) => minutesOf(one.track ?? {}) - minutesOf(other.track ?? {}) || 0),
    }))
    .filter(({ tracks }) => tracks.length > 0);
}

/** "5 min" for "05:00", "30 secs" for "00:30". */
export function lengthLabel({ time = '' }: MeditationTrack): string {
  const [minutes = '', seconds = ''] = time.split(':').map((part) => part.trim());
  const short = minutes === '00';
  const unit = short ? 'secs' : time.includes('min') ? '' : 'min';
  return `${(short ? seconds : minutes).replace(/^0+/, '')} ${unit}`.trim();
}
