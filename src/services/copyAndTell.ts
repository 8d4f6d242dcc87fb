import { copyText } from '@/platform/clipboard';
import { showToast } from './notices';

/** Copies a text for the person, and says what came of it. */
export const copyAndTell = async (text: string) =>
  showToast((await copyText(text)) ? 'Copied to clipboard!' : "This text couldn't be copied.");
