import { useNow } from '@/components/useNow';
import { isoDate } from '@/domain/cycles';

const MINUTE = 60_000;

/** Today's date on this phone, "2026-03-05". It follows midnight. */
export const useToday = () => isoDate(useNow(MINUTE, isoDate));
