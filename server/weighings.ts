import { isDeepStrictEqual } from 'node:util';
import { bodyMassIndex, compositionOf } from '@/domain/weight/bodyComposition';
import { numberIn } from '@/domain/basics/numbers';
import { instantOf } from '@/domain/time/dateWindows';
import { findBMICategory, findBodyFatCategory, findWeightCategory, hasWeight } from '@/domain/weight/weighings';
import type { DashboardDetails, QuenbyScaleRecord, Weighing } from '@/services/records';
import type { Person } from './people';
import { Refusal } from './refusal';
import { instantOfEntry, keepInOrder } from './timeline';

const HEAVIEST = 500;
const SAME_WITHIN = 5 * 60_000;

const heightOf = ({ profile }: Person) => profile.fitness?.heightInCentimetersScale;

/** Keeps a weight with whatever else is known of the moment. */
export function weigh(person: Person, weight: unknown, facts: Partial<Weighing>) {
  const reading = numberIn(weight);
  if (!(reading > 0 && reading <= HEAVIEST)) throw new Refusal(400, "This weight couldn't be read.");
  const bmi = bodyMassIndex(reading, heightOf(person));
  const weighing = { time: new Date().toISOString(), bmi, src: 'smartScale', zone: person.zone, ...facts, reading };
  const { weight: before } = person.history;
  // The very same figures again are a request whose answer got lost. Scales send no time.
  const isAgain = ({ time, ...others }: Weighing) =>
    (facts.time ? time === facts.time : Date.now() - instantOf(time) < SAME_WITHIN) &&
    isDeepStrictEqual({ ...others, time: weighing.time }, weighing);
  if (!before.some(isAgain)) keepInOrder(before, weighing);
}

/** The banner about the weight that somebody has lost since the plan began; none where nothing is lost. */
export function lostWeight({ history, plan }: Person, banner: DashboardDetails['weightChallengeResponse']) {
  const weights = history.weight.filter(
    (entry) => hasWeight(entry) && instantOfEntry(entry) >= instantOf(plan.createdAt),
  );
  const lost = Number(weights[0]?.reading) - Number(weights.at(-1)?.reading);
  return banner && lost >= 0.1 ? { ...banner, bottomText: `${lost.toFixed(1)} kg` } : null;
}

/** What weight and impedance tell of a person's body, if height and age are known. */
export function bodyFigures(person: Person, weight: unknown, impedance: unknown): Partial<Weighing> {
  const { age, gender } = person.profile;
  const figures = compositionOf(numberIn(weight), numberIn(impedance), { height: heightOf(person), age, gender });
  if (!figures) return {};
  const { fatPercentage, fatMass, muscleMass, leanMass, ...others } = figures;
  return {
    ...others,
    bodyFat: fatPercentage,
    bodyFatPercentage: fatPercentage.toFixed(1),
    bodyFatMeasurement: fatMass,
    muscleMassPercentage: muscleMass,
    lbm2: leanMass,
  };
}

/** The figures that a scale has worked out by itself, by the names that the history has for them. */
export function sentFigures(record: QuenbyScaleRecord): Partial<Weighing> {
  const figure = (name: string) => {
    const value = numberIn(record[name]);
    return value > 0 ? value : null;
  };
  const fat = figure('bodyFatPercentage');
  const bmi = figure('bmi');
  return {
    ...(bmi && { bmi }),
    bodyFat: fat,
    bodyFatPercentage: fat && fat.toFixed(1),
    bodyFatMeasurement: figure('bodyFatMeasurement'),
    muscleMassPercentage: figure('muscleMassMeasurement'),
    musclePercentage: figure('musclePercentage'),
    boneMass: figure('boneMassMeasurement'),
    waterPercentage: figure('waterPercentage'),
    visceralFat: figure('visceralFat'),
    proteinPercentage: figure('proteinPercentage'),
    bmr: figure('bmr'),
    lbm2: figure('lbm'),
    subcutaneousFatMeasurement: figure('subcutaneousFatMeasurement'),
    metabolicAge: figure('metabolicAge'),
  };
}

/** From where and up to where a figure is usual, in per cent. */
const norms = {
  male: { muscle: [73, 87], water: [50, 65], subcutaneousFat: [8.6, 16.7] },
  female: { muscle: [60, 73], water: [45, 60], subcutaneousFat: [18.5, 26.7] },
} as const;
const usualProtein = [16, 20] as const;
/** A level, not per cent: ideal below the first, high up to the second. */
const visceralEnds = [10, 14] as const;

/** Ideal bones in kilograms, up to which body weight. */
const bones = {
  male: [
    [65, 2.7],
    [95, 3.3],
    [Infinity, 3.7],
  ],
  female: [
    [50, 1.9],
    [75, 2.4],
    [Infinity, 2.9],
  ],
} as const;

const usualWords = ['Low', 'Ideal', 'High'] as const;

const judged = (
  figure: Weighing['bmi'],
  [from, upTo]: readonly [number, number],
  words: readonly [string, string, string] = usualWords,
) => {
  const value = numberIn(figure);
  if (!(value > 0)) return null;
  return words[value < from ? 0 : value <= upTo ? 1 : 2];
};

/** The history's word for what the app's own rules call "NIA". */
const asWritten = ({ category }: { category: string }) => (category.startsWith('N') ? 'Nia' : category);

/** A weighing with a word for each of its figures. */
export function categorised(person: Person, entry: Weighing): Weighing {
  const { age, gender } = person.profile;
  const sex = gender?.toLowerCase() === 'male' ? 'male' : 'female';
  const height = heightOf(person);
  const weight = numberIn(entry.reading);
  const bmi = numberIn(entry.bmi);
  const fat = numberIn(entry.bodyFatPercentage ?? entry.bodyFat);
  const fatCategory = fat > 0 && age ? asWritten(findBodyFatCategory({ value: fat }, { age, gender: sex })) : null;
  const weightCategory =
    height && weight > 0 ? asWritten(findWeightCategory({ height: height / 100, currentWeightValue: weight })) : null;
  return {
    ...entry,
    weightCategory,
    // The index is kept rounded, and judged so it could contradict the weight.
    bmiCategory: weightCategory ?? (bmi > 0 ? asWritten(findBMICategory({ value: bmi })) : null),
    fatPercentageCategory: fatCategory,
    bodyFatMeasurementCategory: entry.bodyFatMeasurement ? fatCategory : null,
    muscleMassPercentageCategory: judged(entry.musclePercentage, norms[sex].muscle),
    boneMassCategory: entry.boneMass ? String(bones[sex].find(([upTo]) => weight <= upTo)?.[1]) : null,
    waterPercentageCategory: judged(entry.waterPercentage, norms[sex].water, ['Low', 'Satisfactory', 'Ideal']),
    visceralFatCategory: judged(entry.visceralFat, visceralEnds, ['Ideal', 'High', 'Nia']),
    proteinPercentageCategory: judged(entry.proteinPercentage, usualProtein),
    subcutaneousFatCategory: judged(entry.subcutaneousFatMeasurement, norms[sex].subcutaneousFat),
  };
}
