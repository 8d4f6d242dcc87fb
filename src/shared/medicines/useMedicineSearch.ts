import { useState } from 'react';
import { useLoaded } from '@/components/useLoaded';
import { useSettled } from '@/components/useSettled';
import type { Answer } from '@/services/ask';
import { SOMETHING_WENT_WRONG } from '@/services/connectionAlert';
import { sendLog } from '@/services/errorLog';
import { showAlert, showToast } from '@/services/notices';
import type { MedicineInfo } from '@/services/records';

const TYPING_PAUSE = 500;

const keyOf = (text: string) => text.trim().toLowerCase();

/**
 * Looks medicines up while a person types. Only the list for the newest text is shown. Before anything
 * is typed there is none, unless the server shall suggest some. Where medicines are asked for in passing, a
 * failure stays silent.
 */
export function useMedicineSearch<Medicine = MedicineInfo>(
  text: string,
  look: (text: string) => Promise<Answer<Medicine[]>>,
  { suggests = false, silent = false } = {},
) {
  const typed = useSettled(text, TYPING_PAUSE);
  const key = keyOf(typed);
  const [earlier] = useState(() => new Map<string, Answer<Medicine[]>>());

  const search = async () => {
    const answer = earlier.get(key) ?? (await look(typed.trim()));
    if (answer.ok && answer.body.length > 0) earlier.set(key, answer);
    return answer;
  };
  const tell = (answer: Answer<Medicine[]>) => {
    if (answer.ok || silent) return;
    if (answer.status === undefined) {
      showAlert(answer.reason);
      sendLog('Add Medications Api Error', { error: answer.reason });
    } else {
      showToast(SOMETHING_WENT_WRONG, 'long');
    }
  };
  const found = useLoaded(key === '' && !suggests ? undefined : key, search, { onAnswer: tell });

  const list = key === keyOf(text) ? found.value : undefined;
  return { medicines: list ?? [], nothingFound: list?.length === 0, searching: found.loading };
}
