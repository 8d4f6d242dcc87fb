import { loadAhead } from '@/components/LoadedLater';
import { savesData } from '@/platform/connectivity';
import type { RouteName } from '@/routes';
import { routesBeside, screenLoader } from './features';

/** Where participants go on to day after day, the tabs first. Another page is fetched when it is opened. */
const everyday: readonly RouteName[] = [
  'ProgressTracker',
  'DailyPlan',
  'FitnessScreen',
  'ChatScreen',
  'ProfileViews',
  'Chat',
  'FoodSearch',
  'EODSummary',
  'GoalOverView',
  'NewDeviceReading',
  'MedicationScreen',
  'ExerciseList',
  'SlotBooking',
  'Settings',
  'DocumentsUpload',
];

/** How long a page is left alone before others are fetched behind it. */
const HEAD_START = 2000;

/** Not every browser tells when it has nothing to do. */
const atRest = () => new Promise((resolve) => (globalThis.requestIdleCallback ?? setTimeout)(resolve));

/**
 * Fetches the pages that are likely opened next, one after the other while nothing else is to do: those of the
 * same feature, and those of every day. Returns what ends it.
 */
export function fetchAhead(name: string): () => void {
  if (savesData()) return () => undefined;
  let stands = true;
  const fetchNext = async () => {
    for (const next of [...routesBeside(name), ...everyday]) {
      await atRest();
      if (!stands) return;
      await loadAhead(next, screenLoader(next));
    }
  };
  const timer = setTimeout(() => void fetchNext(), HEAD_START);
  return () => {
    stands = false;
    clearTimeout(timer);
  };
}
