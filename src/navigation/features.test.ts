import { routeFiles } from './routeFiles';

test('no two features declare one route', () => {
  const names = routeFiles.flatMap((file) => Object.values(file)).flatMap((catalogue) => Object.keys(catalogue));
  expect(names.filter((name, place) => names.indexOf(name) !== place)).toEqual([]);
});
