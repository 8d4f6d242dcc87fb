import { useSyncExternalStore } from 'react';
import { sound } from '@/platform/sound';
import type { SoundState } from '@/platform/sound';

/** Follows one thing about the sound that is heard, such as whether it is this note's. */
export const useSound = <Value extends string | number | boolean | undefined>(read: (state: SoundState) => Value) =>
  useSyncExternalStore(sound.subscribe, () => read(sound.state()));
