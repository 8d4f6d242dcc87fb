import type { Catalogue } from '@/navigation/catalogue';
import type { DayMedication } from '@/services/records';

declare module '@/navigation/catalogue' {
  interface Routes {
    MedicationScreen: { screenName?: string; email?: string } | undefined;
    AddMedications: { screenName?: string; medicineData?: DayMedication } | undefined;
  }
}

export const medicationRoutes: Catalogue = {
  MedicationScreen: () => import('./MedicationScreen'),
  AddMedications: () => import('./AddMedications'),
};
