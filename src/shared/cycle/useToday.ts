import { useDay } from '@/components/useNow';
import { isoDate } from '@/domain/cycles';

/** Today's date on this phone, "2026-03-05". It follows midnight. */
export const useToday = () => isoDate(useDay());
