/*
 * Checks how library films are filtered, matched with similar ones and compared by text. Most
 * cases turn on where letter case and blanks count and where they don't.
 */
import * as library from './library';
import type { VideoLibraryItem } from '../records/media';

const film = (name: string | undefined, level: string, type: string, part: string, domainClass = 'Yoga') =>
  ({ name, fitness: { name, level, movementClass: [type], exerciseTypes: [part], domainClass } }) as VideoLibraryItem;

/**
 * Spellings differ on purpose, and the repeated Tree and the two nameless films show which repeats
 * are dropped.
 */
const films = [
  film('Tree', 'Basic', 'Standing', 'Legs'),
  film('Cobra', ' pro', 'Backwardbend', 'Upperback'),
  film('Bridge', 'BASIC', 'Supine', 'Core'),
  film('Tree', 'basic', 'Standing', 'Legs'),
  film(undefined, 'basic', 'Supine', 'Legs'),
  film(undefined, 'basic', 'Supine', 'Legs'),
  { name: 'Nothing known' },
];
const none = { levels: [], bodyParts: [], types: [] };

// For basic and Legs, both Trees and both nameless films fit, while Bridge fails on Core. The
// second Tree then goes as a repeated name.
test.each<[string, Partial<library.VideoFilterChoices>, (string | undefined)[]]>([
  ['one value', { levels: ['pro'] }, ['Cobra']],
  ['any of a group', { types: ['Backward bend', 'Standing'] }, ['Tree', 'Cobra']],
  [
    'all groups together; only names that are there repeat',
    { levels: ['basic'], bodyParts: ['Legs'] },
    ['Tree', undefined, undefined],
  ],
  ['a group that fits nothing is left out', { levels: ['pro'], bodyParts: ['Knee'] }, ['Cobra']],
  ['nothing fits', { bodyParts: ['Knee'] }, []],
  ['no choice', {}, []],
])('filter: %s', (_, choices, found) => {
  expect(library.filterFilms(films, { ...none, ...choices }).map(({ name }) => name)).toEqual(found);
});

// Just the first blank is removed, so "Basics of PCOS" becomes "basicsof pcos" and still differs.
test.each([
  ['Backward bend', 'BACKWARDBEND', true],
  ['Basics of PCOS', 'BasicsofPCOS', false],
  ['Core', undefined, false],
  ['', '', false],
])('"%s" and "%s" are the same: %s', (one, other, same) => expect(library.looselyEqual(one, other)).toBe(same));

test('levels of talks are compared more strictly', () => {
  // Losing its first blank leaves "pro " with the one at its end, which matches no level.
  expect(['Inter mediate', ' Pro ', 'expert'].map(library.levelOf)).toEqual(['intermediate', undefined, undefined]);
  expect(['Inter mediate', ' Pro ', 'expert'].map(library.levelOfTalk)).toEqual([undefined, 'pro', undefined]);
});

test('similar films are compared exactly, the heading above them loosely', () => {
  const { similar, headed } = library.similarFilms(
    [film('Tree', 'basic', 'Standing', ''), film('Hill', 'basic', 'standing', '')],
    film('Tree', 'basic', 'Standing', ''),
  );
  // Hill's "standing" isn't exactly "Standing", and Tree is left out by its own name. Compared
  // loosely both count, and two are enough for the heading.
  expect([similar.length, headed]).toEqual([0, true]);
  expect(library.benefitsOf(film('x', '', '', 'Upperback'))).toEqual(['Upper back']);
});
