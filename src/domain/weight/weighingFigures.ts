/*
 * Turns the metrics of a weighing into a list of figures ready to show, each with its unit,
 * category, bar and explanation. `weighingFigures` picks the unit of the weight, has `rowsOf` lay
 * out a row for every possible figure, and drops the rows without a value. A figure's `segments`
 * and `category` can then go to `findIconName`, which says where on the bar the mark belongs. The
 * ring around a weight has a lookup of its own, based on the same four bands.
 */
import type { Weighing } from '../records/progress';
import { typedPounds } from '../basics/units';
import type { WeightData } from './weighings';
import { capitalised } from '../basics/words';

interface Segment {
  /**
   * Compared with the category letter for letter, so case matters.
   */
  label: string;
  colour: string;
}

/** A figure of a weighing, as the list of its details shows it. */
export interface WeighingFigure {
  name: string;
  /**
   * Passed on as it came, text or number, without rounding.
   */
  value: string | number;
  /** Follows the value as it is. */
  units: string;
  /**
   * Null when the weighing has none or an empty one.
   */
  category: string | null;
  /** The parts of the bar on which the category stands. */
  segments: readonly Segment[];
  description: string;
}

const yellow = '#FFC700';
const green = '#008000';
const orange = '#FF9900';
const red = '#FF0000';

/**
 * Keeps the order given, which decides the positions that `findIconName` returns.
 */
const bar = (...segments: [label: string, colour: string][]) => segments.map(([label, colour]) => ({ label, colour }));

/**
 * The same word can stand elsewhere on another bar: "Ideal" is at 1.4 here, at 2.4 on the water
 * bar and at 0.4 on the visceral one. A category must therefore be looked up on the bar of its own
 * figure.
 */
const fourBands = bar(['Low', yellow], ['Ideal', green], ['High', orange], ['NIA', red]);
/**
 * With no fourth band, "High" is the last one and red, where the bars with "NIA" have it in
 * orange.
 */
const threeBands = bar(['Low', yellow], ['Ideal', green], ['High', red]);
const waterBands = bar(['Low', yellow], ['Satisfactory', green], ['Ideal', red]);
const visceralBands = bar(['Ideal', green], ['High', orange], ['NIA', red]);

/** The word in which the server sends what the bars call "NIA". */
export const ATTENTION = 'Nia';

/** Where a category stands on its bar, from 0 to the number of segments. An unknown one has no colour. */
export function findIconName(segments: readonly Segment[], category: string | null) {
  // "NIA" is reached solely through `ATTENTION`. A category that already reads "NIA" matches
  // nothing and is treated as unknown.
  const place = segments.findIndex(({ label }) =>
    category === ATTENTION ? label === 'NIA' : label === category && label !== 'NIA',
  );
  // The whole part is the segment's index and 0.4 puts the mark a little before its middle, so
  // "High" on three bands gives 2.4. An unknown category gets 0.5, which lies within the first
  // segment, so the missing colour is what tells it apart.
  return place < 0 ? { position: 0.5 } : { position: place + 0.4, colour: segments[place]?.colour };
}

/** The colour of the ring around a weight; nothing for a category that isn't known. */
export const findColorAndCategoryOfWeight = (category: string | null | undefined) =>
  fourBands.find(({ label }) => label === (category === ATTENTION ? 'NIA' : category))?.colour;

/**
 * Shared by the rows for muscle mass and its percentage.
 */
const muscle =
  'It is the amount of muscle in your body, including skeletal muscles, smooth muscles, and cardiac muscles. Maintaining ideal muscle mass reduces the risk of injury and chronic conditions.';

/**
 * The fields are taken apart by position in `weighingFigures`, so a change of order has to be made
 * there and in every row.
 */
type Row = [
  name: string,
  value: Weighing['bmi'],
  units: string,
  category: string | null | undefined,
  segments: readonly Segment[],
  description: string,
];

/**
 * Lays out all rows, with or without a value; sorting out the empty ones is left to the caller.
 * The weight comes in separately because it is already in the unit to be shown, while the other
 * values are taken from the weighing unchanged.
 */
const rowsOf = (weighing: Weighing, weight: string | number, weightUnit: string): Row[] => {
  // `boneMassCategory` isn't placed on a bar: its text ends the description of the bone mass, and
  // that sentence is left out when it is empty.
  const { bodyFatMeasurementCategory: fatCategory, boneMassCategory: idealBones } = weighing;
  // The bands are written "Low", "Ideal" and "High", so a category such as "HIGH" would find no
  // segment without this. The subcutaneous fat category gets the same treatment.
  const muscleCategory = capitalised(weighing.muscleMassPercentageCategory);
  // The order here is the order of the finished list. Units carry their own leading space, or
  // none, because they are joined to the value as they are. An empty list of segments means that
  // the figure has no bar; body fat has one only when its category is known.
  return [
    [
      'Weight',
      weight,
      weightUnit,
      weighing.weightCategory,
      fourBands,
      'Tracking your weight frequently is the first step of your journey.',
    ],
    [
      'BMI',
      weighing.bmi,
      '',
      weighing.bmiCategory,
      fourBands,
      'Body Mass Index (BMI) is a your weight in kgs divided by the square of your height in meters. It is a general indicator of health.',
    ],
    ['BMR', weighing.bmr, '', weighing.bmiCategory, fourBands, ''],
    [
      'Body fat',
      weighing.bodyFatMeasurement,
      'Kg',
      fatCategory,
      fatCategory ? fourBands : [],
      'Body Fat measurement is defined as the measurement of your body that consists of fat. The ideal body fat measurement varies based on gender and age.',
    ],
    [
      'Body fat percentage',
      weighing.bodyFat,
      '%',
      weighing.fatPercentageCategory,
      fourBands,
      'Body Fat percentage is defined as the percentage of your body that consists of fat. The ideal body fat percentage varies based on gender and age.',
    ],
    ['Muscle mass', weighing.muscleMassPercentage, ' kg', muscleCategory, threeBands, muscle],
    ['Muscle mass percentage', weighing.musclePercentage, ' %', muscleCategory, threeBands, muscle],
    [
      'Bone mass',
      weighing.boneMass,
      ' kg',
      null,
      [],
      `Bone mass is the calculated or estimated weight of bone mineral in the body. Maintaining normal levels of vitamin D and calcium by eating calcium-rich foods, getting early morning sunlight, and exercising regularly will help you maintain healthy bone mass.${idealBones ? `\n The ideal bone mass (kg) for you is${idealBones}` : ''}`,
    ],
    [
      'Body water percentage',
      weighing.waterPercentage,
      '%',
      weighing.waterPercentageCategory,
      waterBands,
      'Body water percentage is the total amount of fluid in your body expressed as a percentage of your total weight. It regulates body temperature and helps eliminate waste',
    ],
    [
      'Visceral fat percentage',
      weighing.visceralFat,
      '%',
      weighing.visceralFatCategory,
      visceralBands,
      'It is the percentage of "hidden" fat in the body that is located deep in the core abdominal area surrounding vital organs.\nEnsuring normal levels of visceral fat reduces the risk of hypertension, heart disease, diabetes etc.',
    ],
    [
      'Protein percentage',
      weighing.proteinPercentage,
      '%',
      weighing.proteinPercentageCategory,
      threeBands,
      'Protein is essential for the health and functioning of the body. Keeping the body strong, growing, and energized requires protein.',
    ],
    [
      'Lean body Mass',
      weighing.lbm2,
      ' kg',
      null,
      [],
      'Also known as "weight without fat" lean body mass is associated with the basal metabolic rate and is crucial to building long-term health.',
    ],
    [
      'Subcutaneous fat',
      weighing.subcutaneousFatMeasurement,
      ' %',
      capitalised(weighing.subcutaneousFatCategory),
      threeBands,
      'It is the ratio of fat stored in your skin to your body weight',
    ],
    [
      'Metabolic Age',
      weighing.metabolicAge,
      '',
      null,
      [],
      'This is calculated by comparing your basal metabolic rate (BMR) to the BMR average of your chronological age group.\nWhen your metabolic age exceeds your actual age, you need to improve your metabolic rate. Diet regulation and exercise will improve metabolic age.',
    ],
  ];
};

/** The figures that a weighing has, in the order of the page; only the weight is shown in pounds. */
export function weighingFigures(
  { currentWeightValue, latestBodyMetricsObj }: Pick<WeightData, 'currentWeightValue' | 'latestBodyMetricsObj'>,
  inPounds: boolean,
): WeighingFigure[] {
  // 70 kg becomes "154.32". The masses in the other rows stay in kilograms whatever `inPounds`
  // says.
  const weight = inPounds ? typedPounds(Number(currentWeightValue)) : currentWeightValue;
  // `flatMap` filters and converts in one pass: an empty list drops the row, a list of one keeps
  // it. Null, undefined, 0 and an empty text are dropped as well, and the weight row goes through
  // the same test.
  return rowsOf(latestBodyMetricsObj, weight, inPounds ? ' lbs' : ' kg').flatMap(
    ([name, value, units, category, segments, description]) =>
      // "0.00" is a figure, "0" is none.
      value && value !== '0' ? [{ name, value, units, category: category || null, segments, description }] : [],
  );
}
