import { downloadFolder } from '@/platform/files';
import type { DownloadFolder } from '@/platform/files';
import { settings } from '@/platform/settings';
import { sessionIsCurrent, sessionStamp } from './session';

/** The ending of a page's last segment. Addresses come from other people's messages, so only a short, plain one counts. */
const ending = /^https?:\/\/[^/?#]+\/[^?#]*\.\s*([a-z\d]{1,5})\s*(?:[?#]|$)/i;

/** A picture's file is named after the time of its message; nothing for what can't be kept. */
function fileName(address: string, date: string): string | undefined {
  const time = Date.parse(date);
  if (Number.isNaN(time) || !/^https?:\/\//i.test(address)) return undefined;
  const extension = ending.exec(address)?.[1];
  return `Tavo.fit${time}${extension ? `.${extension}` : ''}`;
}

/** Whether the picture of a message is on the phone already, and where. The path has no scheme. */
export async function checkFile(
  address: string,
  date: string,
): Promise<{ isExists: true; filePath: string } | { isExists: false; filePath: null }> {
  const name = fileName(address, date);
  return name && downloadFolder?.has(name)
    ? { isExists: true, filePath: `${downloadFolder.path}/${name}` }
    : { isExists: false, filePath: null };
}

const underWay = new Set<string>();

/**
 * Half a picture never gets the picture's name, or it would be shown for good. One that comes after a sign-out belongs
 * to nobody here any more.
 */
async function fetchWhole(folder: DownloadFolder, address: string, name: string) {
  const part = `${name}.part`;
  const session = sessionStamp();
  for (let attempt = 0; attempt <= settings.downloadRetryLimit; attempt += 1) {
    const isWhole = await folder.fetchInto(part, address);
    if (!sessionIsCurrent(session)) return;
    if (isWhole) return folder.rename(part, name);
  }
}

/** Begins to fetch the picture of a message onto the phone. Nobody waits for it: until it is there, its address is shown. */
export async function downloadFile(address: string, date: string): Promise<void> {
  const folder = downloadFolder;
  const name = fileName(address, date);
  if (!folder || !name || underWay.has(name)) return;
  underWay.add(name);
  fetchWhole(folder, address, name)
    .finally(() => {
      underWay.delete(name);
      folder.remove(`${name}.part`);
    })
    .catch(() => undefined);
}
