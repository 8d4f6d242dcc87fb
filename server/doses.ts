import type { DayMedication, MedicationRecord, MedicinePlanItem } from '@/services/records';
import { daysLater, weekdayOf } from './days';
import type { Medicine, Person } from './people';
import { Refusal } from './refusal';

/** When the doses of each slot are due. */
const clocks: Record<string, string> = {
  'on empty stomach': '06:30',
  'before breakfast': '08:00',
  'after breakfast': '09:00',
  'before lunch': '12:30',
  'after lunch': '13:30',
  'before dinner': '19:30',
  'after dinner': '20:30',
};

function clockOf(timing: string): string {
  const clock = clocks[timing.trim().toLowerCase()];
  if (!clock) throw new Refusal(400, `Nobody knows when "${timing}" is.`);
  return clock;
}

const timeOn = (date: string, timing: string) => `${date.slice(0, 10)}T${clockOf(timing)}:00+00:00`;

const sameText = (one: unknown, other: unknown) =>
  String(one ?? '')
    .trim()
    .toLowerCase() ===
  String(other ?? '')
    .trim()
    .toLowerCase();

/** A day's doses, one entry for each. */
export function dosesOn(medicines: readonly Medicine[], date: string): DayMedication[] {
  const day = weekdayOf(date);
  return medicines
    .filter(({ days }) => days.includes(day))
    .flatMap((medicine) => medicine.timings.map((timing) => ({ ...medicine, time: timeOn(date, timing), day })));
}

/** The same doses as the life plan lists them; there `drugMeasure` is the unit. */
export function medicineRegime(medicines: readonly Medicine[], date: string): MedicinePlanItem[] {
  const week = Array.from({ length: 7 }, (_, place) => daysLater(date, place));
  return medicines.flatMap((medicine) => {
    const { drugName, drugType, drugMeasure, drugMeasureUnit, days, timings } = medicine;
    const item = { drugName, drugType, strength: String(drugMeasure), drugMeasure: drugMeasureUnit };
    const daily = new Set(days).size === 7;
    return timings.flatMap((timing): MedicinePlanItem[] =>
      daily
        ? [{ ...item, time: timeOn(date, timing), day: null, scheduleDay: true }]
        : week
            .filter((one) => days.includes(weekdayOf(one)))
            .map((one) => ({ ...item, time: timeOn(one, timing), day: weekdayOf(one), scheduleDay: false })),
    );
  });
}

let medicinesMade = 0;

function medicineFrom(record: MedicationRecord, drugId: string): Medicine {
  record.timings?.forEach(clockOf);
  if (!record.drugName || !record.timings?.length || !record.days?.length) {
    throw new Refusal(400, 'A medicine needs a name, times and days.');
  }
  return {
    drugId,
    drugName: record.drugName,
    drugType: record.drugForm ?? record.drugType ?? '',
    strength: record.strength ?? null,
    drugMeasure: String(record.drugMeasure ?? ''),
    drugMeasureUnit: record.drugMeasureUnit ?? 'mg',
    timings: record.timings,
    days: record.days,
    shouldNotify: record.shouldNotify === true,
    notificationTime: String(record.notificationTime ?? ''),
  };
}

/** Adds medicines whose doses aren't there yet; false when one is there already. */
export function addMedicines(person: Person, records: readonly MedicationRecord[]): boolean {
  const isKnown = (record: MedicationRecord) =>
    person.medicines.some(
      (medicine) =>
        sameText(medicine.drugName, record.drugName) &&
        medicine.days.some((day) => record.days?.includes(day)) &&
        medicine.timings.some((timing) => record.timings?.some((other) => sameText(other, timing))),
    );
  const made = records.map((record) => ({ record, medicine: medicineFrom(record, `added-${(medicinesMade += 1)}`) }));
  let allNew = true;
  for (const { record, medicine } of made) {
    if (isKnown(record)) allNew = false;
    else person.medicines.push(medicine);
  }
  return allNew;
}

export function changeMedicine(person: Person, record: MedicationRecord): boolean {
  const place = person.medicines.findIndex(({ drugId }) => drugId === record.drugId);
  const before = person.medicines[place];
  if (!before) return false;
  person.medicines[place] = { ...medicineFrom(record, before.drugId), strength: record.strength ?? before.strength };
  return true;
}

/** Takes away one dose; a medicine without any is gone. */
export function removeDose(person: Person, dose: DayMedication): boolean {
  const medicine = person.medicines.find(({ drugId }) => drugId === dose.drugId);
  if (!medicine) return false;
  const clock = dose.time?.slice(11, 16);
  medicine.timings = medicine.timings.filter((timing) => clockOf(timing) !== clock);
  if (medicine.timings.length === 0) person.medicines = person.medicines.filter((one) => one !== medicine);
  return true;
}
