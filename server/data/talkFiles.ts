/*
 * Offers the files of the demo conversations by plain name, each with its type and a function for
 * its bytes, so nothing is read or made until a file is asked for. Pictures and video are borrowed
 * from the exercise films.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { breathingTone, pdf } from '../files';

/**
 * Reads from disk at each call and throws when the file is missing.
 */
const film = (name: string) => readFileSync(join(__dirname, '..', 'content', 'films', name));

/** What the demo people have sent each other, by the names of the files. */
export const talkFiles: Partial<Record<string, { type: string; content: () => Buffer }>> = {
  'walk.jpg': { type: 'image/jpeg', content: () => film('march.jpg') },
  'lunch.jpg': { type: 'image/jpeg', content: () => film('bowl.jpg') },
  'walking.mp4': { type: 'video/mp4', content: () => film('march.mp4') },
  'audiofile.wav': { type: 'audio/wav', content: breathingTone },
  'Diet plan.pdf': {
    type: 'application/pdf',
    content: () =>
      pdf('Diet plan', [
        'Breakfast: two idlis with sambar, no sugar in the tea.',
        'Lunch: half a katori of rice, two of dal, and a salad.',
        'Dinner: two chapatis with vegetables, before eight.',
      ]),
  },
};
