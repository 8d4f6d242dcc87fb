import { addDays } from 'date-fns/addDays';
import { format } from 'date-fns/format';
import { set } from 'date-fns/set';
import { writtenClock } from '../time/clocks';
import { zonedTime } from '../time/timeText';
import { grouped } from '../basics/grouped';
import { isBlank } from '../basics/words';
import type {
  FitnessPlanItem,
  LifePlanRequests,
  MealPlanItem,
  MedicinePlanItem,
  PlanItem,
  SelfTestPlanItem,
} from '../records/lifePlan';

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

/** An event is due from half a minute less than this before its time to as much after it. */
const DUE_MINUTES = 30;

/** From one clock number to the next, not minutes: 8:30 is 830. */
const SOON = 70;

export const regimeOf = (event: LifePlanEvent) => event.name.split(' ')[0] as Regime;
export const timeOf = (event: LifePlanEvent): string => event.data[0]?.time ?? '';

/** 8:30 gives 830; nothing for a time without a clock. */
function clockNumber(time: string | null | undefined): number | undefined {
  const clock = writtenClock(time);
  return clock && clock.hours * 100 + clock.minutes;
}

/** Whether an item is planned for a day: it repeats on its weekday, or every day. */
export const isPlannedFor = ({ day, scheduleDay }: PlanItem, date: Date) =>
  Boolean(scheduleDay) || day === format(date, 'EEEE');

/**
 * What the life plan holds for a day, in order of time; items without a time come last.
 * The plan's own records stay as they are.
 */
export function eventsOf(
  plan: LifePlanRequests | null | undefined,
  day: Date,
  only: Regime | 'all' = 'all',
): LifePlanEvent[] {
  const entries = Object.entries(plan ?? {})
    .flatMap(([key, items]) =>
      isRegime(key) && (only === 'all' || only === key)
        ? ((items ?? []) as Omit<PlanEntry, 'type'>[]).map((item): PlanEntry => ({ ...item, type: key }))
        : [],
    )
    .filter((entry) => isPlannedFor(entry, day))
    .sort((one, other) => (clockNumber(one.time) ?? Infinity) - (clockNumber(other.time) ?? Infinity) || 0);

  const events = grouped(entries, ({ type, time }) => `${type} ${time ?? ''}`);
  return [...events].map(([name, data]) => ({ name, data }));
}

/** How long ago an event was due by the clock on the wall, in minutes; nothing for one without a time. */
function minutesPast(event: LifePlanEvent, now: Date): number | undefined {
  const clock = writtenClock(timeOf(event));
  return (
    clock &&
    (now.getHours() - clock.hours) * 60 + now.getMinutes() - clock.minutes + (now.getSeconds() - clock.seconds) / 60
  );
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

/** A medicine's name and how much of it; a strength of 0 stands for none. */
const medicineText = ({ drugName, strength, drugMeasure }: Partial<PlanEntry>) =>
  [drugName, Number(strength) === 0 ? '' : strength, drugMeasure].filter((part) => !isBlank(part)).join(' ');

const workoutText = (name: string | undefined) => (name === 'Isometric' ? 'Exercise' : (name ?? ''));

/** What an event is about, as one text. */
export function remarksOf({ name, data }: LifePlanEvent): string {
  switch (name.split(' ')[0]) {
    case 'smregime':
      return data
        .map((entry) => entry.remarks)
        .filter((text) => !isBlank(text))
        .join(', ');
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
  return medicineText({ drugName: name, strength, drugMeasure });
}

const LONGEST_REMARK = 35;
const SHORTENED_REMARK = 25;

/** The part of a long remark that fits a card; nothing when the whole remark does. */
export function shortened(remark: string): string | undefined {
  return remark.length < LONGEST_REMARK ? undefined : `${remark.slice(0, SHORTENED_REMARK)}... `;
}

/**
 * The day that a plan's owner lives now, by the clocks of whoever looks at the plan: far away it may be the one
 * before or after. A plan that isn't dated by the day says nothing of it.
 */
export function dayOfOwner(plan: LifePlanRequests | null | undefined, now: Date): Date {
  const written = plan?.dietRegime?.find(({ time }) => time)?.time?.slice(0, 10);
  return [-1, 1].map((days) => addDays(now, days)).find((day) => format(day, 'yyyy-MM-dd') === written) ?? now;
}

/**
 * Under which time a plan item is logged: its written clock on the day shown, with the phone's offset
 * ("2024-05-01T08:30:00+05:30"). An item without a clock is logged under the day's own time.
 */
export function loggingTime(item: Pick<PlanItem, 'time'> | undefined, day: Date): string {
  const clock = writtenClock(item?.time);
  return zonedTime(clock ? set(day, clock) : day);
}

/** Where an event stands on the 24-hour ruler of ten ticks an hour. */
export function rulerPosition(event: LifePlanEvent): number | undefined {
  const clock = writtenClock(timeOf(event));
  return clock && (clock.hours + clock.minutes / 60) * 10 - 10;
}
