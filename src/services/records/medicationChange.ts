import type { DayMedication } from '@/domain/records/medication';

/** A medicine as it is added, changed or removed. */
export interface MedicationRecord extends DayMedication {
  drugForm?: string;
  dosage?: string | number;
  createdBy?: string;
  updatedBy?: string;
}

/** A medicine that can be chosen, as the catalogue has it. */
export interface MedicineInfo {
  id?: string;
  drugName?: string;
  drugForm?: string;
  packingForm?: string;
}
