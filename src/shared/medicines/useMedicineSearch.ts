import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { Answer } from '@/services/ask';
import { SOMETHING_WENT_WRONG } from '@/services/connectionAlert';
import { sendLog } from '@/services/errorLog';
import { showAlert, showToast } from '@/services/notices';
import type { MedicineInfo } from '@/services/records';

const TYPING_PAUSE = 500;

/**
 * Looks medicines up while a person types. Only the list for the newest text is shown. Before anything
 * is typed there is none, unless the server shall suggest some.
 */
export function useMedicineSearch<Medicine = MedicineInfo>(
  text: string,
  look: (text: string) => Promise<Answer<Medicine[]>>,
  { suggests = false } = {},
) {
  const [found, setFound] = useState<{ text: string; list: Medicine[] }>();
  const [searching, setSearching] = useState(false);
  const earlier = useRef(new Map<string, Medicine[]>());
  const wanted = useRef('');

  const search = async (typed: string) => {
    const key = typed.trim().toLowerCase();
    wanted.current = key;
    const known = earlier.current.get(key);
    const nothingTyped = key === '' && !suggests;
    if (nothingTyped || known) {
      setFound(nothingTyped ? undefined : { text: key, list: known ?? [] });
      setSearching(false);
      return;
    }
    setSearching(true);
    const answer = await look(typed.trim());
    if (wanted.current !== key) return;
    if (answer.ok) {
      if (answer.body.length > 0) earlier.current.set(key, answer.body);
      setFound({ text: key, list: answer.body });
    } else if (answer.status === undefined) {
      showAlert(answer.reason);
      sendLog('Add Medications Api Error', { error: answer.reason });
    } else {
      setFound(undefined);
      showToast(SOMETHING_WENT_WRONG, 'long');
    }
    setSearching(false);
  };

  const run = useEffectEvent(() => void search(text));
  useEffect(() => {
    const pause = setTimeout(() => run(), TYPING_PAUSE);
    return () => clearTimeout(pause);
  }, [text]);

  const list = found?.text === text.trim().toLowerCase() ? found.list : undefined;
  return { medicines: list ?? [], nothingFound: list?.length === 0, searching, search: () => search(text) };
}
