/*
 * Decides what the chart of a health test contains, without drawing it. A table gives each test
 * its unit, axis, kinds of readings and healthy range; chartOf takes the entry of the test, swaps
 * in pounds where they are used, keeps the kinds that pass the filter and fetches their points for
 * the period. From these come the series, boxes, goal lines and cards, and at last the list of
 * values that the axis has to deal with.
 */
import type { ChartSeries, PeriodChartProps } from '@/components/charts';
import type { Period } from '@/domain/readings/chartAxes';
import { healthyValues } from '@/domain/readings/charts';
import type { CardTitle } from '@/domain/day/goalCards';
import type { HealthTest } from './healthTests';
import { getGraphData, getSource, getSpread } from './getGraphData';
import type { SeriesKey, SpreadKey } from './getGraphData';
import type { Readings } from './useFigures';

export type SeriesSymbol = NonNullable<ChartSeries['symbol']>;

/** A kind of reading that a person can look at alone. */
interface Kind {
  name: string;
  /**
   * Names the row of the field table in getGraphData; the period then picks the field.
   */
  key: SeriesKey;
  symbol: SeriesSymbol;
  /** The goal that the kind has of its own. */
  goal?: number;
  /**
   * Kinds without a title, such as Pre Meal and Random, get no goal card.
   */
  card?: CardTitle;
  /**
   * Used in the yearly chart alone. The kinds of glucose have none, as bgAll covers them together.
   */
  spread?: SpreadKey;
}

interface Look {
  unit: string;
  units: string;
  /** The least that the axis shows, and the steps of its ticks. */
  least: readonly [number, number];
  step: number;
  kinds: readonly Kind[];
  /** The values between which all is well; each end is a goal line. */
  range?: readonly [number, number];
  source: Parameters<typeof getSource>[1];
  spreadColour: string;
}

const VIOLET = '#9d7fff';
const RED = '#913037';

/** The tests whose readings are charted. */
export type ChartedTest = Exclude<HealthTest, 'HbA1c' | 'LDL'>;

/** What a goal card measures its series against. */
export const cardGoals: Record<CardTitle, { goals: number; goalRange?: readonly [number, number] }> = {
  Fasting: { goals: 100, goalRange: [80, 130] },
  'Post Meal': { goals: 130, goalRange: [90, 160] },
  Systolic: { goals: healthyValues.systolic },
  Diastolic: { goals: healthyValues.diastolic },
};

/** What the chart of a test looks like. */
const looks: Record<ChartedTest, Look> = {
  Weight: {
    unit: 'kg',
    units: 'Units : Kgs',
    least: [40, 100],
    step: 10,
    kinds: [{ name: 'Weight', key: 'WeightData', symbol: 'circle', spread: 'weightAll' }],
    source: 'weight',
    spreadColour: VIOLET,
  },
  'Blood Sugar': {
    unit: 'mg/dL',
    units: 'Units: mg/dL',
    least: [0, 250],
    step: 40,
    kinds: [
      { name: 'Fasting', key: 'FastingData', symbol: 'circle', card: 'Fasting' },
      { name: 'Pre Meal', key: 'PreMealData', symbol: 'square' },
      { name: 'Post Meal', key: 'PostMealData', symbol: 'triangle', card: 'Post Meal' },
      { name: 'Random', key: 'RandomData', symbol: 'hexagon' },
    ],
    range: healthyValues.glucose,
    source: 'bg',
    spreadColour: VIOLET,
  },
  'Blood Pressure': {
    unit: 'mmHg',
    units: 'Units: mmHg',
    least: [0, 250],
    step: 40,
    kinds: [
      {
        name: 'Systolic',
        key: 'BpSystolic',
        symbol: 'square',
        goal: healthyValues.systolic,
        card: 'Systolic',
        spread: 'bpSysAll',
      },
      {
        name: 'Diastolic',
        key: 'BpDiastolic',
        symbol: 'circle',
        goal: healthyValues.diastolic,
        card: 'Diastolic',
        spread: 'bpDiaAll',
      },
    ],
    source: 'bp',
    spreadColour: RED,
  },
  SpO2: {
    unit: '%',
    units: 'Units: %',
    least: [80, 100],
    step: 5,
    kinds: [{ name: 'SpO2', key: 'spO2Data', symbol: 'square' }],
    range: healthyValues.spO2,
    source: 'spO2',
    spreadColour: RED,
  },
  'Heart Rate': {
    unit: 'bpm',
    units: 'Units: bpm',
    least: [50, 150],
    step: 10,
    kinds: [{ name: 'Heart Rate', key: 'heartRateData', symbol: 'square' }],
    range: healthyValues.heartRate,
    source: 'heartRate',
    spreadColour: VIOLET,
  },
  'Waist Size': {
    unit: 'cm',
    units: 'Units: cm',
    least: [60, 120],
    step: 5,
    kinds: [{ name: 'Waist Size', key: 'waistSizeData', symbol: 'square' }],
    source: 'waistSize',
    spreadColour: VIOLET,
  },
};
/**
 * Laid over the look of weight, so that unit, heading, axis and step change together. No number is
 * converted here: points and goal must already be in pounds.
 */
const inPounds = { unit: 'lb', units: 'Units : lbs', least: [60, 220], step: 20 } as const;

/**
 * Both the label of the first filter button and the value that switches filtering off, so no kind
 * may bear this name.
 */
export const ALL = 'All';

interface ChartQuestion {
  test: ChartedTest;
  period: Period;
  readings: Readings;
  /** The name of a kind of reading, or "All". */
  filter: string;
  /**
   * Only undefined means that there is no goal line; a 0 would be drawn.
   */
  weightGoal: number | undefined;
  usesPounds: boolean;
}

/** The chart of a test with the series of a period, and what stands around it. */
export function chartOf({ test, period, readings, filter, weightGoal, usesPounds }: ChartQuestion) {
  const isWeight = test === 'Weight';
  const isGlucose = test === 'Blood Sugar';
  // Spreading false adds nothing, so the look stays as it is unless a weight is shown in pounds.
  const look = { ...looks[test], ...(isWeight && usesPounds && inPounds) };
  // A name that no kind bears leaves no series and no cards, while the lines of the range and of
  // the weight goal remain.
  const kinds = look.kinds.filter(({ name }) => filter === ALL || filter === name);
  const shown = kinds.map((kind) => ({ ...kind, points: getGraphData(readings, kind.key, period) }));
  // All kinds of glucose together have one line by day, and none in longer periods.
  const together = isGlucose && filter === ALL;

  // With all glucose shown, the kinds get no curve of their own; by day their common line is the
  // series added below.
  const series: ChartSeries[] = shown.map(({ points, symbol }) => ({
    points,
    symbol,
    curve: together ? undefined : 'straight',
  }));
  // The common line goes in front of the four kinds and has no symbols. It is not added to shown,
  // so it gets no card and isn't named as a kind.
  if (together && period === 'DAILY')
    series.unshift({ points: getGraphData(readings, 'bgAll', period), symbol: 'none', curve: 'straight' });

  // Each shown kind brings its own boxes by year: blood pressure has two sets, or one when it is
  // filtered. A kind without a spread adds an empty list, which flatMap drops.
  const spreads: SpreadKey[] = period === 'YEARLY' ? shown.flatMap(({ spread }) => spread ?? []) : [];
  if (together && period !== 'DAILY') spreads.push('bgAll');
  const boxes: PeriodChartProps['boxes'] = spreads.map((spread) => ({
    ranges: getSpread(readings, spread, period),
    colour: look.spreadColour,
  }));

  // The ends of the range stay under any filter, but the goals of kinds follow it: blood pressure
  // filtered to Systolic keeps one line of its two.
  const goals = [
    ...(look.range ?? []).map((value) => ({ value })),
    ...kinds.flatMap(({ goal }) => (goal === undefined ? [] : [{ value: goal }])),
    ...(isWeight && weightGoal !== undefined ? [{ value: weightGoal, flag: true }] : []),
  ];
  // The names come from the unfiltered look, so the buttons of the other kinds remain when one is
  // chosen, whereas shown and cards follow the filter. The values join points, box ranges and
  // goals: weights of 70 and 72 with a goal of 65 and no boxes give 70, 72 and 65, so a goal
  // outside the readings is counted too. Without readings only the goals are left.
  return {
    ...look,
    series,
    boxes,
    goals,
    shown,
    kindNames: look.kinds,
    cards: shown.flatMap(({ card, points, symbol }) => (card ? [{ title: card, points, symbol }] : [])),
    source: getSource(readings, look.source, period),
    values: [
      ...series.flatMap(({ points }) => points.map(({ y }) => y)),
      ...boxes.flatMap(({ ranges }) => ranges.flatMap(({ y }) => y)),
      ...goals.map(({ value }) => value),
    ],
  };
}
