import { rankedSearch } from './rankedSearch';

const names = ['Kavya Shetty', 'Rasha', 'Grace Asha', 'ASHA', 'Asha Raman', 'asha', 'Ásha'];

test.each([
  ['asha', ['asha', 'ASHA', 'Asha Raman', 'Grace Asha', 'Rasha']],
  ['shetty', ['Kavya Shetty']],
  ['zz', []],
])('"%s" finds the best matches first', (text, found) => {
  expect(rankedSearch(names, text, (name) => [name])).toEqual(found);
});

test('a match in the name goes before an equal one in what else belongs to the item', () => {
  const films = [
    { name: 'Cobra', kinds: ['Warm Up'] },
    { name: 'Warm bath', kinds: ['Rest'] },
    { name: 'Lukewarm', kinds: [] },
    { name: 'Nothing', kinds: ['Rest'] },
  ];
  const found = rankedSearch(films, 'warm', ({ name, kinds }) => [name, ...kinds]);
  expect(found.map(({ name }) => name)).toEqual(['Warm bath', 'Cobra', 'Lukewarm']);
  expect(rankedSearch(films, '', ({ name }) => [name]).map(({ name }) => name)).toEqual([
    'Cobra',
    'Lukewarm',
    'Nothing',
    'Warm bath',
  ]);
});
