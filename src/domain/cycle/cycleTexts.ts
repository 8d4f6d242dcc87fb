import { format } from 'date-fns/format';
import { calculateToggle, canMark, firstRows } from './cycleMarking';
import { getDaysDiffDays, inFertileWindow, isOvulationDay } from './cycles';
import { instantOf } from '../time/dateWindows';
import type { PeriodCycle, PeriodDayLog, PeriodTrackerRecord, Severities } from '../records/cycles';
import { isRecord } from '../basics/values';
import { capitalised } from '../basics/words';

const USUAL_LENGTH = 30;

/** "5th May" */
export const dayAndMonth = (day: string) => format(instantOf(day), 'do MMM');

/** "May 5th"; nothing for a day that isn't known. */
export const monthAndDay = (day: string | null | undefined) => (day ? format(instantOf(day), 'MMM do') : '');

/** "May 5th - May 10th" */
export const getFertileWindow = (from: string | null | undefined, to: string | null | undefined) =>
  from && to ? `${monthAndDay(from)} - ${monthAndDay(to)}` : '';

/** The day's number in its cycle, and whether the next period is due by then. */
export function calculateDisplayedData(day: string, cycles: PeriodTrackerRecord, marked: PeriodTrackerRecord) {
  const start = cycles.currentPeriodCycle?.periodStartDate;
  const next = marked.futurePeriodCycles?.[0]?.periodStartDate;
  return { dayNumber: start ? getDaysDiffDays(start, day) + 1 : 1, isPredicted: Boolean(next && day >= next) };
}

/** How many days lie between the current cycle's start and the next one's. */
export function cycleLengthOf({ currentPeriodCycle: current, futurePeriodCycles }: PeriodTrackerRecord): number {
  const next = futurePeriodCycles?.[0]?.periodStartDate;
  if (!current?.periodStartDate) return USUAL_LENGTH;
  return next ? getDaysDiffDays(current.periodStartDate, next) : (current.cycleLength ?? USUAL_LENGTH);
}

/** How likely a pregnancy is on the day; nothing is said of it where no ovulation is known. */
export function calculateProgressText(day: string, current: PeriodCycle | null | undefined) {
  if (!current) return undefined;
  const high = 'High chance of getting pregnant';
  if (isOvulationDay(day, current)) return { headline: 'Ovulation', chance: high };
  if (inFertileWindow(day, current)) return { headline: 'Fertility', chance: high };
  return { headline: '', chance: current.ovulationDate ? 'Low chance of getting pregnant' : undefined };
}

const offersStart = (day: string, today: string, cycles: PeriodTrackerRecord, marked: PeriodTrackerRecord) =>
  canMark(day, today, cycles, marked) && calculateToggle(firstRows, day, cycles, marked).startShown;

/** The three lines inside the ring; a line may be empty. */
export function ringTexts(day: string, today: string, cycles: PeriodTrackerRecord, marked: PeriodTrackerRecord) {
  const current = cycles.currentPeriodCycle;
  const { dayNumber, isPredicted } = calculateDisplayedData(day, cycles, marked);
  const call = offersStart(day, today, cycles, marked) ? 'Toggle to\nstart period' : '';
  const outlook = isPredicted ? call : (calculateProgressText(day, current)?.headline ?? '');
  return {
    above: current ? (current.isActualPeriodStartDate === false ? 'Period expected' : 'You are on') : '',
    day: current ? `Day ${dayNumber}` : 'No Data',
    below: day > today ? '' : outlook,
  };
}

export function convertCamelCaseToNormal(text: string): string {
  const words = text.replace(/[A-Z]/g, ' $&');
  return words.charAt(0).toUpperCase() + words.slice(1);
}

/** "HEAVY" is "Heavy". */
export const convertCapitalToNormal = (text: string) => capitalised(text);

const ownNames: Record<string, string> = { abdominalCramp: 'Abdominal Cramps', lowBackache: 'Lower backache' };

/** "Acne, Bloating and Pelvic Pain." */
export function getNonNullKeys(severities: Severities | null | undefined): string {
  const names = Object.entries(severities ?? {}).flatMap(([key, value]) => {
    if (value === null || value === undefined) return [];
    if (key === 'others') return value === '' ? [] : [value];
    return [ownNames[key] ?? convertCamelCaseToNormal(key)];
  });
  const last = names.pop();
  if (last === undefined) return '';
  return names.length > 0 ? `${names.join(', ')} and ${last}.` : `${last}.`;
}

/** How much a record says, what is nested in it included. */
export function countNonEmptyValues(record: object): number {
  return Object.values(record).reduce<number>((count, value: unknown) => {
    if (typeof value === 'string') return count + (value.trim() === '' ? 0 : 1);
    if (isRecord(value)) return count + countNonEmptyValues(value);
    return count + (value === true ? 1 : 0);
  }, 0);
}

function generalText({ bloodFlowType, vaginalDischarge, intimacy, intimacyProtection }: PeriodDayLog): string {
  const discharge = Array.isArray(vaginalDischarge) ? vaginalDischarge : [];
  return [
    bloodFlowType && `Flow type (${convertCapitalToNormal(bloodFlowType)})`,
    discharge.length > 0 && `Vaginal discharge  (${discharge.map(convertCapitalToNormal).join(',')})`,
    intimacy === true && `Sexual activity${intimacyProtection ? ` (${intimacyProtection})` : ''}`,
  ]
    .filter(Boolean)
    .join(', ');
}

/** What was noted about a day, a line for each kind of which there is something to say. */
export function showSymptomsAnswers(log: PeriodDayLog): { category: string; text: string }[] {
  return [
    { category: 'General', text: generalText(log) },
    { category: 'Symptoms', text: getNonNullKeys(log.symptoms) },
    { category: 'Mood', text: getNonNullKeys(log.moods) },
    { category: 'Meds', text: log.medicines === true ? 'Yes' : '' },
    { category: 'Notes', text: log.feelings ?? '' },
  ].filter(({ text }) => text.trim() !== '');
}
