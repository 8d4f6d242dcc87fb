/*
 * Turns a reply's vital readings into chart series for a day, a week, a month or a year. Week and
 * month share one path: readings other than weights are averaged by calendar day, then each value
 * goes into the slot of its weekday or date. A year is built mainly from monthly figures that come
 * ready in the reply, while a day keeps its single readings at their minutes. In the slotted
 * series 0 stands for no data, so such slots vanish from the chart.
 */
import { daysInMonth, monthNames, monthSlot, weekdayNames, weekdaySlot } from './dateWindows';
import type { AnyDate } from './dateWindows';
import type { PlanGoals } from './planGoals';
import type { MonthFigures, Reading, VitalsRecord, YearVitalsRecord } from './records/progress';
import { getSourceDisplayName } from './sources';

/**
 * The slot is a weekday, a day's number, a month or a minute of the day. For a day's weight and
 * body fat y is cut to a whole number, and the label keeps the finer value.
 */
export interface Point<Slot = string | number> {
  x: Slot;
  y: number;
  label?: string | number;
}

/** Lowest, middle and highest values of a slot, or the values of its day. */
export interface Range<Slot = string | number> {
  x: Slot;
  /**
   * In a year's ranges these are lowest, median and highest in that order. A missing one is
   * dropped and not held open, so a place in a shorter list doesn't tell which value it is.
   */
  y: number[];
}

type Goals = Pick<PlanGoals, 'WeightGoal'>;
type Slots = readonly (string | number)[];
type Timed = { time?: number | string; src?: string };

const POUNDS_IN_KILOGRAM = 2.20462;

/** The whole number that a value begins with; nothing when it begins with none. */
function whole(value: unknown): number | undefined {
  // Going by way of text makes null unreadable, where Number(null) would give 0. Both 72.9 and
  // "72.9" give 72.
  const number = Math.trunc(Number.parseFloat(String(value)));
  return Number.isNaN(number) ? undefined : number;
}

/**
 * Cuts twice, before and after the conversion: 70.9 kg becomes 70, then 154.32 and so 154 pounds.
 */
const weightOf = (kilograms: unknown, usesPounds: boolean) => {
  const weight = whole(kilograms);
  return weight !== undefined && usesPounds ? Math.trunc(weight * POUNDS_IN_KILOGRAM) : weight;
};

const sourceOf = (list: readonly Timed[]) => (list.length === 0 ? '' : getSourceDisplayName(list));

/** One value for each slot. Those that stay 0 hold no data and are left out. */
class Series {
  /**
   * Runs parallel to the slots: the value at a place belongs to the slot at that place.
   */
  private readonly values: number[];

  constructor(private readonly slots: Slots) {
    this.values = slots.map(() => 0);
  }

  set(slot: number | undefined, value: number | undefined) {
    // A later value replaces an earlier one in the same slot. Slots outside the list and missing
    // values are ignored, so callers can pass on what they couldn't read.
    if (slot !== undefined && slot in this.slots && value !== undefined) this.values[slot] = value;
  }

  points(): Point[] {
    // A reading that is truly 0 is left out as well, as it looks the same as an empty slot.
    return this.slots.flatMap((x, place) => (this.values[place] ? [{ x, y: this.values[place] }] : []));
  }
}

/** A list of values for each slot. Slots without any are left out. */
class Ranges {
  private readonly values: number[][];

  constructor(private readonly slots: Slots) {
    // Each slot needs a list of its own, since add() appends to it in place.
    this.values = slots.map(() => []);
  }

  /**
   * Unlike in Series, values pile up in a slot, and a 0 is kept.
   */
  add(slot: number | undefined, ...values: (number | undefined)[]) {
    if (slot === undefined) return;
    this.values[slot]?.push(...values.filter((value) => value !== undefined));
  }

  entries(): Range[] {
    // Hands out the stored lists themselves, not copies; sorted() builds new ones from them.
    return this.slots.flatMap((x, place) => (this.values[place]?.length ? [{ x, y: this.values[place] }] : []));
  }

  /** Each value once, lowest first. */
  sorted(): Range[] {
    // The comparison is needed because a plain sort goes by text and would put 100 before 90.
    return this.entries().map(({ x, y }) => ({ x, y: [...new Set(y)].sort((one, other) => one - other) }));
  }
}

/**
 * A level line, such as a goal, with the same height in each slot.
 */
const constant = (slots: Slots, y: number): Point[] => slots.map((x) => ({ x, y }));

/**
 * The time is required here because readings without one never reach a day.
 */
interface DayAverage extends Timed {
  time: number | string;
}

/** Groups readings by calendar day and takes the mean of each value. Days without any value are left out. */
function dayAverages<Entry extends Timed, Name extends string>(
  list: readonly Entry[] | null | undefined,
  valuesOf: (entry: Entry) => Partial<Record<Name, unknown>>,
): (DayAverage & Partial<Record<Name, number>>)[] {
  // A Map keeps the order of insertion, so days come out in the order in which the list first
  // names them, not by date.
  const days = new Map<string, { first: DayAverage; sums: Map<string, [sum: number, count: number]> }>();
  for (const entry of list ?? []) {
    const { time } = entry;
    const date = new Date(time ?? '');
    if (time === undefined || Number.isNaN(date.getTime())) continue;
    // The month counts from 0, which does no harm in a key. The dashes keep 1-11 and 11-1 apart.
    const key = `${date.getFullYear()}-${date.getMonth()}-${date.getDate()}`;
    let day = days.get(key);
    // Time and source are those of the day's first entry in the list. The day is entered before
    // its values are looked at, so one without a usable value still comes out with these two
    // alone; the callers below drop it.
    if (!day) days.set(key, (day = { first: { time, src: entry.src }, sums: new Map() }));
    for (const [name, value] of Object.entries(valuesOf(entry))) {
      const number = whole(value);
      // Values are cut to whole numbers before they are added, and negative ones don't count:
      // 97.8, 102.5 and -1 give (97 + 102) / 2 = 99.5. A 0 does count and lowers the mean.
      if (number === undefined || number < 0) continue;
      const [sum, count] = day.sums.get(name) ?? [0, 0];
      day.sums.set(name, [sum + number, count + 1]);
    }
  }
  return [...days.values()].map(({ first, sums }) => ({
    ...first,
    ...(Object.fromEntries([...sums].map(([name, [sum, count]]) => [name, sum / count])) as Partial<Record<Name, number>>),
  }));
}

/**
 * Within a day the averaged entries follow this order.
 */
const glucoseKinds = ['fasting', 'pre-meal', 'post-prandial', 'random'] as const;
type GlucoseKind = (typeof glucoseKinds)[number];

/**
 * Readings before lunch and before dinner are averaged together as one kind. A type that isn't
 * listed adds no value to its day.
 */
const kindsByType: Record<string, GlucoseKind> = {
  fasting: 'fasting',
  'pre-dinner': 'pre-meal',
  'pre-lunch': 'pre-meal',
  'post-prandial': 'post-prandial',
  random: 'random',
};

type GlucoseReading = Timed & { testType?: string; reading?: unknown };

const glucoseByDay = (list: readonly GlucoseReading[] | null | undefined) =>
  dayAverages<GlucoseReading, GlucoseKind>(list, ({ testType, reading }) => {
    // Case and outer spaces don't matter, so " Fasting" is found too.
    const kind = kindsByType[testType?.trim().toLowerCase() ?? ''];
    return kind ? { [kind]: reading } : {};
  });

/** The day's mean of each kind of glucose reading. */
export const avgBGData = (list?: readonly GlucoseReading[] | null) =>
  glucoseByDay(list).flatMap(({ time, src, ...means }) =>
    glucoseKinds.flatMap((testType) => {
      const reading = means[testType];
      // A day gives up to four entries, one for each kind with a mean above 0. The mean is still
      // unrounded here; periodSeries cuts it.
      return reading ? [{ time, testType, src, reading }] : [];
    }),
  );

/** The day's mean blood pressure; a day needs both values. */
export const avgBPData = (list?: VitalsRecord['bloodPressureList']) =>
  dayAverages<NonNullable<typeof list>[number], 'systolic' | 'diastolic'>(list, ({ systolic, diastolic }) => ({ systolic, diastolic })).flatMap(
    ({ time, src, systolic = 0, diastolic = 0 }) => {
      // The two means are taken separately, so they may rest on different readings of the day. 120
      // and 125 give 122.5 and so 122; a missing side becomes 0 and drops the day.
      const means = { systolic: Math.trunc(systolic), diastolic: Math.trunc(diastolic) };
      return means.systolic && means.diastolic ? [{ time, testType: 'diastolic', src, ...means }] : [];
    },
  );

/** The day's mean of a plain reading. */
const averageReading = (list?: readonly Reading[] | null) =>
  dayAverages<Reading, 'reading'>(list, ({ reading }) => ({ reading })).flatMap(({ time, src, reading = 0 }) =>
    Math.trunc(reading) ? [{ time, src, reading: Math.trunc(reading) }] : [],
  );

/**
 * One function under three names: a change to it reaches all three, and the week's, month's and
 * year's charts as well.
 */
export const avgSpO2Data = averageReading;
export const avgHeartRateData = averageReading;
export const avgWaistSizeData = averageReading;

/** What the week's and the month's records have in common. */
function periodSeries(reply: VitalsRecord, slots: Slots, slotOf: (date: Date) => number, usesPounds: boolean) {
  const series = () => new Series(slots);
  const [weight, fasting, preMeal, postMeal, random, systolic, diastolic] = [series(), series(), series(), series(), series(), series(), series()];
  // The keys must match glucoseKinds, because the loop below picks a series by the entry's
  // testType.
  const glucoseSeries = { fasting, 'pre-meal': preMeal, 'post-prandial': postMeal, random };
  const allGlucose = new Ranges(slots);
  const weights = reply.bodyWeightList ?? [];
  const glucose = avgBGData(reply.bloodGlucoseList);
  const pressure = avgBPData(reply.bloodPressureList);
  // The slot comes from the weekday or the day of the month alone, so the reply has to hold just
  // the one period: a reading of another week would land among these. An unreadable time gives no
  // slot, and set() and add() then do nothing.
  const slotAt = (time: number | string | undefined) => {
    const date = new Date(time ?? '');
    return Number.isNaN(date.getTime()) ? undefined : slotOf(date);
  };

  // Weights are not averaged: of several on one day, the last in the list stays.
  for (const { time, reading } of weights) weight.set(slotAt(time), weightOf(reading, usesPounds));
  // The combined ranges receive the day's mean of each kind, not the single readings.
  for (const { time, testType, reading } of glucose) {
    glucoseSeries[testType].set(slotAt(time), whole(reading));
    allGlucose.add(slotAt(time), whole(reading));
  }
  for (const day of pressure) {
    systolic.set(slotAt(day.time), day.systolic);
    diastolic.set(slotAt(day.time), day.diastolic);
  }
  const plain = (list: readonly Reading[] | null | undefined) => {
    const days = averageReading(list);
    const values = series();
    for (const { time, reading } of days) values.set(slotAt(time), reading);
    // The source is missing when no day had a usable value, which lets the week leave out its key.
    // Otherwise it is taken from the full list, not from the averaged days.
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
export function calculateWeeklyKpi(reply: VitalsRecord, goals: Goals, usesPounds = false) {
  const week = periodSeries(reply, weekdayNames, weekdaySlot, usesPounds);
  // Pressure and glucose sources are read from the averaged days here, whereas the month reads
  // them from the reply's own lists. Spreading false adds nothing, so the last three keys exist
  // only where there is a source.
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
export function calculateMonthlyKpi(reply: VitalsRecord, date: AnyDate, goals: Goals, usesPounds = false) {
  const day = new Date(date);
  // The month is raised by one because daysInMonth counts January as 1.
  const DaysArray = daysInMonth(day.getMonth() + 1, day.getFullYear());
  const days = Array.from({ length: DaysArray }, (_, place) => place + 1);
  // The first of the month goes into slot 0.
  const month = periodSeries(reply, days, (time) => time.getDate() - 1, usesPounds);
  // The sources of pressure and glucose stay empty when no day could be averaged, even if the
  // reply lists readings.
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
    categoriesMonthly: days.map((number) => String(number).padStart(2, '0')),
    DaysArray,
    weightSourceMonthly: month.weightSource,
    bpSourceMonthly: month.pressure.length > 0 ? sourceOf(reply.bloodPressureList ?? []) : '',
    bgSourceMonthly: month.glucose.length > 0 ? sourceOf(reply.bloodGlucoseList ?? []) : '',
  };
}

type DayPoint = Point<number>;

/**
 * Wider than kindsByType: a type with "PRE" anywhere in it counts as before a meal, so
 * "pre-breakfast" has a place in the day's chart but not in the averages.
 */
function dayKind(testType = ''): 'fasting' | 'preMeal' | 'postMeal' | 'random' | undefined {
  const type = testType.trim().toUpperCase();
  if (type === 'FASTING') return 'fasting';
  if (type.includes('PRE')) return 'preMeal';
  if (type === 'POST-PRANDIAL') return 'postMeal';
  return type === 'RANDOM' ? 'random' : undefined;
}

/**
 * Sorts a copy, because sort() changes the list it is called on.
 */
const byMinute = (points: readonly DayPoint[]) => [...points].sort((one, other) => one.x - other.x);

/**
 * Rounds to the nearest tenth and returns text, so that a whole value keeps its ".0": 154.3234
 * gives "154.3".
 */
const toTenth = (value: number) => (Math.floor(value * 10 + 0.5) / 10).toFixed(1);

/** A day's vital readings as points by the minute. */
export function calculateDailyKpi(reply: VitalsRecord, goals: Goals, usesPounds = false) {
  // Each reading stays a point of its own, in the order of the list, and a 0 is kept. Entries with
  // an unreadable time or value are left out.
  const pointsOf = <Entry extends Timed>(list: readonly Entry[] | null | undefined, valueOf: (entry: Entry) => unknown): DayPoint[] =>
    (list ?? []).flatMap((entry) => {
      const time = new Date(entry.time ?? '');
      const y = whole(valueOf(entry));
      // Half past seven stands at 7 * 60 + 30 = 450.
      return Number.isNaN(time.getTime()) || y === undefined ? [] : [{ x: time.getHours() * 60 + time.getMinutes(), y }];
    });
  const glucose = reply.bloodGlucoseList ?? [];
  const ofKind = (kind: ReturnType<typeof dayKind>) =>
    pointsOf(glucose.filter(({ testType }) => dayKind(testType) === kind), ({ reading }) => reading);
  const [fasting, preMeal, postMeal] = [ofKind('fasting'), ofKind('preMeal'), ofKind('postMeal')];
  const random = ofKind('random').map((point) => ({ ...point, food: '' }));
  const weights = reply.bodyWeightList ?? [];
  // Empty values must go before the conversion, since Number(null) is 0 and would be drawn as a
  // weight of "0.0". A real 0 passes.
  const present = (value: unknown) => value !== null && value !== undefined && value !== '';
  const pounds = (reading: unknown) => toTenth(Number(reading) * POUNDS_IN_KILOGRAM);
  // Entries go through pointsOf one at a time, so that a dropped one can't shift the labels
  // against the points. The height is cut from the label: 70 kg in pounds has the label "154.3"
  // and the height 154.
  const labelled = (list: typeof weights, labelOf: (entry: (typeof weights)[number]) => string | number) =>
    list.flatMap((entry) => pointsOf([entry], labelOf).map((point) => ({ ...point, label: labelOf(entry) })));
  const spO2 = reply.spO2List ?? [];

  // The lists that are not sorted here keep the reply's order. In the combined glucose list,
  // readings of the same minute stay in the order in which the kinds are joined, as the sort is
  // stable.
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
      ({ reading }) => (usesPounds ? pounds(reading) : (reading ?? '')),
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

const mean = (values: readonly (number | null | undefined)[]) => {
  // One missing value turns the sum into NaN and the mean into 0, which the series treat as no
  // data. An empty list would give 0 / 0, so callers pass at least one value.
  const sum = values.reduce<number>((total, value) => total + Number(value ?? NaN), 0);
  return Number.isNaN(sum) ? 0 : sum / values.length;
};

/** One entry a month from several lists: the means of their figures. */
export function avgYearDataPreMeal(summaries: readonly MonthFigures[]): MonthFigures[] {
  const months = new Map<string, MonthFigures[]>();
  for (const summary of summaries) {
    // Three letters bring "January" and "Jan" together. A missing month becomes an empty name, for
    // which monthSlot finds no slot.
    const month = String(summary.month ?? '').slice(0, 3);
    months.set(month, [...(months.get(month) ?? []), summary]);
  }
  // A lowest value of 80 before lunch and 100 before dinner gives 90. The source is that of the
  // month's first entry.
  return [...months].map(([month, list]) => ({
    month,
    src: list[0]?.src,
    min: mean(list.map(({ min }) => min)),
    median: mean(list.map(({ median }) => median)),
    max: mean(list.map(({ max }) => max)),
  }));
}

/** A year of vital readings by month. */
export function calculateYearlyyKpi(reply: YearVitalsRecord, _year: AnyDate, goals: Goals, usesPounds = false) {
  const { bloodGlucose, bloodPressure } = reply;
  // Shared by the glucose calls of months() below, each of which adds its medians, so it is
  // complete only after the last of them.
  const allGlucose = new Ranges(monthNames);
  // The medians make the line of the chart, and all three figures make its ranges. A second entry
  // for a month would replace the median but add to the range.
  const months = (
    list: readonly MonthFigures[] | null | undefined,
    valueOf: (value: unknown) => number | undefined = whole,
    isGlucose = false,
  ) => {
    const medians = new Series(monthNames);
    const ranges = new Ranges(monthNames);
    for (const { month, min, median, max } of list ?? []) {
      const slot = monthSlot(month);
      medians.set(slot, valueOf(median));
      ranges.add(slot, valueOf(min), valueOf(median), valueOf(max));
      if (isGlucose) allGlucose.add(slot, valueOf(median));
    }
    return { points: medians.points(), ranges: ranges.entries() };
  };
  /** A month's value is the mean of its days. */
  const plain = (list: readonly Reading[] | null | undefined) => {
    const values = new Series(monthNames);
    const days = averageReading(list);
    monthNames.forEach((_, slot) => {
      // Days are matched by month alone, so the list has to hold a single year.
      const ofMonth = days.filter(({ time }) => new Date(time).getMonth() === slot).map(({ reading }) => reading);
      if (ofMonth.length > 0) values.set(slot, Math.trunc(mean(ofMonth)));
    });
    return values.points();
  };

  const weight = months(reply.bodyWeight, (value) => weightOf(value, usesPounds));
  const diastolic = months(bloodPressure?.diastolic);
  const systolic = months(bloodPressure?.systolic);
  const fasting = months(bloodGlucose?.fasting, whole, true);
  const postMeal = months(bloodGlucose?.postPrandial, whole, true);
  // Both lists name the same months, so they are merged first. Otherwise the dinner medians would
  // replace those of lunch and a range would hold six values.
  const beforeMeals = avgYearDataPreMeal([...(bloodGlucose?.preLunch ?? []), ...(bloodGlucose?.preDinner ?? [])]);
  const preMeal = months(beforeMeals, whole, true);
  const random = months(bloodGlucose?.random, whole, true);
  // Names the glucose source when there are no readings from before meals.
  const glucoseLists = [bloodGlucose?.fasting, bloodGlucose?.postPrandial, bloodGlucose?.random].flatMap((list) => list ?? []);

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
    bgSourceYearly: sourceOf(beforeMeals.length > 0 ? beforeMeals : glucoseLists),
    latestWeight: reply.latestWeight ?? 0,
  };
}
