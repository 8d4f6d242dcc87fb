import { format, formatISO } from 'date-fns';
import type {
  FitnessPlanItem,
  LifePlanRequests,
  MealPlanItem,
  MedicinePlanItem,
  SelfTestPlanItem,
} from './records/lifePlan';

/** The four regimes of a life plan, by the keys under which the server sends them. */
export type Regime = 'rxRegime' | 'dietRegime' | 'fitnessRegime' | 'smregime';

export type PlanEntry = MedicinePlanItem & MealPlanItem & FitnessPlanItem & SelfTestPlanItem & { type: Regime };

/** The items of one regime that are planned for one time. */
export interface LifePlanEvent {
  /** The regime, a blank and the time's text. */
  name: string;
  data: PlanEntry[];
}

const regimes: readonly string[] = ['rxRegime', 'dietRegime', 'fitnessRegime', 'smregime'];
const isRegime = (key: string): key is Regime => regimes.includes(key);

/** Half a minute more or less than this counts as due. */
const DUE_MINUTES = 30;

/** From one clock number to the next, not minutes: 8:30 is 830. */
const SOON = 70;

export const regimeOf = (event: LifePlanEvent) => event.name.split(' ')[0] as Regime;
export const timeOf = (event: LifePlanEvent): string => event.data[0]?.time ?? '';

const clockOf = (time: string | null | undefined) => /T(\d\d):(\d\d)(?::(\d\d))?/.exec(time ?? '');

/** 8:30 gives 830; nothing for a time without a clock. */
function clockNumber(time: string | null | undefined): number | undefined {
  const clock = clockOf(time);
  return clock ? Number(clock[1]) * 100 + Number(clock[2]) : undefined;
}

/** The item's written clock on a day, by the phone's own zone. */
function clockOn(day: Date, time: string | null | undefined): Date | undefined {
  const clock = clockOf(time);
  if (!clock) return undefined;
  return new Date(
    day.getFullYear(),
    day.getMonth(),
    day.getDate(),
    Number(clock[1]),
    Number(clock[2]),
    Number(clock[3] ?? 0),
  );
}

/**
 * What the life plan holds for a day, in order of time; items without a time come last.
 * The plan's own records stay as they are.
 */
export function eventsOf(
  plan: LifePlanRequests | null | undefined,
  day: Date,
  only: Regime | 'all' = 'all',
): LifePlanEvent[] {
  const weekday = format(day, 'EEEE');
  const entries = Object.entries(plan ?? {})
    .flatMap(([key, items]) =>
      isRegime(key) && (only === 'all' || only === key)
        ? ((items ?? []) as Omit<PlanEntry, 'type'>[]).map((item): PlanEntry => ({ ...item, type: key }))
        : [],
    )
    .filter((entry) => entry.scheduleDay || entry.day === weekday)
    .sort((one, other) => (clockNumber(one.time) ?? Infinity) - (clockNumber(other.time) ?? Infinity) || 0);

  const events = new Map<string, LifePlanEvent>();
  for (const entry of entries) {
    const name = `${entry.type} ${entry.time ?? ''}`;
    const event = events.get(name);
    if (event) event.data.push(entry);
    else events.set(name, { name, data: [entry] });
  }
  return [...events.values()];
}

function minutesPast(event: LifePlanEvent, now: Date): number | undefined {
  const planned = clockOn(now, timeOf(event));
  return planned && (now.getTime() - planned.getTime()) / 60_000;
}

/** The event of today that is due about now: within half an hour, the last one if there are several. */
export function eventDueNow(events: readonly LifePlanEvent[], now: Date): LifePlanEvent | undefined {
  return events.findLast((event) => {
    const past = minutesPast(event, now);
    return past !== undefined && Math.abs(Math.floor(past + 0.5)) < DUE_MINUTES;
  });
}

/** The event due now, or else the next one; nothing when the day's events are over. */
export function eventDueNext(events: readonly LifePlanEvent[], now: Date): LifePlanEvent | undefined {
  return eventDueNow(events, now) ?? events.find((event) => (minutesPast(event, now) ?? 0) < 0);
}

export type Standing = 'over' | 'faded' | 'upcoming' | 'plain';

/** How an event of today stands to the clock: long over, just past, coming up soon, or later. */
export function standingOf(event: LifePlanEvent, now: Date): Standing {
  const past = minutesPast(event, now);
  const planned = clockNumber(timeOf(event));
  if (past === undefined || planned === undefined) return 'plain';
  if (past >= DUE_MINUTES) return 'over';
  const ahead = planned - (now.getHours() * 100 + now.getMinutes());
  if (ahead < 0) return 'faded';
  return ahead <= SOON ? 'upcoming' : 'plain';
}

/** Whether the last of the day's events still lies ahead. */
export function dayGoesOn(events: readonly LifePlanEvent[], now: Date): boolean {
  return events.some((event) => (minutesPast(event, now) ?? 0) <= 0);
}

/** A self-test whose time has passed long enough to be taken whenever it suits. */
export function isOverdue(event: LifePlanEvent, now: Date): boolean {
  const planned = clockNumber(timeOf(event));
  return planned !== undefined && planned + 30 <= now.getHours() * 100 + now.getMinutes();
}

const isBlank = (text: string | null | undefined) => !text || text.trim() === '';

function medicineText({ drugName, strength, drugMeasure }: PlanEntry): string {
  return [drugName, strength === '0' ? '' : strength, drugMeasure].filter((part) => !isBlank(part)).join(' ');
}

const workoutText = (name: string | undefined) => (name === 'Isometric' ? 'Exercise' : (name ?? ''));

/** What an event is about, as one text. */
export function remarksOf({ name, data }: LifePlanEvent): string {
  switch (name.split(' ')[0]) {
    case 'smregime':
      return data.map((entry) => entry.remarks).filter((text) => !isBlank(text)).join(', ');
    case 'dietRegime':
      return data[0]?.mealType ?? '';
    case 'fitnessRegime':
      return workoutText(data.at(-1)?.pkg);
    default:
      return data.map(medicineText).filter(Boolean).join(', ');
  }
}

/** A medicine in a list: form, name and, when a measure is given, how much. */
export function medicineRow({ drugType, drugName = '', strength, drugMeasure }: PlanEntry, dash = ' - '): string {
  const name = drugType ? `${drugType}${dash}${drugName}` : drugName;
  if (isBlank(drugMeasure) || Number(drugMeasure) === 0) return name;
  return [name, strength, drugMeasure].filter((part) => !isBlank(part)).join(' ');
}

const LONGEST_REMARK = 35;
const SHORTENED_REMARK = 25;

/** The part of a long remark that fits a card; nothing when the whole remark does. */
export function shortened(remark: string): string | undefined {
  return remark.length < LONGEST_REMARK ? undefined : `${remark.slice(0, SHORTENED_REMARK)}... `;
}

/** Under which time a plan item is logged: its written clock on the day shown, as the phone's zone has it. */
export function loggingTime(item: { time?: string | null } | undefined, day: Date): string {
  return formatISO(clockOn(day, item?.time) ?? day);
}

/** Where an event stands on the 24-hour ruler of ten ticks an hour. */
export function rulerPosition(event: LifePlanEvent): number | undefined {
  const clock = clockOf(timeOf(event));
  return clock ? (Number(clock[1]) + Number(clock[2]) / 60) * 10 - 10 : undefined;
}
