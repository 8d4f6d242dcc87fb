import { Share } from 'react-native';

/** Offers a text to other apps. */
export async function shareText(title: string, message: string): Promise<'offered' | 'copied'> {
  await Share.share({ title, message });
  return 'offered';
}
