import { randomUUID } from 'node:crypto';
import type { FastifyRequest } from 'fastify';
import { SentFile } from './forms';
import { Refusal } from './refusal';
import type { World } from './world';

type Kind = 'picture' | 'pdf' | 'sound' | 'film';

const words: Record<Kind, string> = {
  picture: 'a picture',
  pdf: 'a PDF file',
  sound: 'a sound',
  film: 'a film',
};

/** How files begin, whatever they are called: [beginning, kind, type, endings, the usual one first]. */
const beginnings: [RegExp, Kind, string, ...string[]][] = [
  [/^\xff\xd8\xff/, 'picture', 'image/jpeg', 'jpg', 'jpeg'],
  [/^\x89PNG\r\n/, 'picture', 'image/png', 'png'],
  [/^GIF8[79]a/, 'picture', 'image/gif', 'gif'],
  [/^RIFF.{4}WEBP/s, 'picture', 'image/webp', 'webp'],
  [/^.{4}ftyp(?:hei[cmsx]|hev[cmsx]|mif1|msf1)/s, 'picture', 'image/heic', 'heic', 'heif'],
  [/^.{4}ftypavi[fs]/s, 'picture', 'image/avif', 'avif'],
  [/^%PDF-/, 'pdf', 'application/pdf', 'pdf'],
  [/^RIFF.{4}WAVE/s, 'sound', 'audio/wav', 'wav'],
  [/^ID3|^\xff[\xf2\xf3\xfa\xfb]/, 'sound', 'audio/mpeg', 'mp3'],
  [/^\xff[\xf0\xf1\xf8\xf9]/, 'sound', 'audio/aac', 'aac'],
  [/^OggS/, 'sound', 'audio/ogg', 'ogg', 'oga', 'opus'],
  [/^.{4}ftypM4A/s, 'sound', 'audio/mp4', 'm4a', 'mp4'],
  [/^.{4}ftypqt/s, 'film', 'video/quicktime', 'mov'],
  [/^.{4}ftyp/s, 'film', 'video/mp4', 'mp4', 'm4v', '3gp'],
  [/^.E\xdf\xa3/s, 'film', 'video/webm', 'webm'],
];

/** What a file is by its first bytes. Two kinds of film may hold nothing but a sound: there its sender knows. */
function judged({ data, type: said }: SentFile) {
  const start = data.toString('latin1', 0, 16);
  const known = beginnings.find(([beginning]) => beginning.test(start));
  if (!known) return undefined;
  const [, kind, type, ...endings] = known;
  const isSound = kind === 'film' && said.startsWith('audio/');
  return { kind: isSound ? 'sound' : kind, type: isSound ? type.replace('video', 'audio') : type, endings };
}

/** The name under which it was sent, which phones encode, with an ending that is true. */
function nameOf({ name }: SentFile, endings: readonly string[]): string {
  let plain = name;
  try {
    plain = decodeURIComponent(name);
  } catch {
    // A name with a real "%".
  }
  const [, title = '', ending = ''] = /^(.*?)(?:\.(\w{1,5}))?$/s.exec(plain.split(/[/\\]/).at(-1) ?? '') ?? [];
  const real = endings.includes(ending.toLowerCase()) ? ending : endings[0];
  return `${[...title].slice(0, 100).join('') || 'file'}.${real}`;
}

/**
 * Keeps the file that a form holds in a field, if it is of an accepted kind, and hands back its address.
 * Nobody can guess that; it ends in the name under which the file was sent.
 */
export function keepUpload(world: World, request: FastifyRequest, field: string, accepted: readonly Kind[]): string {
  const file = (request.body as Record<string, unknown> | undefined)?.[field];
  const found = file instanceof SentFile ? judged(file) : undefined;
  if (!(file instanceof SentFile) || !found || !accepted.includes(found.kind)) {
    throw new Refusal(400, `Please choose ${accepted.map((kind) => words[kind]).join(' or ')}.`);
  }
  const id = randomUUID();
  world.uploads.set(id, { type: found.type, data: file.data, sender: request.sender });
  const name = encodeURIComponent(nameOf(file, found.endings));
  return `${request.protocol}://${request.host}/content/uploads/${id}/${name}`;
}

/** Lets a kept file go, with the record that it belonged to. */
export function dropUpload(world: World, address: string) {
  world.uploads.delete(/\/content\/uploads\/([\w-]+)/.exec(address)?.[1] ?? '');
}
