import { refusalText } from './failureTexts';
import { showToast } from './notices';

interface Refusal {
  status?: number;
  message?: string;
  text?: () => Promise<string>;
}

/** Shows why the server refused: its own words, or the status. */
export async function handleInvalidResponses(reply: Refusal): Promise<void> {
  const text = (await reply.text?.().catch(() => '')) ?? '';
  showToast(refusalText(text, reply.status));
}
