import { copyText } from '../clipboard';

/** Offers a text to other apps. "copied" where the browser can't: then it lies ready to be pasted. */
export async function shareText(title: string, message: string): Promise<'offered' | 'copied'> {
  if (typeof navigator.share === 'function') {
    await navigator.share({ title, text: message });
    return 'offered';
  }
  if (!(await copyText(message))) throw new Error("The text couldn't be copied.");
  return 'copied';
}
