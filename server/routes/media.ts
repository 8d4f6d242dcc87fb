import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { FastifyInstance, FastifyReply } from 'fastify';
import { typePictures } from '../data/films';
import { tracks } from '../data/tracks';
import { toneFile } from '../files';
import { html } from '../html';
import { Refusal } from '../refusal';
import { entryIn, parameter, query } from '../service';

const folder = join(__dirname, '..', 'content', 'films');

/** A film or its still by its plain name; nothing else can be read. */
function filmFile(name: string, ending: 'mp4' | 'jpg'): Buffer {
  try {
    if (/^[a-z-]+$/.test(name)) return readFileSync(join(folder, `${name}.${ending}`));
  } catch {
    // told below
  }
  throw new Refusal(404, 'There is no such film.');
}

/** Speaks as much of the video site's language of messages as the app needs. */
const embedScript = `
  const film = document.querySelector('video');
  let listener;
  const tell = (info) => listener?.postMessage(JSON.stringify({ event: 'infoDelivery', info }), '*');
  film.onplaying = () => tell({ playerState: 1 });
  film.onpause = () => film.ended || tell({ playerState: 2 });
  film.onended = () => {
    tell({ playerState: 0 });
    if (new URLSearchParams(location.search).get('loop')) film.play();
  };
  film.onerror = () => listener?.postMessage(JSON.stringify({ event: 'onError', info: 100 }), '*');
  addEventListener('message', ({ data, source }) => {
    const { event, func } = JSON.parse(data);
    if (event === 'listening' && !listener) {
      listener = source;
      tell({ playerState: film.error ? -1 : 5 });
      if (film.error) film.onerror();
    }
    if (func === 'playVideo') film.play().catch(() => undefined);
    if (func === 'pauseVideo') film.pause();
  });`;

const filmPage = (name: string, script = '') =>
  html(
    'Video site',
    `<style>body{margin:0;padding:0;max-width:none;background:#000}video{display:block;width:100%;height:100vh}</style>
    <video controls playsinline src="/content/films/${encodeURIComponent(name)}.mp4"></video><script>${script}</script>`,
  );

const types = { mp4: 'video/mp4', jpg: 'image/jpeg', wav: 'audio/wav' };

/** Films, pictures and sounds never change under their names, so the browser may keep them. */
const sendKept = (reply: FastifyReply, ending: keyof typeof types, file: Buffer) =>
  reply
    .type(types[ending])
    .header('Cache-Control', 'public, max-age=86400')
    // A browser that keeps files asks for further parts by their version.
    .header('ETag', `"${file.length}"`)
    .send(file);

/** Films, sounds, and a stand-in for the video site that many films lie on. */
export function media(app: FastifyInstance) {
  const made = new Map<string, Buffer>();

  for (const ending of ['mp4', 'jpg'] as const) {
    app.get(`/content/films/:name.${ending}`, (request, reply) =>
      sendKept(reply, ending, filmFile(parameter(request, 'name'), ending)),
    );
  }
  app.get('/content/library_types/:name.jpg', (request, reply) =>
    sendKept(reply, 'jpg', filmFile(typePictures[parameter(request, 'name')] ?? '', 'jpg')),
  );
  app.get('/content/app_video/TavoFit_App_introduction.mp4', (_, reply) =>
    sendKept(reply, 'mp4', filmFile('introduction', 'mp4')),
  );
  app.get('/content/tracks/:name.wav', (request, reply) => {
    const name = parameter(request, 'name');
    const tone = entryIn(tracks, name);
    if (!tone) throw new Refusal(404, 'There is no such sound.');
    const file = made.get(name) ?? toneFile(tone);
    made.set(name, file);
    return sendKept(reply, 'wav', file);
  });

  app.get('/outside/video-site/embed/:id', (request, reply) =>
    reply.type('text/html').send(filmPage(parameter(request, 'id'), embedScript)),
  );
  app.get('/outside/video-site/watch', (request, reply) => reply.type('text/html').send(filmPage(query(request, 'v'))));
}
