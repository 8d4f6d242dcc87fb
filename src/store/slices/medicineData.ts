/*
 * Holds one day's medicines and whether they are loading.
 */
import type { DayMedication } from '@/services/records';
import { fieldReducer } from '../fieldReducer';

/** The medicines of one day of the life plan. */
interface MedicineState {
  medicineData: DayMedication[];
  medicineDataLoading: boolean;
}

const initial: MedicineState = { medicineData: [], medicineDataLoading: false };

export const medicineDataReducer = fieldReducer(initial, {
  // Clears both fields, so that one participant's medicines don't show under the next.
  OPEN_PARTICIPANT: () => initial,
  FETCHMEDICINE: 'medicineData',
  MEDICINELOADING: 'medicineDataLoading',
});
