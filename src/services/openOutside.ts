import { openAddress, openWebPage } from '@/platform/addresses';
import { showToast } from './notices';

/** What a person can still do when the phone can't open an address by itself. */
function otherWay(address: string): string {
  const [, kind, receiver] = /^(tel|mailto):([^?]*)/i.exec(address.trim()) ?? [];
  if (!kind || !receiver) return "This page couldn't be opened.";
  return `Please ${kind.toLowerCase() === 'tel' ? 'call' : 'write to'} ${receiver}`;
}

/** Opens an address outside the app, and tells the person when that can't be done. */
export async function openOutside(address: string): Promise<void> {
  if (!(await openAddress(address))) showToast(otherWay(address));
}

/** Calls a number as it is written for people; iPhones dial none with blanks in it. */
export const callNumber = (number: string) => openOutside(`tel:${number.replace(/\s/g, '')}`);

/** Opens a page that the server names: nothing but the web is opened. */
export async function openPageOutside(address: string | null | undefined): Promise<void> {
  if (!(await openWebPage(address))) showToast(otherWay(''));
}
