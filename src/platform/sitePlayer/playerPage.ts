import type { Command, SiteFilmState } from './types';

const PATIENCE = 10_000;
const REPEAT = 250;

interface Film {
  site: string;
  videoId: string;
  /** Whose page this is; the site wants to know. */
  origin: string;
  loop: boolean;
}

/** The address at which the site shows one film in a frame. */
function embedAddress({ site, videoId, origin, loop }: Film): string {
  const id = encodeURIComponent(videoId);
  const wishes = `enablejsapi=1&playsinline=1&modestbranding=1&origin=${encodeURIComponent(origin)}`;
  return `${site}/embed/${id}?${wishes}${loop ? `&loop=1&playlist=${id}` : ''}`;
}

const attribute = (text: string) => text.replace(/&/g, '&amp;').replace(/"/g, '&quot;').replace(/</g, '&lt;');

/**
 * A page of our own around the site's frame. It speaks the site's language of messages, so that no
 * script of the site is loaded beside the app. It tells its host the film's state, and `obey` is
 * how the host commands it.
 */
export const playerPage = (film: Film) => `<!doctype html>
<html><head><meta name="viewport" content="width=device-width,initial-scale=1">
<style>html,body,iframe{margin:0;width:100%;height:100%;border:0;background:#000;overflow:hidden;display:block}</style></head>
<body><iframe title="Film" src="${attribute(embedAddress(film))}" allow="autoplay; encrypted-media; fullscreen" allowfullscreen></iframe>
<script>
var frame = document.querySelector('iframe'), site = new URL(frame.src).origin, answered = false;
var states = { 0: 'ended', 1: 'playing', 2: 'paused' };
function tell(state) {
  if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(state);
  else parent.postMessage({ siteFilm: state }, '*');
}
function send(message) { frame.contentWindow.postMessage(JSON.stringify(message), site); }
function obey(command) { send({ event: 'command', func: command, args: [] }); }
var asking = setInterval(function () { send({ event: 'listening' }); }, ${REPEAT});
var waiting = setTimeout(function () { clearInterval(asking); tell('failed'); }, ${PATIENCE});
addEventListener('message', function (event) {
  if (event.source === parent && parent !== window) return obey(event.data.command);
  if (event.source !== frame.contentWindow || event.origin !== site) return;
  var message;
  try { message = JSON.parse(event.data); } catch (error) { return; }
  if (!answered) { answered = true; clearInterval(asking); clearTimeout(waiting); tell('ready'); }
  if (message.event === 'onError') return tell('failed');
  var state = message.info && states[message.info.playerState];
  if (state) tell(state);
});
</script></body></html>`;

const known: readonly string[] = ['ready', 'playing', 'paused', 'ended', 'failed'] satisfies SiteFilmState[];

export const isState = (state: unknown): state is SiteFilmState => known.includes(state as string);

export const commandFor = (playing: boolean): Command => (playing ? 'playVideo' : 'pauseVideo');
