import type { Catalogue } from '@/routes';

declare module '@/routes' {
  interface Routes {
    EODSummary:
      | {
          /** Any instant of the day to summarise. */
          date?: Date | string | number;
          /** The section to open: "Sleep", "Nutrition", "Fitness", "Medication" or "SelfTest". */
          type?: string;
          screenName?: string;
        }
      | undefined;
  }
}

export const endOfDayRoutes: Catalogue = {
  EODSummary: () => import('./EndOfDay'),
};
