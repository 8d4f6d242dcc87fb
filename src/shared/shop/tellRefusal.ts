import type { FailedAnswer } from '@/services/ask';
import { SOMETHING_WENT_WRONG } from '@/services/failureTexts';
import { showToast } from '@/services/notices';
import type { ToastLength } from '@/services/notices';

export const GENERAL_FAILURE = SOMETHING_WENT_WRONG.trim();

/** Says why the shop has refused something, and in general words that nobody has answered. */
export const tellRefusal = ({ status, reason }: FailedAnswer, length?: ToastLength) =>
  showToast(status === undefined ? GENERAL_FAILURE : reason, length);
