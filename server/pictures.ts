import { drawings } from './data/pictures';
import { entryIn } from './service';

/** A picture of the demo content as SVG; nothing when there is none of this name. */
export function picture(name: string): string | undefined {
  const drawing = entryIn(drawings, name);
  if (!drawing) return undefined;
  const { from, to, shapes, height = 160, words, square = false } = drawing;
  const text = words
    ? `<text x="160" y="136" text-anchor="middle" font-family="sans-serif" font-weight="700" font-size="15" fill="#fff">${words}</text>`
    : '';
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${square ? '80 10 160 150' : `0 0 320 ${height}`}" preserveAspectRatio="xMidYMid slice"><defs><linearGradient id="g" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs><rect width="320" height="${height}" fill="url(#g)"/>${shapes}${text}</svg>`;
}
