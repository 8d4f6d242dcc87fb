/*
 * Turns the vital readings of a day, week, month or year into chart series. Weeks and months share
 * one path: readings are averaged by calendar day, given a slot by their date, and collected in
 * objects that leave out slots without data. Weights are the exception there, as the latest of a
 * day counts instead of the mean. A day skips the averaging and keeps single readings by minute,
 * while a year starts from monthly summaries, or from daily means where the reply has plain
 * readings. Zero stands for no data throughout the slotted series, but not in those of a day.
 */
import {
  calendarDay,
  instantOf,
  minuteOfDay,
  monthDays,
  monthNames,
  monthSlot,
  weekdayNames,
  weekdaySlot,
} from '../time/dateWindows';
import type { AnyDate } from '../time/dateWindows';
import { grouped } from '../basics/grouped';
import { twoDigits } from '../time/minutes';
import { decimalIn, meanOf, numberIn, toTenth, wholeIn } from '../basics/numbers';
import type { PlanGoals } from '../day/planGoals';
import type { MonthSummary, Reading, KpiReadingsReply, YearlyKpiReply } from '../records/progress';
import { sourcesOf } from '../day/sources';
import { poundsOf, rounded } from '../basics/units';

/**
 * The x is a slot's name or a minute of the day; y is where the point is drawn, and the label is
 * the figure to show when that differs from y.
 */
export interface Point<Slot = string | number> {
  x: Slot;
  y: number;
  label?: string | number;
}

/** Lowest, middle and highest values of a slot, or the values of its day. */
export interface Range<Slot = string | number> {
  x: Slot;
  y: number[];
}

type Goals = Pick<PlanGoals, 'WeightGoal'>;
type Slots = readonly (string | number)[];
type Timed = { time?: number | string; src?: string };

/** A weight in the person's unit: where charts place it, and the figure that they show, the same in every period. */
function weightPoint(kilograms: unknown, usesPounds: boolean) {
  const value = decimalIn(kilograms);
  // A weight that came as text keeps its wording when shown in kilograms, while a number is
  // rounded to two places. In pounds both are converted: 68 kg become 149.91 and then '149.9'.
  const label = usesPounds ? toTenth(poundsOf(value)) : typeof kilograms === 'string' ? kilograms : rounded(value, 2);
  // The place is taken from the label and not from the kilograms, so that a point can't disagree
  // with the figure beside it: '149.9' is placed at 149.
  return { y: wholeIn(label), label };
}

/** A typed reading is no device's, also where one has measured too. */
const sourceOf = (list: readonly Timed[]) => sourcesOf(list).join(', ');

/** One value for each slot. Those that stay 0 hold no data and are left out. */
class Series {
  /**
   * Keyed by the position of a slot in the list of slots, not by its name.
   */
  private readonly values = new Map<number, Omit<Point, 'x'>>();

  constructor(private readonly slots: Slots) {}

  set(slot: number | undefined, value: number | Omit<Point, 'x'>) {
    const point = typeof value === 'number' ? { y: value } : value;
    // A later value replaces an earlier one, so callers decide by their order which one counts.
    // NaN fails the comparison and leaves the earlier value in place, but a 0 replaces it and
    // thereby empties the slot.
    if (slot !== undefined && point.y >= 0) this.values.set(slot, point);
  }

  points(): Point[] {
    return this.slots.flatMap((x, place) => {
      const point = this.values.get(place);
      return point?.y ? [{ x, ...point }] : [];
    });
  }
}

/** A list of values for each slot, where 0 is no data either. Slots without any are left out. */
class Ranges {
  private readonly values: number[][];

  constructor(private readonly slots: Slots) {
    this.values = slots.map(() => []);
  }

  add(slot: number | undefined, ...values: number[]) {
    const list = slot === undefined ? undefined : this.values[slot];
    // NaN fails this comparison as well, so unreadable values need no check by the caller; an
    // unknown slot has no list and is passed over.
    for (const value of values) if (value > 0) list?.push(value);
  }

  entries(): Range[] {
    // Hands out the collected lists themselves, in the order of adding and with repeated values.
    // Add everything before calling it, and don't change the result.
    return this.slots.flatMap((x, place) => (this.values[place]?.length ? [{ x, y: this.values[place] }] : []));
  }

  /** Each value once, lowest first. */
  sorted(): Range[] {
    // The comparison by number matters: the default sort compares text and would put 100 before
    // 98. The Set makes a new list, so the collected one stays as it was.
    return this.entries().map(({ x, y }) => ({ x, y: [...new Set(y)].sort((one, other) => one - other) }));
  }
}

const constant = (slots: Slots, y: number): Point[] => slots.map((x) => ({ x, y }));

/** Earliest first. An unreadable time needs a place of its own, or the readings around it would keep theirs. */
const inOrder = <Entry extends Timed>(list: readonly Entry[]) =>
  [...list].sort((one, other) => (instantOf(one.time) || 0) - (instantOf(other.time) || 0));

/** Readings by calendar day, in the order in which the days first occur; without those whose time can't be read. */
function byDay<Entry extends Timed>(list: readonly Entry[] | null | undefined): Entry[][] {
  const days = grouped(list ?? [], ({ time }) => calendarDay(instantOf(time)));
  // Readings without a readable time share the key NaN, which a Map can find although NaN is not
  // equal to itself.
  days.delete(NaN);
  return [...days.values()];
}

/** The mean of a day's values, without those that are no number or below 0; 0 when none is left. */
const dayMean = <Entry>(day: readonly Entry[], valueOf: (entry: Entry) => unknown) =>
  meanOf(day.map((entry) => wholeIn(valueOf(entry)))) || 0;

/**
 * This order is also the order of a day's means in avgBGData, whichever kind was measured first.
 */
const glucoseKinds = ['fasting', 'pre-meal', 'post-prandial', 'random'] as const;
type GlucoseKind = (typeof glucoseKinds)[number];

/**
 * Keys are in lower case, as glucoseKind looks them up that way. Lunch and dinner share a kind, so
 * their readings are pooled into one mean: 100 before lunch and 120 before dinner give 110.
 */
const kindsByType: Record<string, GlucoseKind> = {
  fasting: 'fasting',
  'pre-dinner': 'pre-meal',
  'pre-lunch': 'pre-meal',
  'post-prandial': 'post-prandial',
  random: 'random',
};

type GlucoseReading = Timed & { testType?: string; reading?: unknown };

/**
 * A type that is missing or not in the table gives undefined, in spite of the declared type. Such
 * readings are grouped under undefined, and avgBGData never asks for that group.
 */
const glucoseKind = ({ testType }: GlucoseReading) => kindsByType[testType?.trim().toLowerCase() ?? ''];

/** The day's mean of each kind of glucose reading. */
export const avgBGData = (list?: readonly GlucoseReading[] | null) =>
  byDay(list).flatMap((day) => {
    const kinds = grouped(day, glucoseKind);
    return glucoseKinds.flatMap((testType) => {
      const reading = dayMean(kinds.get(testType) ?? [], (entry) => entry.reading);
      // The mean keeps its fraction here; periodSeries cuts it. Time and source are those of the
      // day's first entry in the list, of whichever kind, which is enough to find the slot.
      return reading ? [{ time: day[0]?.time, testType, src: day[0]?.src, reading }] : [];
    });
  });

/** The day's mean blood pressure; a day needs both values. */
export const avgBPData = (list?: KpiReadingsReply['bloodPressureList']) =>
  byDay(list).flatMap((day) => {
    // Each mean takes the values it can read, also from entries that lack the other one. Only if
    // one of the two means is 0 does the whole day drop out.
    const systolic = Math.trunc(dayMean(day, (entry) => entry.systolic));
    const diastolic = Math.trunc(dayMean(day, (entry) => entry.diastolic));
    return systolic && diastolic
      ? [{ time: day[0]?.time, testType: 'diastolic', src: day[0]?.src, systolic, diastolic }]
      : [];
  });

/** The day's mean of a plain reading. */
const averageReading = (list?: readonly Reading[] | null) =>
  byDay(list).flatMap((day) => {
    const reading = Math.trunc(dayMean(day, (entry) => entry.reading));
    return reading ? [{ time: day[0]?.time, src: day[0]?.src, reading }] : [];
  });

/**
 * One function under three names: a change to it affects all three, and also the weekly, monthly
 * and yearly series of these readings.
 */
export const avgSpO2Data = averageReading;
export const avgHeartRateData = averageReading;
export const avgWaistSizeData = averageReading;

/** What the week's and the month's records have in common. */
function periodSeries(reply: KpiReadingsReply, slots: Slots, slotOf: (date: Date) => number, usesPounds: boolean) {
  const series = () => new Series(slots);
  const [weight, fasting, preMeal, postMeal, random, systolic, diastolic] = [
    series(),
    series(),
    series(),
    series(),
    series(),
    series(),
    series(),
  ];
  const glucoseSeries = { fasting, 'pre-meal': preMeal, 'post-prandial': postMeal, random };
  const allGlucose = new Ranges(slots);
  const weights = reply.bodyWeightList ?? [];
  const glucose = avgBGData(reply.bloodGlucoseList);
  const pressure = avgBPData(reply.bloodPressureList);
  // An unreadable time has no slot, and Series and Ranges both ignore an undefined slot. Slots
  // know nothing of the period itself: in a month, 5 February and 5 March would both land in slot
  // 4, so the reply must hold the readings of one period.
  const slotAt = (time: number | string | undefined) => {
    const instant = instantOf(time);
    return Number.isNaN(instant) ? undefined : slotOf(new Date(instant));
  };

  // The latest weighing of a day counts, whichever way the list runs.
  for (const { time, reading } of inOrder(weights)) weight.set(slotAt(time), weightPoint(reading, usesPounds));
  for (const { time, testType, reading } of glucose) {
    // Cut and not rounded: a mean of 107.5 is drawn at 107, here and in the joint list, so that
    // the two agree.
    glucoseSeries[testType].set(slotAt(time), Math.trunc(reading));
    allGlucose.add(slotAt(time), Math.trunc(reading));
  }
  for (const day of pressure) {
    systolic.set(slotAt(day.time), day.systolic);
    diastolic.set(slotAt(day.time), day.diastolic);
  }
  const plain = (list: readonly Reading[] | null | undefined) => {
    const days = averageReading(list);
    const values = series();
    for (const { time, reading } of days) values.set(slotAt(time), reading);
    // The source is undefined when no day has a usable mean, which lets the week leave out the
    // field; an empty text would still create it.
    return { points: values.points(), source: days.length > 0 ? sourceOf(list ?? []) : undefined };
  };
  return {
    weight: weight.points(),
    fasting: fasting.points(),
    preMeal: preMeal.points(),
    postMeal: postMeal.points(),
    random: random.points(),
    allGlucose: allGlucose.sorted(),
    systolic: systolic.points(),
    diastolic: diastolic.points(),
    spO2: plain(reply.spO2List),
    heartRate: plain(reply.heartRateList),
    waistSize: plain(reply.waistSizeList),
    weightSource: sourceOf(weights),
    glucose,
    pressure,
  };
}

/** A Monday-to-Sunday week of vital readings as chart series. */
export function calculateWeeklyKpi(reply: KpiReadingsReply, goals: Goals, usesPounds = false) {
  // The goal is used as it comes, whatever usesPounds says, so it must already be in the unit of
  // the weights. The sources of pressure and glucose are read from the daily means, which carry
  // only the source of each day's first entry; the month reads them from the full lists.
  const week = periodSeries(reply, weekdayNames, weekdaySlot, usesPounds);
  return {
    FastingDataWeekly: week.fasting,
    preMealDataWeekly: week.preMeal,
    postMealDataWeekly: week.postMeal,
    RandomDataWeekly: week.random,
    bgAllWeekly: week.allGlucose,
    BpSystolicWeekly: week.systolic,
    BpDiastolicWeekly: week.diastolic,
    weightDataWeekly: week.weight,
    spO2Weekly: week.spO2.points,
    heartRateWeekly: week.heartRate.points,
    waistSizeWeekly: week.waistSize.points,
    goalweightDataWeekly: constant(weekdayNames, Math.trunc(goals.WeightGoal)),
    weightSourceWeekly: week.weightSource,
    bpSourceWeekly: sourceOf(week.pressure),
    bgSourceWeekly: sourceOf(week.glucose),
    ...(week.spO2.source !== undefined && { spO2SourceWeekly: week.spO2.source }),
    ...(week.heartRate.source !== undefined && { heartRateSourceWeekly: week.heartRate.source }),
    ...(week.waistSize.source !== undefined && { waistSizeSourceWeekly: week.waistSize.source }),
  };
}

/** A calendar month of vital readings as chart series; the date lies in that month. */
export function calculateMonthlyKpi(reply: KpiReadingsReply, date: AnyDate, goals: Goals, usesPounds = false) {
  const days = monthDays(date);
  // Days count from 1 and slots from 0: the 5th goes to slot 4, whose name in the list of days is
  // 5.
  const month = periodSeries(reply, days, (time) => time.getDate() - 1, usesPounds);
  return {
    FastingDataMonthly: month.fasting,
    PreMealDataMonthly: month.preMeal,
    PostMealDataMonthly: month.postMeal,
    RandomDataMonthly: month.random,
    bgAllMonthly: month.allGlucose,
    BpSystolicMonthly: month.systolic,
    BpDiastolicMonthly: month.diastolic,
    weightDataTotal: month.weight,
    spO2Monthly: month.spO2.points,
    heartRateMonthly: month.heartRate.points,
    waistSizeMonthly: month.waistSize.points,
    goalweightDataMonthly: constant(days, goals.WeightGoal),
    goalBgDataLowerMonthly: constant(days, 70),
    goalBgDataUpperMonthly: constant(days, 180),
    goalBpDiastolicMonthly: constant(days, 80),
    goalBpSystolicMonthly: constant(days, 120),
    categoriesMonthly: days.map(twoDigits),
    DaysArray: days.length,
    weightSourceMonthly: month.weightSource,
    bpSourceMonthly: month.pressure.length > 0 ? sourceOf(reply.bloodPressureList ?? []) : '',
    bgSourceMonthly: month.glucose.length > 0 ? sourceOf(reply.bloodGlucoseList ?? []) : '',
  };
}

type DayPoint = Point<number>;

/**
 * Looser than the table for weeks and months: any type with PRE in it counts as before a meal, so
 * 'pre-exercise' shows up in a day but not in a week. POST-PRANDIAL contains no PRE and still
 * reaches its own case.
 */
function dayKind(testType: string | null | undefined): 'fasting' | 'preMeal' | 'postMeal' | 'random' | undefined {
  const type = testType?.trim().toUpperCase() ?? '';
  if (type === 'FASTING') return 'fasting';
  if (type.includes('PRE')) return 'preMeal';
  if (type === 'POST-PRANDIAL') return 'postMeal';
  return type === 'RANDOM' ? 'random' : undefined;
}

/**
 * Sorts a copy, and points of the same minute keep their order, so a correction stays behind the
 * value it corrects.
 */
const byMinute = (points: readonly DayPoint[]) => [...points].sort((one, other) => one.x - other.x);

/**
 * A day's readings in their own order, but those of one minute from the earliest to the latest: whoever
 * corrects a value at once means the last one.
 */
export function orderedInMinutes<Entry extends Timed>(list: readonly Entry[] | null | undefined): Entry[] {
  // Each minute gets a queue of its entries, earliest first by the full time with its seconds.
  const minutes = grouped(inOrder(list ?? []), ({ time }) => minuteOfDay(time));
  // Every place in the list takes the next entry from the queue of its own minute. With 08:00:40,
  // 09:00 and 08:00:10 in the list, the result is 08:00:10, 09:00 and 08:00:40: the minutes stay
  // where they were and only the two at 08:00 change places.
  return (list ?? []).flatMap(({ time }) => minutes.get(minuteOfDay(time))?.shift() ?? []);
}

/** A day's vital readings as points by the minute. */
export function calculateDailyKpi(reply: KpiReadingsReply, goals: Goals, usesPounds = false) {
  const pointsOf = <Entry extends Timed>(
    list: readonly Entry[] | null | undefined,
    valueOf: (entry: Entry) => unknown,
  ): DayPoint[] =>
    orderedInMinutes(list).flatMap((entry) => {
      const x = minuteOfDay(entry.time);
      const y = wholeIn(valueOf(entry));
      // Both comparisons are false for NaN, which drops an unreadable time or value. Unlike in the
      // slotted series, a 0 is kept.
      return x >= 0 && y >= 0 ? [{ x, y }] : [];
    });
  const glucose = reply.bloodGlucoseList ?? [];
  const ofKind = (kind: ReturnType<typeof dayKind>) =>
    pointsOf(
      glucose.filter(({ testType }) => dayKind(testType) === kind),
      ({ reading }) => reading,
    );
  const [fasting, preMeal, postMeal] = [ofKind('fasting'), ofKind('preMeal'), ofKind('postMeal')];
  const random = ofKind('random').map((point) => ({ ...point, food: '' }));
  const weights = orderedInMinutes(reply.bodyWeightList);
  // Needed before the conversion of body fat: Number turns null and an empty text into 0, and that
  // would be drawn as a point.
  const present = (value: unknown) => value !== null && value !== undefined && value !== '';
  // Goes entry by entry because pointsOf may drop some, and a label must stay with its own point.
  // A list of one can't be put in order, so the weights are ordered beforehand.
  const labelled = (list: typeof weights, labelOf: (entry: (typeof weights)[number]) => string | number) =>
    list.flatMap((entry) => pointsOf([entry], labelOf).map((point) => ({ ...point, label: labelOf(entry) })));
  const spO2 = reply.spO2List ?? [];

  // Fasting, post-meal and joint glucose are sorted by minute; the other series keep the order of
  // orderedInMinutes. In the joint list, the order of joining decides between kinds that share a
  // minute. The goal line ends at 1439, which is 23:59, and originalResp is the reply itself and
  // not a copy.
  return {
    FastingDataDaily: byMinute(fasting),
    preMealDataDaily: preMeal,
    postMealDataDaily: byMinute(postMeal),
    RandomDataDaily: random,
    bgAllDaily: byMinute([...postMeal, ...preMeal, ...random, ...fasting]),
    BpSystolicDaily: pointsOf(reply.bloodPressureList, ({ systolic }) => systolic),
    BpDiastolicDaily: pointsOf(reply.bloodPressureList, ({ diastolic }) => diastolic),
    weightDataDaily: labelled(
      weights.filter(({ reading }) => present(reading)),
      ({ reading }) => weightPoint(reading, usesPounds).label,
    ),
    bodyFatdataDaily: labelled(
      weights.filter(({ bodyFat }) => present(bodyFat)),
      ({ bodyFat }) => Number(bodyFat),
    ),
    spO2DailyData: pointsOf(spO2, ({ reading }) => reading),
    heartRateDailyData: pointsOf(reply.heartRateList, ({ reading }) => reading),
    waistSizeDailyData: pointsOf(reply.waistSizeList, ({ reading }) => reading),
    weightGoalDaily: [
      { x: -30, y: goals.WeightGoal },
      { x: 1439, y: goals.WeightGoal },
    ],
    weightSourceDaily: sourceOf(weights),
    bpSourceDaily: sourceOf(reply.bloodPressureList ?? []),
    bgSourceDaily: sourceOf(glucose),
    ...(spO2.length > 0 && { spO2SourceDaily: sourceOf(spO2) }),
    originalResp: reply,
  };
}

/** One entry a month from several lists: the means of their figures. */
export const avgYearDataPreMeal = (summaries: readonly MonthSummary[]): MonthSummary[] =>
  [...grouped(summaries, ({ month }) => String(month ?? '').slice(0, 3))].map(([month, list]) => ({
    month,
    src: list[0]?.src,
    min: meanOf(list.map(({ min }) => numberIn(min))) || 0,
    median: meanOf(list.map(({ median }) => numberIn(median))) || 0,
    max: meanOf(list.map(({ max }) => numberIn(max))) || 0,
  }));

/** A year of vital readings by month. */
export function calculateYearlyyKpi(reply: YearlyKpiReply, _year: AnyDate, goals: Goals, usesPounds = false) {
  // The joint glucose list is filled as a side effect of the calls to months that pass true, so
  // these must come before the result is put together.
  const { bloodGlucose, bloodPressure } = reply;
  const allGlucose = new Ranges(monthNames);
  const months = (
    list: readonly MonthSummary[] | null | undefined,
    isGlucose = false,
    pointOf: (value: unknown) => Omit<Point, 'x'> = (value) => ({ y: wholeIn(value) }),
  ) => {
    const medians = new Series(monthNames);
    const ranges = new Ranges(monthNames);
    for (const { month, min, median, max } of list ?? []) {
      const slot = monthSlot(month);
      const middle = pointOf(median);
      // A month that occurs twice in a list keeps its last usable median, while its range collects
      // the values of both entries.
      medians.set(slot, middle);
      // The order lowest, middle, highest is what the box relies on. A missing figure is skipped,
      // so a month with a median of 99 alone gives [99].
      ranges.add(slot, pointOf(min).y, middle.y, pointOf(max).y);
      if (isGlucose) allGlucose.add(slot, middle.y);
    }
    // Uses entries and not sorted, which would merge equal figures and turn [69, 69, 69] into
    // [69].
    return { points: medians.points(), ranges: ranges.entries() };
  };
  /** A month's value is the mean of its days. */
  const plain = (list: readonly Reading[] | null | undefined) => {
    const values = new Series(monthNames);
    // The month of an entry can be taken without a check, since averageReading has already left
    // out unreadable times. Days of 97 and 94 average 95.5, and the month shows 95.
    for (const [month, days] of grouped(averageReading(list), ({ time }) => new Date(instantOf(time)).getMonth())) {
      values.set(month, Math.trunc(meanOf(days.map(({ reading }) => reading))));
    }
    return values.points();
  };

  const weight = months(reply.bodyWeight, false, (value) => weightPoint(value, usesPounds));
  const diastolic = months(bloodPressure?.diastolic);
  const systolic = months(bloodPressure?.systolic);
  const fasting = months(bloodGlucose?.fasting, true);
  const postMeal = months(bloodGlucose?.postPrandial, true);
  // Merged into one entry a month first: passed on separately, the dinner median would replace
  // that of lunch, and the range would hold six values instead of three.
  const beforeMeals = avgYearDataPreMeal([...(bloodGlucose?.preLunch ?? []), ...(bloodGlucose?.preDinner ?? [])]);
  const preMeal = months(beforeMeals, true);
  const random = months(bloodGlucose?.random, true);
  // Asked for the source only when there is no summary from before a meal; otherwise those
  // summaries alone name it.
  const otherGlucose = () =>
    [bloodGlucose?.fasting, bloodGlucose?.postPrandial, bloodGlucose?.random].flatMap((list) => list ?? []);

  return {
    FastingDataYearly: fasting.points,
    preMealDataYearly: preMeal.points,
    postMealDataYearly: postMeal.points,
    RandomDataYearly: random.points,
    bgAllYearly: allGlucose.sorted(),
    BpSystolicYearly: systolic.points,
    BpDiastolicYearly: diastolic.points,
    weightDataYearly: weight.points,
    spO2Yearly: plain(reply.spO2List),
    heartRateYearly: plain(reply.heartRateList),
    waistSizeYearly: plain(reply.waistSizeList),
    goalweightDataYearly: constant(monthNames, goals.WeightGoal),
    weightDataYearlyAll: weight.ranges,
    BpSystolicYearlyAll: systolic.ranges,
    BpDiastolicYearlyAll: diastolic.ranges,
    FastingDataYearlyAll: fasting.ranges,
    preMealDataYearlyAll: preMeal.ranges,
    postMealDataYearlyAll: postMeal.ranges,
    RandomDataYearlyAll: random.ranges,
    categoriesYearly: monthNames.map((month) => month.toUpperCase()),
    weightSourceYearly: sourceOf(reply.bodyWeight ?? []),
    bpSourceYearly: sourceOf(bloodPressure?.diastolic ?? []),
    bgSourceYearly: sourceOf(beforeMeals.length > 0 ? beforeMeals : otherGlucose()),
    latestWeight: reply.latestWeight ?? 0,
  };
}
