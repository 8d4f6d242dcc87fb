/*
 * Checks over HTTP how sent files are recognised, named, refused and handed out again. Uploads go
 * out from a signed-in coach as hand-written multipart bodies, and the path of the answered
 * address is then fetched without signing in. The last two tests read fixed content for its byte
 * ranges and cache headers.
 */
import { people, signedIn, testServer } from './testing';

const server = testServer();

/** Sends a file as the attachment of a broadcast, which may be a picture or a PDF file. */
async function upload(name: string, type: string, data: Buffer) {
  const coach = await signedIn(server.app, people.coach);
  const head = `--end\r\nContent-Disposition: form-data; name="file"; filename="${name}"\r\nContent-Type: ${type}\r\n\r\n`;
  return coach({
    method: 'POST',
    url: '/microservice_v3/locker/broadcastAttachment?email=meera@tavo.example&type=broadcast',
    headers: { 'content-type': 'multipart/form-data; boundary=end' },
    payload: Buffer.concat([Buffer.from(head), data, Buffer.from('\r\n--end--\r\n')]),
  });
}

/**
 * As latin1, \x89 stays one byte; UTF-8 would make two of it, and the PNG beginning would not be
 * recognised.
 */
const png = Buffer.from('\x89PNG\r\n\x1a\n and what follows', 'latin1');
const jpeg = Buffer.from('\xff\xd8\xff\xe0 and what follows', 'latin1');

// The bytes decide: PNG data sent as photo.jpg comes back as photo.png. A fitting ending stays as
// written, as in scan.PDF, and a name without one gets jpg.
it.each([
  ['scan.PDF', 'application/pdf', Buffer.from('%PDF-1.4 …'), 'application/pdf', 'scan.PDF'],
  ['photo.jpg', 'image/jpeg', png, 'image/png', 'photo.png'],
  ['2026-01-31T08:00_my%20sugar.jpeg', 'image/jpg', jpeg, 'image/jpeg', '2026-01-31T08:00_my sugar.jpeg'],
  ['../../सूची', 'text/html', jpeg, 'image/jpeg', 'सूची.jpg'],
])('%s is kept for what it is', async (name, said, data, type, kept) => {
  const { pathname } = new URL((await upload(name, said, data)).body);
  expect(decodeURIComponent(pathname.split('/').at(-1) ?? '')).toBe(kept);
  const file = await server.app.inject(pathname);
  expect(file.rawPayload.equals(data)).toBe(true);
  expect(file.headers).toMatchObject({
    'content-type': type,
    'x-content-type-options': 'nosniff',
    'cache-control': 'no-store',
  });
});

it('takes no page in the clothes of a picture, no sound, and nothing too large', async () => {
  // The third begins as a true PNG, so only its size can refuse it.
  const statuses = [
    await upload('photo.png', 'image/png', Buffer.from('<script>')),
    await upload('note.mp3', 'audio/mpeg', Buffer.from('ID3 …')),
    await upload('photo.png', 'image/png', Buffer.concat([png, Buffer.alloc(21 * 1024 * 1024)])),
  ].map(({ statusCode }) => statusCode);
  expect(statuses).toEqual([400, 400, 413]);
});

// Positions count from 0, so the last of 240044 bytes is 240043. A later end is cut: 240000 to
// 240043 makes 44 bytes. Two ranges at once get the whole file.
it.each([
  [undefined, 200, undefined, 240_044],
  ['bytes=0-', 206, 'bytes 0-240043/240044', 240_044],
  ['bytes=0-1', 206, 'bytes 0-1/240044', 2],
  ['bytes=240000-999999', 206, 'bytes 240000-240043/240044', 44],
  ['bytes=-4', 206, 'bytes 240040-240043/240044', 4],
  ['bytes=240044-', 416, 'bytes */240044', 0],
  ['bytes=-0', 416, 'bytes */240044', 0],
  ['bytes=0-1,5-6', 200, undefined, 240_044],
])('a sound is sent in parts: %s', async (range, status, sent, length) => {
  const reply = await server.app.inject({ url: '/content/breathing.wav', headers: range ? { range } : {} });
  expect([reply.statusCode, reply.headers['content-range'], reply.rawPayload.length]).toEqual([status, sent, length]);
  expect(Number(reply.headers['content-length'])).toBe(length);
});

it('lets a browser keep pictures and sounds that everybody may see', async () => {
  const kept = async (url: string) => (await server.app.inject(url)).headers['cache-control'];
  expect(await kept('/content/pictures/walk.jpg')).toBe('public, max-age=3600');
  expect(await kept('/content/breathing.wav')).toBe('public, max-age=3600');
  expect(await kept('/content/TOS.json')).toBe('no-store');
});
