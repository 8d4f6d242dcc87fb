import { wayFromFinger } from './awayFromFinger';

test.each([
  ['beside the buttons', 300, 250, 812, 0],
  ['on a button', 500, 250, 812, 113],
  ['on a button, without room below', 420, 300, 568, -22],
  ['on a button of a card as high as the screen', 500, 540, 568, -6],
])('a finger %s', (_, pressed, height, screen, way) => {
  const y = (screen - height) / 2;
  expect(wayFromFinger({ y, height }, pressed, screen)).toBe(way);
});
