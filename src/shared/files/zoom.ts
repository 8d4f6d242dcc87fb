/** Where a picture lies: so much larger than at rest, and moved so far from the middle. */
export interface Place {
  scale: number;
  x: number;
  y: number;
}

interface Point {
  x: number;
  y: number;
}

interface Size {
  width: number;
  height: number;
}

/** The fingers on a picture, and where it lay when they came. */
export interface Hold {
  fingers: Point[];
  place: Place;
}

export const atRest: Place = { scale: 1, x: 0, y: 0 };

const LARGEST = 5;

const between = (value: number, least: number, most: number) => Math.min(Math.max(value, least), most);

/** Never smaller than its area, and never pulled out of it. */
function within({ scale, x, y }: Place, { width, height }: Size): Place {
  const size = between(scale, 1, LARGEST);
  const [wide, high] = [((size - 1) * width) / 2, ((size - 1) * height) / 2];
  return { scale: size, x: between(x, -wide, wide), y: between(y, -high, high) };
}

/** What fingers mean together: their middle and how far apart they are. */
export function heldBy([first = { x: 0, y: 0 }, second]: Point[]) {
  if (!second) return { ...first, span: 0 };
  return {
    x: (first.x + second.x) / 2,
    y: (first.y + second.y) / 2,
    span: Math.hypot(second.x - first.x, second.y - first.y),
  };
}

/** Where the picture lies once its fingers have moved. */
export function moved({ fingers, place }: Hold, now: ReturnType<typeof heldBy>, size: Size): Place {
  const start = heldBy(fingers);
  const grown = start.span > 0 && now.span > 0 ? now.span / start.span : 1;
  const scale = between(place.scale * grown, 1, LARGEST);
  const ratio = scale / place.scale;
  return within({ scale, x: place.x * ratio + now.x - start.x, y: place.y * ratio + now.y - start.y }, size);
}

/** The same part of the picture stays in the middle. */
export const zoomedAt = (place: Place, scale: number, size: Size): Place => {
  const next = between(scale, 1, LARGEST);
  const ratio = next / place.scale;
  return within({ scale: next, x: place.x * ratio, y: place.y * ratio }, size);
};
