import { scaledSize } from './appWindow';

test.each([
  [320, 568, 16, 15],
  [683, 384, 16, 18],
])('in a browser of %s by %s a text of %s is no smaller than %s', (width, height, size, least) => {
  expect(scaledSize(size, { width, height }, true)).toBe(least);
});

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
