import type { Tag } from '@/platform/nfc';
import type { Catalogue } from '@/routes';

/** What some readers add to a tag: values of two ways to reckon them. */
interface TagWithValues extends Tag {
  glucoseReadingOld?: number;
  glucoseReadingNew?: number;
  trendtoShowOld?: string;
  trendtoShowNew?: string;
  values?: { trend?: unknown[]; history?: { readingOld?: number; readingNew?: number; time?: string | number }[] };
}

declare module '@/routes' {
  interface Routes {
    AppBgm: undefined;
    NFCManager: undefined;
    TagDetailScreen: { tag?: TagWithValues };
  }
}

export const tolVixRoutes: Catalogue = {
  AppBgm: () => import('./SensorScan'),
  NFCManager: () => import('./TagReader'),
  TagDetailScreen: () => import('./TagDetail'),
};
