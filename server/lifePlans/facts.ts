import { format } from 'date-fns/format';
import { birthDay } from '@/domain/questionnaire/aboutYou';
import { conditionsIn } from '@/domain/questionnaire/diseaseHistory';
import { stepsOptions } from '@/domain/questionnaire/options';
import type { EligibilityReply, EligibilityRequest, QuestionnaireRecord } from '@/domain/records/questionnaire';
import { dateIn } from '../days';
import { Refusal } from '../refusal';

/** The questionnaire as it came from outside, and when. */
export interface SentAnswers {
  record: Partial<QuestionnaireRecord>;
  at: string;
}

/** What everything else is reckoned from. */
export interface Facts {
  name: string;
  gender: string;
  /** "1980-07-05" */
  born: string;
  age: number;
  /** Centimetres. */
  height: number;
  /** Kilograms. */
  weight: number;
}

export function ageOn(today: string, born: string): number {
  const years = Number(today.slice(0, 4)) - Number(born.slice(0, 4));
  return today.slice(5) < born.slice(5) ? years - 1 : years;
}

const bornOn = (kept: number) => format(birthDay(kept), 'yyyy-MM-dd');

const isWithin = (value: number, from: number, to: number) => value >= from && value <= to;

/** The facts of a questionnaire; nothing when one of them is missing or can't be true. */
export function factsIn(record: Partial<QuestionnaireRecord>, zone: string): Facts | undefined {
  const name = String(record.name ?? '').trim();
  const [height, weight, instant] = [record.height, record.weight, record.dob].map(Number) as [number, number, number];
  if (!name || !isWithin(height, 50, 260) || !isWithin(weight, 20, 300) || !Number.isFinite(instant)) return undefined;
  const today = dateIn(zone, Date.now());
  const born = bornOn(instant);
  const age = ageOn(today, born);
  return isWithin(age, 0, 120) ? { name, gender: String(record.gender ?? ''), born, age, height, weight } : undefined;
}

export const exactBodyMassIndex = ({ height, weight }: Pick<Facts, 'height' | 'weight'>) =>
  weight / (height / 100) ** 2;

/** Whether a plan can be made, and if not, why. */
export function eligibilityOf(request: Partial<EligibilityRequest>, zone: string): EligibilityReply {
  const { dob, bmi, covid, tenDayRecovery } = request;
  if (!Number.isFinite(Number(dob))) throw new Refusal(400, "The date of birth couldn't be read.");
  const age = ageOn(dateIn(zone, Date.now()), bornOn(Number(dob)));
  const complicated = conditionsIn(request).some(({ complicationCount = 0 }) => complicationCount > 1);
  if (Number(bmi) > 40 || age >= 75 || complicated) return { eligible: false, criteria: 'health' };
  if (covid && !tenDayRecovery) return { eligible: false, criteria: 'covid' };
  return {
    eligible: true,
    message: 'Your life plan is ready!',
    feedback: 'See how the programme works, then begin with your first day.',
  };
}

/** Steps that people of each answer take, and what they aim at: a band more. */
const stepsToday = [1000, 3000, 5000, 8000, 11_000, 12_000];
const stepsWanted = [4000, 6000, 8000, 10_000, 10_000, 10_000, 6000];

/** Who is most active needs most; by the answers of the questionnaire. */
const activity: Record<string, number> = { Heavy: 1.725, Moderate: 1.55, Light: 1.375, Sedentary: 1.2 };
const ofSex: Record<string, number> = { male: 5, female: -161 };

/** What a body needs in a day of rest, in kilocalories. */
export const restingEnergy = ({ gender, age, height, weight }: Pick<Facts, 'gender' | 'age' | 'height' | 'weight'>) =>
  Math.round(10 * weight + 6.25 * height - 5 * age + (ofSex[gender.toLowerCase()] ?? -78));

const LEAST = 1200;
/** The app shows no more. */
const MOST = 3000;
const [HEALTHY_FROM, HEALTHY_TO] = [18.5, 24.9];
export const OVERWEIGHT_FROM = 25;
/** Kilograms that can change in ninety days. */
const CHANGE = 5;

/** What a person needs today and aims at within ninety days. */
export function needsOf(facts: Facts, { fitnessLevel = '', steps = '' }: Partial<QuestionnaireRecord>) {
  const { height, weight } = facts;
  const index = exactBodyMassIndex(facts);
  const rest = restingEnergy(facts);
  const change = index >= OVERWEIGHT_FROM ? -500 : index < HEALTHY_FROM ? 300 : 0;
  const energy = Math.round((rest * (activity[fitnessLevel] ?? 1.375) + change) / 50) * 50;
  const weightAt = (wanted: number) => wanted * (height / 100) ** 2;
  const healthy = Math.min(Math.max(weight, weightAt(HEALTHY_FROM)), weightAt(HEALTHY_TO));
  const place = stepsOptions.findIndex((option) => option === steps);
  return {
    index,
    rest,
    energy: Math.min(Math.max(energy, LEAST), MOST),
    weight: Math.round(Math.min(Math.max(healthy, weight - CHANGE), weight + CHANGE)),
    stepsToday: stepsToday[place],
    steps: stepsWanted[place] ?? 6000,
  };
}

export type Figures = ReturnType<typeof needsOf>;
