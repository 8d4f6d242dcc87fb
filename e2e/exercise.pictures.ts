import type { Page } from '@playwright/test';
import { people } from './harness';
import { photographAll, press } from './photographAll';
import type { Screen, Way } from './photographAll';

const list = press('Daily plan', 'Fitness', /Brisk walk/);

const after =
  (...ways: Way[]): Way =>
  async (page: Page) => {
    for (const way of ways) await way(page);
  };

const screens: Record<string, Screen> = {
  'exercise-list': { mobile: people.asha, way: list },
  'exercise-list-indigo': { mobile: '9000000202', way: list },
  'exercise-counted': { mobile: people.asha, way: after(list, press('Play Chair squats')) },
  'exercise-notes': { mobile: people.asha, way: after(list, press('Play Chair squats', "Trainer's Notes")) },
  'exercise-timed': { mobile: people.asha, way: after(list, press('Play Marching on the spot')) },
  'exercise-without-film': { mobile: people.asha, way: after(list, press('Play Slow breathing')) },
  'exercise-rest': { mobile: people.asha, way: after(list, press('Play Chair squats', 'Done')) },
  'exercise-break': { mobile: people.asha, way: after(list, press('Play Marching on the spot', 'Done')) },
  'exercise-complete': { mobile: people.asha, way: after(list, press('Play Slow breathing', 'Done')) },
};

photographAll(screens);
