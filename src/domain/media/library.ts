import type { VideoLibraryItem } from '../records/media';

/** Library texts are the same when they differ in letter case and in their first blank alone. */
export const libraryKey = (text: string) => text.replace(' ', '').toLowerCase();

/** A missing text is the same as nothing. */
export const looselyEqual = (one: string | null | undefined, other: string | null | undefined): boolean =>
  Boolean(one && other) && libraryKey(one ?? '') === libraryKey(other ?? '');

export type LibraryDomain = 'yoga' | 'isometric' | 'recipe' | 'pcos' | 'health-tv';

/** `index` says where the list page begins its row of types. */
export interface LibraryType {
  index: number;
  name: string;
}

const typesOf = (names: readonly string[], indexes?: readonly number[]): LibraryType[] =>
  names.map((name, place) => ({ index: indexes?.[place] ?? place, name }));

export const yogaTypes = typesOf(['Standing', 'Sitting', 'Supine', 'Backward bend', 'Forward bend'], [0, 1, 2, 4, 5]);
export const isometricTypes = typesOf(['Warm Up', 'Main Workout', 'Cool Down']);
export const recipeTypes = typesOf([
  'Herbal Infusions',
  'Smoothies',
  'Soups',
  'Salads',
  'Breakfast',
  'Main Course',
  'Snacks',
  'Desserts',
]);
export const pcosTypes = typesOf(['Basics of PCOS', 'PCOS and Diet', 'PCOS and Workouts', 'PCOS and Wellness']);
export const filterTypeList = typesOf([...yogaTypes, ...isometricTypes].map(({ name }) => name));

interface DomainFacts {
  title: string;
  types: readonly LibraryType[];
  /** What its films are called, after a number. */
  word: string;
  /** Stands under the title after the number of types. */
  typesWord?: string;
  /** Whether its films have a page of their own and can be searched; others play at once. */
  hasPages: boolean;
}

const domains: Partial<Record<string, DomainFacts>> = {
  yoga: { title: 'Yoga', types: yogaTypes, word: 'Asanas', typesWord: 'Classes of Asanas', hasPages: true },
  isometric: {
    title: 'Exercise',
    types: isometricTypes,
    word: 'Exercises',
    typesWord: 'Types of Exercises',
    hasPages: true,
  },
  recipe: { title: 'Healthy Bites', types: recipeTypes, word: 'Videos', hasPages: false },
};

const womensHealth: DomainFacts = { title: "Women's Health", types: pcosTypes, word: 'Videos', hasPages: false };

export const domainFacts = (domain: string | undefined) => domains[domain ?? ''] ?? womensHealth;

/** The films of a domain and a type, in the library's order. */
export const filmsOfType = (
  library: readonly VideoLibraryItem[],
  domain: string | undefined,
  type: string | undefined,
) =>
  library.filter(
    ({ fitness }) => looselyEqual(fitness?.domainClass, domain) && looselyEqual(fitness?.movementClass?.[0], type),
  );

export const levels = ['basic', 'intermediate', 'advanced', 'pro'] as const;
export type Level = (typeof levels)[number];

/** The level that a text names. */
export const levelOf = (text: string | undefined) => levels.find((level) => looselyEqual(level, text));

/** Talks are stricter: only blanks around the word don't count. */
export const levelOfTalk = (text: string | undefined) => levels.find((level) => level === text?.trim().toLowerCase());

/** Parts of the body in the order of the film's page; "Head and neck" has no picture. */
export const bodyParts = [
  'Core',
  'Arms and shoulder',
  'Chest',
  'Bicep-tricep',
  'Calf and thighs',
  'Upper back',
  'Mid back',
  'Lower back',
  'Knee',
  'Pelvis',
  'Legs',
  'Buttocks',
] as const;

export type BodyPart = (typeof bodyParts)[number];

/** The same parts in the order of the filter. */
export const filteredBodyParts: readonly BodyPart[] = [
  'Core',
  'Knee',
  'Pelvis',
  'Legs',
  'Buttocks',
  'Arms and shoulder',
  'Chest',
  'Bicep-tricep',
  'Calf and thighs',
  'Upper back',
  'Mid back',
  'Lower back',
];

/** The parts of the body that a film is good for. */
export const benefitsOf = ({ fitness }: VideoLibraryItem) =>
  bodyParts.filter((part) => fitness?.exerciseTypes?.some((type) => looselyEqual(type, part)));

/** Films like this one, and whether there are enough of its kind to say so. */
export function similarFilms(library: readonly VideoLibraryItem[], { fitness: own }: VideoLibraryItem) {
  const type = own?.movementClass?.[0];
  const similar = library.filter(
    ({ fitness }) =>
      type !== undefined &&
      fitness?.movementClass?.[0] === type &&
      fitness.domainClass === own?.domainClass &&
      fitness.name !== own?.name,
  );
  const same = (one: string | undefined, other: string | undefined) => one === other || looselyEqual(one, other);
  const ofItsKind = library.filter(
    ({ fitness }) => same(fitness?.domainClass, own?.domainClass) && same(fitness?.movementClass?.[0], type),
  );
  return { similar, headed: ofItsKind.length > 1 };
}

export interface VideoFilterChoices {
  levels: readonly string[];
  bodyParts: readonly string[];
  types: readonly string[];
}

export const hasChoices = ({ levels: chosen, bodyParts: parts, types }: VideoFilterChoices) =>
  chosen.length + parts.length + types.length > 0;

/**
 * The films that fit the choices: any value of a group, and all groups together. A group that no
 * film fits is left out.
 */
export function filterFilms(library: readonly VideoLibraryItem[], choices: VideoFilterChoices): VideoLibraryItem[] {
  const chosen = (wanted: readonly string[], text: string | undefined) =>
    wanted.some((value) => looselyEqual(value, text));
  const matches = [
    library.filter(({ fitness }) => chosen(choices.levels, fitness?.level)),
    library.filter(({ fitness }) => fitness?.exerciseTypes?.some((part) => chosen(choices.bodyParts, part))),
    library.filter(({ fitness }) => chosen(choices.types, fitness?.movementClass?.[0])),
  ]
    .filter((group) => group.length > 0)
    .map((group) => new Set(group));
  if (matches.length === 0) return [];
  const names = new Set<string>();
  return library.filter((film) => {
    if (!matches.every((group) => group.has(film))) return false;
    if (!film.name) return true;
    const repeats = names.has(film.name);
    names.add(film.name);
    return !repeats;
  });
}
