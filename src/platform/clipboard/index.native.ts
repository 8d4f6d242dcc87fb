import { setStringAsync } from 'expo-clipboard';

/** False when it could not be copied. */
export const copyText = (text: string): Promise<boolean> => setStringAsync(text).catch(() => false);
