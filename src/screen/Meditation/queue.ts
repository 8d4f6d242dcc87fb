import { sound } from '@/platform/sound';
import type { MeditationItem } from '@/services/records';
import { store } from '@/store';

/** Puts meditations at the end of the player's queue; after the last the first follows. */
export function addTracks(meditations: readonly MeditationItem[]) {
  sound.add(
    meditations.map(({ meditation }, place) => ({
      id: String(place),
      url: meditation?.track?.url ?? '',
      title: meditation?.name ?? '',
      artist: meditation?.track?.oratorName ?? '',
    })),
    { repeat: true },
  );
}

/** Fills an empty queue with the whole library, so that both have the same order. */
export function fillQueue() {
  if (sound.state().tracks.length === 0) addTracks(store.getState().videoLibrary.audioLibraryData);
}
