import type { AppNavigation } from '@/routes';
import { isAnswerLost, tellFailure } from '@/services/ask';
import type { FailedAnswer } from '@/services/ask';
import { showAlert } from '@/services/notices';
import { loadAnew } from './loadAnew';

/** The page that has sent something; on a slow line somebody may have left it by the time of the answer. */
type Sender = Pick<AppNavigation, 'isFocused'>;

/** Leads on whoever has waited for a change. The others stay where they have gone, and see it there. */
export function leadOn({ isFocused }: Sender, way: () => unknown) {
  if (isFocused()) way();
  else loadAnew();
}

/** Tells why something wasn't saved. Whoever has left its page has left what was typed there too, and reads what it was. */
export function tellUnsaved({ isFocused }: Sender, what: string, answer: FailedAnswer) {
  if (isFocused()) tellFailure(answer);
  else if (isAnswerLost(answer))
    showAlert(`Your ${what} may not have been saved`, 'Please look whether it is there before you enter it again.');
  else showAlert(`Your ${what} wasn't saved`, answer.reason);
}
