import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { SOMETHING_WENT_WRONG } from '@/services/connectionAlert';
import { sendLog } from '@/services/errorLog';
import { showAlert, showToast } from '@/services/notices';
import { getMedication } from '@/store/actions';

const TYPING_PAUSE = 500;

export interface MedicineInfo {
  id?: string;
  drugName?: string;
  drugForm?: string;
  packingForm?: string;
}

/** Looks medicines up while a person types. Only the list for the newest text is shown. */
export function useMedicineSearch(text: string) {
  const [found, setFound] = useState<{ text: string; list: MedicineInfo[] }>();
  const [searching, setSearching] = useState(false);
  const earlier = useRef(new Map<string, MedicineInfo[]>());
  const wanted = useRef('');

  const search = async (typed: string) => {
    const key = typed.trim().toLowerCase();
    wanted.current = key;
    const known = earlier.current.get(key);
    if (key === '' || known) {
      setFound(key === '' ? undefined : { text: key, list: known ?? [] });
      setSearching(false);
      return;
    }
    setSearching(true);
    const reply = await getMedication(typed);
    if (wanted.current !== key) return;
    try {
      if (reply.status === undefined) {
        showAlert('Please check your network connection');
        void sendLog('Add Medications Api Error', { error: reply.message });
      } else {
        const list = reply.status === 200 ? ((await reply.json()) as MedicineInfo[]) : undefined;
        if (wanted.current !== key) return;
        if (!Array.isArray(list)) throw new Error(`Medicine search answered ${reply.status}`);
        if (list.length > 0) earlier.current.set(key, list);
        setFound({ text: key, list });
      }
    } catch {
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
