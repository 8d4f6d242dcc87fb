import type { Tone } from '../files';

/** The sounds of the meditations, of half a minute to five; each has a melody and a pace of its own. */
export const tracks: Partial<Record<string, Tone>> = {
  'grounding-technique': { seconds: 180, breath: 6, notes: [110, 110, 131] },
  'midnight-panic': { seconds: 300, breath: 8, notes: [98, 87] },
  'monday-meditation': { seconds: 30, breath: 3, notes: [196, 220, 247, 220] },
  'gratitude-meditation': { seconds: 120, breath: 5, notes: [165, 196, 165, 131] },
  'affirmation-meditation': { seconds: 90, breath: 4, notes: [262, 196] },
  'self-acceptance-meditation': { seconds: 240, breath: 7, notes: [147, 175, 147, 131] },
};
