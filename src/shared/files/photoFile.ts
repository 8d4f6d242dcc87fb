import { extractFileNameAndType } from '@/domain/basics/values';
import type { ChosenFile } from '@/platform/fileChoice';

/** The camera's photo as a file. In a browser its address is the picture itself and has no name. */
export function photoFile(uri: string): ChosenFile {
  const type = /^data:(image\/(\w+))/.exec(uri);
  if (type) return { uri, name: `photo.${type[2]}`, type: type[1] ?? 'image/png' };
  const { fileName, fileType } = extractFileNameAndType(uri);
  return { uri, name: fileName, type: fileType };
}
