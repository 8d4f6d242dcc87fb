import type { DayMedication, MedicationRecord, MedicinePlanItem } from '@/services/records';
import { instantOf } from '@/domain/time/dateWindows';
import { daysLater, markedDate, markInstant, nowOf, weekdayOf } from './days';
import type { Medicine, Person } from './people';
import { Refusal } from './refusal';
import { entryIn } from './service';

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
  const clock = entryIn(clocks, timing.trim().toLowerCase());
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

const isTakenOn = ({ from = '', until = '9999' }: Medicine, date: string) =>
  from <= date.slice(0, 10) && date.slice(0, 10) < until;

/** Whoever has flown west lives today once more, and what began then still lies ahead. */
const isOver = ({ until = '9999' }: Medicine, today: string) => until <= today;

/** A day's doses, one entry for each. */
export function dosesOn(medicines: readonly Medicine[], date: string): (DayMedication & Medicine)[] {
  const day = weekdayOf(date);
  return medicines
    .filter((medicine) => medicine.days.includes(day) && isTakenOn(medicine, date))
    .flatMap((medicine) => medicine.timings.map((timing) => ({ ...medicine, time: timeOn(date, timing), day })));
}

/** The same doses as the life plan lists them; there `drugMeasure` is the unit. */
export function medicineRegime(medicines: readonly Medicine[], date: string): MedicinePlanItem[] {
  const week = Array.from({ length: 7 }, (_, place) => daysLater(date, place));
  const current = medicines.filter((medicine) => isTakenOn(medicine, date));
  return current.flatMap((medicine) => {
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

function medicineFrom(record: MedicationRecord, drugId: string, from: string): Medicine {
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
    from,
  };
}

/** Excuses today's doses whose time had passed when they were planned. As many as were due before stay due. */
function excuseLate(person: Person, medicine: Medicine, today: string, before?: Medicine): Medicine {
  const excused = before?.passed ?? [];
  const dueTimes = (one: Medicine) =>
    dosesOn([one], today)
      .map(({ time = '' }) => time.slice(0, 16))
      .filter((time) => time <= nowOf(person) && !excused.includes(time));
  const isMarked = (time: string) =>
    person.history.doses.some(
      (mark) => mark.drugName === medicine.drugName && instantOf(mark.time) === Date.parse(markInstant(`${time}Z`)),
    );
  const [old, due] = [before ? dueTimes(before) : [], dueTimes(medicine)];
  const late = due
    .filter((time) => !old.includes(time))
    .sort((one, other) => Number(isMarked(other)) - Number(isMarked(one)))
    .slice(old.filter((time) => !due.includes(time)).length);
  return { ...medicine, passed: [...excused, ...late] };
}

/** Adds medicines whose doses aren't there yet; false when one is there already. */
export function addMedicines(person: Person, records: readonly MedicationRecord[], today: string): boolean {
  const isKnown = (record: MedicationRecord) =>
    person.medicines.some(
      (medicine) =>
        !isOver(medicine, today) &&
        sameText(medicine.drugName, record.drugName) &&
        medicine.days.some((day) => record.days?.includes(day)) &&
        medicine.timings.some((timing) => record.timings?.some((other) => sameText(other, timing))),
    );
  const made = records.map((record) => ({
    record,
    medicine: excuseLate(person, medicineFrom(record, `added-${(medicinesMade += 1)}`, today), today),
  }));
  let allNew = true;
  for (const { record, medicine } of made) {
    if (isKnown(record)) allNew = false;
    else person.medicines.push(medicine);
  }
  return allNew;
}

const currentMedicine = ({ medicines }: Person, drugId: string | undefined, today: string) =>
  medicines.find((medicine) => medicine.drugId === drugId && !isOver(medicine, today));

/** A dose that a day no longer asks for of some medicines wasn't missed. */
function forgiveUnasked({ medicines, history }: Person, date: string, names: (string | undefined)[]) {
  const asked = new Set(dosesOn(medicines, date).map(({ drugName, time = '' }) => `${drugName} ${markInstant(time)}`));
  history.doses = history.doses.filter(
    ({ drugName, time, adherence }) =>
      adherence ||
      markedDate(time) !== date ||
      !names.includes(drugName) ||
      asked.has(`${drugName} ${new Date(time ?? '').toISOString()}`),
  );
}

/** Puts another plan, or none, in place of a medicine's from today on: the lists of earlier days stay. */
function replace(person: Person, medicine: Medicine, today: string, ...next: Medicine[]) {
  person.medicines = person.medicines.flatMap((one) => {
    // Also what began today stays known by its name: a page that lay open may still call it missed.
    if (one === medicine) return [{ ...medicine, until: today }, ...next];
    return one.drugId === medicine.drugId && !isOver(one, today) ? [] : [one];
  });
  forgiveUnasked(person, today, [medicine.drugName]);
}

/** Takes the first day's marks along to the nearest of a medicine's new times: nobody is asked for a dose twice. */
function moveMarks({ history }: Person, { drugName, timings, earlier = [], from = '' }: Medicine) {
  const instant = (timing: string) => Date.parse(markInstant(timeOn(from, timing)));
  const [wanted, plans] = [timings.map(instant), earlier.map((plan) => plan.map(instant))];
  const marks = history.doses.filter((mark) => mark.drugName === drugName);
  for (const mark of marks) mark.toldAt = mark.toldAt?.filter((time) => !wanted.includes(time));
  const astray = marks
    .filter(({ time }) => !wanted.includes(instantOf(time)) && plans.some((plan) => plan.includes(instantOf(time))))
    .sort((one, other) => Number(other.adherence) - Number(one.adherence));
  for (const mark of astray) {
    const time = instantOf(mark.time);
    // A page that lies open tells of its doses again with each save.
    const known = marks.find(({ toldAt }) => toldAt?.includes(time));
    if (known) {
      known.adherence = mark.adherence;
      history.doses = history.doses.filter((other) => other !== mark);
      continue;
    }
    // What stood beside it in its plan, and still does, is another dose.
    const beside = plans.findLast((plan) => plan.includes(time)) ?? [];
    const [nearest] = wanted
      .filter((one) => !beside.includes(one) && !marks.some((other) => instantOf(other.time) === one))
      .sort((one, other) => Math.abs(one - time) - Math.abs(other - time));
    if (nearest === undefined) continue;
    mark.toldAt = [...(mark.toldAt ?? []), time];
    mark.time = new Date(nearest).toISOString();
  }
}

/** Does the same for marks that have come after the change, from a page that still showed what was planned before. */
export function settleMarks(person: Person, date: string) {
  const planned = person.medicines.filter((medicine) => medicine.earlier && isTakenOn(medicine, date));
  planned.forEach((medicine) => moveMarks(person, medicine));
  const names = person.medicines.map(({ drugName }) => drugName);
  forgiveUnasked(person, date, names);
}

export function changeMedicine(person: Person, record: MedicationRecord, today: string): boolean {
  const medicine = currentMedicine(person, record.drugId, today);
  if (!medicine) return false;
  const wanted = medicineFrom(record, medicine.drugId, today);
  // A page may have lain open through several of today's changes.
  const older = medicine.from === today ? (medicine.earlier ?? []) : [];
  const changed = { ...wanted, earlier: [...older, medicine.timings] };
  moveMarks(person, changed);
  replace(person, medicine, today, {
    ...excuseLate(person, changed, today, medicine),
    strength: record.strength ?? medicine.strength,
  });
  return true;
}

/** Takes away one dose; a medicine without any is gone. */
export function removeDose(person: Person, dose: DayMedication, today: string): boolean {
  const medicine = currentMedicine(person, dose.drugId, today);
  if (!medicine) return false;
  const timings = medicine.timings.filter((timing) => clockOf(timing) !== dose.time?.slice(11, 16));
  // What was taken of it is no other dose.
  const rest = { ...medicine, timings, from: today, earlier: undefined };
  replace(person, medicine, today, ...(timings.length > 0 ? [rest] : []));
  return true;
}
