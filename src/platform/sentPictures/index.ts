import type { SentPictures } from './types';

export type * from './types';

const CACHE = 'sent-pictures';

const keyOf = (name: string) => `/${encodeURIComponent(name)}`;

async function readWhole(reply: Response, onProgress: (part: number) => void): Promise<Blob> {
  const length = Number(reply.headers.get('Content-Length'));
  const reader = reply.body?.getReader();
  const pieces: BlobPart[] = [];
  let received = 0;
  for (let piece = await reader?.read(); piece?.value; piece = await reader?.read()) {
    pieces.push(piece.value);
    received += piece.value.length;
    if (length > 0) onProgress(Math.min(received / length, 1));
  }
  return new Blob(pieces, { type: reply.headers.get('Content-Type') ?? '' });
}

/** Counts how often they were forgotten: a picture that comes later belongs to nobody here any more. */
let forgotten = 0;

/** A browser keeps them in a store of its own. */
export const sentPictures: SentPictures = {
  async find(name) {
    const kept = await caches.open(CACHE).then((cache) => cache.match(keyOf(name)));
    return kept && URL.createObjectURL(await kept.blob());
  },
  async fetch(name, address, onProgress) {
    const begun = forgotten;
    try {
      const reply = await fetch(address, { credentials: 'omit' });
      if (reply.status !== 200) return undefined;
      const picture = await readWhole(reply, onProgress);
      if (begun !== forgotten) return undefined;
      await (await caches.open(CACHE)).put(keyOf(name), new Response(picture));
      return URL.createObjectURL(picture);
    } catch {
      return undefined;
    }
  },
  async clear() {
    forgotten += 1;
    await caches.delete(CACHE);
  },
};
