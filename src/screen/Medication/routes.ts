import type { Catalogue } from '@/routes';
import type { DayMedication } from '@/services/records';

declare module '@/routes' {
  interface Routes {
    MedicationScreen: { screenName?: string; email?: string } | undefined;
    AddMedications: { screenName?: string; medicineData?: DayMedication } | undefined;
  }
}

export const medicationRoutes: Catalogue = {
  MedicationScreen: () => import('./TodaysDoses'),
  AddMedications: () => import('./AddMedications'),
};
