import { getDocumentAsync } from 'expo-document-picker';
import { File } from 'expo-file-system';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { launchImageLibraryAsync, UIImagePickerPreferredAssetRepresentationMode } from 'expo-image-picker';
import type { ImagePickerAsset } from 'expo-image-picker';
import { jpegName } from '@/domain/files/fileNames';
import type { ChosenFile, PictureWish } from './types';

export type * from './types';

const lastSegment = (uri: string) => uri.slice(uri.lastIndexOf('/') + 1);

async function fitted(
  { uri, width, height }: Pick<ImagePickerAsset, 'uri' | 'width' | 'height'>,
  longestSide: number,
): Promise<string> {
  const side = width > height ? { width: longestSide } : { height: longestSide };
  const made = await ImageManipulator.manipulate(uri).resize(side).renderAsync();
  return (await made.saveAsync({ format: SaveFormat.JPEG, compress: 0.9 })).uri;
}

/** What every browser can show. Phones also take photos that few can. */
const shownAnywhere = /^image\/(jpeg|png|gif|webp)$/;

/** One picture of the person's own; nothing when they change their mind. */
export async function choosePicture({ longestSide = Infinity, square = false }: PictureWish = {}): Promise<
  ChosenFile | undefined
> {
  const { assets } = await launchImageLibraryAsync({
    mediaTypes: ['images'],
    quality: 1,
    preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Compatible,
    ...(square && { allowsEditing: true, aspect: [1, 1] }),
  });
  const picture = assets?.[0];
  if (!picture) return undefined;
  const name = picture.fileName ?? lastSegment(picture.uri);
  const type = picture.mimeType ?? 'image/jpeg';
  const longest = Math.max(picture.width, picture.height);
  if (longest <= longestSide && shownAnywhere.test(type)) return { uri: picture.uri, name, type };
  return { uri: await fitted(picture, Math.min(longest, longestSide)), name: jpegName(name), type: 'image/jpeg' };
}

/** A picture that isn't larger than wished. */
export async function fittedPicture(file: ChosenFile, { longestSide = Infinity }: PictureWish): Promise<ChosenFile> {
  const { width, height } = await ImageManipulator.manipulate(file.uri).renderAsync();
  if (Math.max(width, height) <= longestSide) return file;
  const uri = await fitted({ uri: file.uri, width, height }, longestSide);
  return { uri, name: jpegName(file.name), type: 'image/jpeg' };
}

/** One PDF file; nothing when the person changes their mind. */
export async function choosePdf(): Promise<ChosenFile | undefined> {
  const file = (await getDocumentAsync({ type: 'application/pdf' })).assets?.[0];
  return file && { uri: file.uri, name: file.name, type: file.mimeType ?? 'application/pdf' };
}

async function contentOf(uri: string, signal?: AbortSignal): Promise<Uint8Array<ArrayBuffer>> {
  if (!/^https?:/i.test(uri)) return new File(uri).bytes();
  const reply = await fetch(uri, { signal, credentials: 'omit' });
  if (!reply.ok) throw new Error(`The file couldn't be read: ${reply.status}`);
  return new Uint8Array(await reply.arrayBuffer());
}

/** How many bytes a chosen file has. */
export const sizeOf = async ({ uri }: ChosenFile): Promise<number> => new File(uri).size ?? 0;

/** A file's content as a part of a form, under the file's name and type. The address may be one on the web. */
export async function formPart({ uri, name, type }: ChosenFile, signal?: AbortSignal): Promise<Blob> {
  const content = await contentOf(uri, signal);
  // The phones' requests take such a part; a file's address they refuse.
  const part: Partial<Blob> & { name: string } = { name, type, bytes: async () => content };
  return part as Blob;
}
