import { scaledSize } from './appWindow';

test.each([
  [375, 812, 18, 18],
  [360, 640, 16, 14],
  [360, 640, 14, 12],
  [360, 640, 24, 21],
  [411, 891, 16, 18],
  [411, 891, 14, 15],
])('in a window of %s by %s a text of %s is drawn at %s', (width, height, size, drawn) => {
  expect(scaledSize(size, { width, height })).toBe(drawn);
});
