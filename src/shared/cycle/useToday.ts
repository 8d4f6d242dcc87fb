import { usePresentDay } from '@/components/useNow';
import { isoDate } from '@/domain/cycle/cycles';

/** Today's date on this phone, "2026-03-05". It follows midnight. */
export const useToday = () => isoDate(usePresentDay());
