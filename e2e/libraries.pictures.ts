import type { Page } from '@playwright/test';
import { people } from './harness';
import { photographAll, press } from './photographAll';
import type { Screen, Way } from './photographAll';

const library = (...names: (string | RegExp)[]) => press('Libraries', ...names);
const yoga = (...names: (string | RegExp)[]) => library('Yoga / Exercise', ...names);

const after =
  (...ways: Way[]): Way =>
  async (page: Page) => {
    for (const way of ways) await way(page);
  };

const fillSearch =
  (text: string): Way =>
  (page) =>
    page.getByRole('textbox', { name: 'Search' }).fill(text);

const check =
  (...names: string[]): Way =>
  async (page) => {
    for (const name of names) await page.getByRole('checkbox', { name }).click();
  };

const favourites = after(
  yoga('Yoga', /^Standing/, 'Tadasana, Basic', 'Add to your favourites', 'Back'),
  press('Vrikshasana, Intermediate', 'Add to your favourites', 'Back', 'Back', 'Back'),
);

const screens: Record<string, Screen> = {
  libraries: { mobile: people.asha, way: library() },
  'libraries-indigo': { mobile: '9000000202', way: library() },
  'library-landing': { mobile: people.asha, way: favourites },
  'library-types': { mobile: people.asha, way: yoga('Yoga') },
  'library-types-womens-health': { mobile: people.asha, way: library("Women's Health") },
  'library-list': { mobile: people.asha, way: yoga('Exercise', /^Main Workout/) },
  'library-film': { mobile: people.asha, way: yoga('Yoga', /^Standing/, 'Virabhadrasana, Intermediate') },
  'library-film-warning': {
    mobile: people.asha,
    way: yoga('Yoga', /^Standing/, 'Virabhadrasana, Intermediate', 'Play Virabhadrasana'),
  },
  'library-film-playing': {
    mobile: people.asha,
    way: yoga('Yoga', /^Standing/, 'Trikonasana, Advanced', 'Play Trikonasana', 'Continue'),
  },
  'library-search': { mobile: people.asha, way: after(yoga('Search the library'), fillSearch('warm')) },
  'library-search-empty': { mobile: people.asha, way: after(yoga('Search the library'), fillSearch('zzz')) },
  'library-filter': {
    mobile: people.asha,
    way: after(yoga('Search the library', 'Filter'), check('Basic', 'Knee', 'Standing')),
  },
  'library-question': { mobile: people.asha, way: yoga(/^When should I not/) },
  'library-recipe': { mobile: people.asha, way: library('Healthy Bites', /^Soups/, 'Lentil soup, Basic') },
  'library-womens-health-film': {
    mobile: people.asha,
    way: library("Women's Health", /^PCOS and Workouts/, /^Strength/),
  },
  'health-tv': { mobile: people.asha, way: library('Health TV') },
  meditations: { mobile: people.asha, way: library('Meditation') },
  'meditation-playing': { mobile: people.asha, way: library('Meditation', 'Midnight Panic', 'Play') },
  'meditation-indigo': { mobile: '9000000202', way: library('Meditation', 'Self Acceptance Meditation') },
};

photographAll(screens);
