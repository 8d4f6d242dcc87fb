import type { DayMedication } from '@/domain/records/medication';

/** A medicine as it is added, changed or removed. */
export interface MedicationRecord extends DayMedication {
  drugForm?: string;
  dosage?: string | number;
  createdBy?: string;
  updatedBy?: string;
}
