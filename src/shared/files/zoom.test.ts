/*
 * Checks the arithmetic of pinching and dragging on an area of 300 by 600, without drawing
 * anything.
 */
import { atRest, heldBy, moved, zoomedAt } from './zoom';

const size = { width: 300, height: 600 };
const pinch = (from: number, to: number) =>
  moved(
    {
      fingers: [
        { x: 0, y: 0 },
        { x: from, y: 0 },
      ],
      place: atRest,
    },
    heldBy([
      { x: 0, y: 0 },
      { x: to, y: 0 },
    ]),
    size,
  );

test('two fingers make a picture larger, up to a limit, and never smaller than its area', () => {
  // The middle of the fingers goes from 50 to 100, which gives the x of 50.
  expect(pinch(100, 200)).toEqual({ scale: 2, x: 50, y: 0 });
  expect(pinch(100, 5000).scale).toBe(5);
  expect(pinch(100, 20).scale).toBe(1);
});

test('a picture is moved as far as it reaches beyond its area', () => {
  const hold = { fingers: [{ x: 10, y: 10 }], place: zoomedAt(atRest, 2, size) };
  expect(moved(hold, heldBy([{ x: 30, y: 0 }]), size)).toEqual({ scale: 2, x: 20, y: -10 });
  // At scale 2 the picture reaches 150 beyond each side and 300 beyond top and bottom.
  expect(moved(hold, heldBy([{ x: 900, y: -900 }]), size)).toEqual({ scale: 2, x: 150, y: -300 });
  expect(moved({ ...hold, place: atRest }, heldBy([{ x: 90, y: 90 }]), size)).toEqual(atRest);
});
