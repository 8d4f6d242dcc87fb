/** Names and kinds of files, read from addresses that other people may have written. */

function decoded(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

/** The name at the end of an address. Whatever stands there, it names a file and never a way to another folder. */
export function fileNameIn(address: string): string {
  const [path = ''] = address.split(/[?#]/);
  const name = decoded(path.split('/').at(-1) ?? '')
    .split(/[/\\]/)
    .at(-1)
    ?.replace(/[\0-\x1f:*?"<>|]/g, '')
    .trim();
  return name && !/^\.+$/.test(name) ? name : 'file';
}

/** An address as every part of a phone takes it: some refuse a space, a letter of another script or a bare percent sign. */
export const escapedAddress = (address: string): string =>
  address.replace(/%(?![\da-f]{2})|[^\w!#$%&'()*+,\-./:;=?@~]/giu, encodeURIComponent);

/** What follows the last point of an address's path, in small letters: "pdf", or nothing. */
export const fileEnding = (address: string): string =>
  /\.([a-z\d]{1,5})$/i.exec(fileNameIn(address))?.[1]?.toLowerCase() ?? '';

/** What a picture is called once it has been made a JPEG. */
export const jpegName = (name: string): string => `${name.replace(/\.[a-z\d]{1,5}$/i, '')}.jpg`;

const types: Record<string, string> = {
  pdf: 'application/pdf',
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  png: 'image/png',
  gif: 'image/gif',
  webp: 'image/webp',
  heic: 'image/heic',
};

/** The type of a file by its address; nothing for endings that the app has no use for. */
export const typeByEnding = (address: string): string | undefined => types[fileEnding(address)];
