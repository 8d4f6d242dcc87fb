import { jpegName } from '@/domain/files/fileNames';
import type { ChosenFile, PictureWish } from './types';

export type * from './types';

/** The browser's own file dialog; nothing when it is closed without a choice. */
const askFor = (accept: string) =>
  new Promise<File | undefined>((resolve) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = accept;
    input.onchange = () => resolve(input.files?.[0]);
    input.oncancel = () => resolve(undefined);
    input.click();
  });

const chosen = (file: File): ChosenFile => ({ uri: URL.createObjectURL(file), name: file.name, type: file.type });

/** The picture as wished, as a JPEG; what the browser can't draw stays as it is. */
async function fitted(file: File, { longestSide = Infinity, square = false }: PictureWish): Promise<File> {
  const picture = await createImageBitmap(file).catch(() => undefined);
  if (!picture) return file;
  const { width, height } = picture;
  const side = Math.min(width, height);
  const part = square ? { width: side, height: side } : { width, height };
  const scale = Math.min(1, longestSide / Math.max(part.width, part.height));
  if (scale === 1 && !square) return file;
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(part.width * scale);
  canvas.height = Math.round(part.height * scale);
  const [left, top] = [(width - part.width) / 2, (height - part.height) / 2];
  canvas.getContext('2d')?.drawImage(picture, left, top, part.width, part.height, 0, 0, canvas.width, canvas.height);
  return new Promise((resolve) =>
    canvas.toBlob(
      (made) => resolve(made ? new File([made], jpegName(file.name), { type: made.type }) : file),
      'image/jpeg',
      0.9,
    ),
  );
}

/** One picture of the person's own; nothing when they change their mind. */
export async function choosePicture(wish: PictureWish = {}): Promise<ChosenFile | undefined> {
  const file = await askFor('image/*');
  return file && chosen(await fitted(file, wish));
}

/** A picture that isn't larger than wished. */
export async function fittedPicture(file: ChosenFile, wish: PictureWish): Promise<ChosenFile> {
  const content = await (await fetch(file.uri)).blob();
  return chosen(await fitted(new File([content], file.name, { type: file.type }), wish));
}

/** One PDF file; nothing when the person changes their mind. */
export async function choosePdf(): Promise<ChosenFile | undefined> {
  const file = await askFor('application/pdf');
  return file && chosen(file);
}

/** How many bytes a chosen file has. */
export const sizeOf = async ({ uri }: ChosenFile): Promise<number> => (await (await fetch(uri)).blob()).size;

/** A file's content as a part of a form, under the file's name and type. The address may be one on the web. */
export async function formPart({ uri, name, type }: ChosenFile, signal?: AbortSignal): Promise<Blob> {
  const reply = await fetch(uri, { signal, credentials: 'omit' });
  if (!reply.ok) throw new Error(`The file couldn't be read: ${reply.status}`);
  return new File([await reply.blob()], name, { type });
}
