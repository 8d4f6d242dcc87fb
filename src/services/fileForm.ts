import { formPart } from '@/platform/fileChoice';
import type { ChosenFile } from '@/platform/fileChoice';
import { withPatience } from './withPatience';

/** A file of the web that is sent on has to come first. */
const PATIENCE = 60_000;

/** A form with a file, sent under its name and type, and texts after it. It fails when the file can't be read. */
export async function fileForm(field: string, file: ChosenFile, texts: Record<string, string> = {}): Promise<FormData> {
  const form = new FormData();
  form.append(field, await withPatience(PATIENCE, (signal) => formPart(file, signal)));
  Object.entries(texts).forEach(([name, text]) => form.append(name, text));
  return form;
}
