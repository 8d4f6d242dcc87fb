import { Linking } from 'react-native';

const openable = /^(https?:\/\/|tel:|mailto:)/i;

/**
 * Opens an address outside the app: a web page, the dialler or the mail program.
 * False when it can't be opened; no other kind of address ever is.
 */
export async function openAddress(address: string): Promise<boolean> {
  const trimmed = address.trim();
  if (!openable.test(trimmed)) return false;
  try {
    await Linking.openURL(trimmed);
    return true;
  } catch {
    return false;
  }
}

/** Opens a page that the server names; nothing but the web. */
export const openWebPage = async (address: string | null | undefined): Promise<boolean> =>
  /^\s*https?:/i.test(address ?? '') && openAddress(address ?? '');
