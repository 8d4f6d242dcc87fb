/*
 * Estimates body figures from weight, impedance, height, age and sex with fixed formulas, and
 * keeps most of them within bounds. The figures form a chain: the lean mass coefficient feeds fat
 * and bone mass, fat feeds water, fat and bone feed muscle, and muscle and water feed protein.
 * Each link hands on its result already rounded to a tenth, so a change early in the chain moves
 * the later figures too. Nothing is cached, so the getters can be called in any order.
 * `compositionOf` stands in front, turning away incomplete data and making plain numbers of the
 * results.
 */
import { toTenth } from '../basics/numbers';
import { rounded } from '../basics/units';

/** The bound itself as a number, or what lies within the bounds as a text with one decimal. */
type Bounded = number | string;

/** Estimates a body's composition from its weight and its electrical impedance. */
export class Metrics {
  /**
   * Nothing is checked here: a height of 0 is accepted and leads to figures at their bounds, such
   * as a BMI of 90. `roundsCoefficient` rounds the coefficient before fat and bone mass are worked
   * out from it.
   */
  constructor(
    readonly weight: number,
    /** Ohms. */
    readonly impedance: number,
    /** Centimetres. */
    readonly height: number,
    readonly age: number,
    /** "male" or "female". */
    readonly sex: string,
    private readonly roundsCoefficient = false,
  ) {}

  /**
   * The match is exact and in lower case. An empty or unknown sex counts as not female and so
   * takes the men's constants wherever this is asked.
   */
  private get isFemale() {
    return this.sex === 'female';
  }

  getResult(): { name: string; value: Bounded }[] {
    return [
      { name: 'Actual Weight', value: this.weight },
      { name: 'BMI', value: this.getBMI() },
      { name: 'Ideal Weight', value: this.getIdealWeight() },
      { name: 'Metabolic Age', value: this.getMetabolicAge() },
      { name: 'Protein Percentage', value: this.getProteinPercentage() },
      { name: 'LBM Coefficient', value: this.getLBMCoefficient() },
      { name: 'BMR', value: this.getBMR() },
      { name: 'Fat', value: this.getFatPercentage() },
      { name: 'Muscle Mass', value: this.getMuscleMass() },
      { name: 'Bone Mass', value: this.getBoneMass() },
      { name: 'Visceral Fat', value: this.getVisceralFat() },
      { name: 'Water Percentage', value: this.getWaterPercentage() },
    ];
  }

  /**
   * A value equal to a bound is not cut off but formatted, so 75 within 5 to 75 gives "75.0",
   * while 75.1 gives the number 75. Callers that calculate further must therefore wrap the result
   * in `Number`.
   */
  checkValueOverflow(value: number, min: number, max: number): Bounded {
    if (value < min) return min;
    return value > max ? max : toTenth(value);
  }

  /**
   * Neither bounded nor rounded, unlike its neighbours: a woman of 170 cm gets (170 - 70) * 0.6 =
   * 60, and a man with height 0 gets -56.
   */
  getIdealWeight(): number {
    return this.isFemale ? (this.height - 70) * 0.6 : (this.height - 80) * 0.7;
  }

  getMetabolicAge(): Bounded {
    const { height, weight, age, impedance } = this;
    const years = this.isFemale
      ? height * -1.1165 + weight * 1.5784 + age * 0.4615 + impedance * 0.0415 + 83.2548
      : height * -0.7471 + weight * 0.9161 + age * 0.4184 + impedance * 0.0517 + 54.2267;
    return this.checkValueOverflow(years, 15, 80);
  }

  getVisceralFat(): Bounded {
    const { height, weight, age } = this;
    const level = () => {
      if (this.isFemale) {
        // The threshold is half the height less 13: at 170 cm it is 72 kg, so a woman of 80 kg
        // takes the first formula and, aged 55, gets 9.4.
        return weight > (13 - height * 0.5) * -1
          ? (weight * 500) / (height * 1.45 + height * 0.1158 * height - 120) - 6 + age * 0.07
          : (height * 0.027 - (0.691 + height * -0.0024 + height * -0.0024) * weight) * -1 + age * 0.07 - age;
      }
      // A man of 172 cm and 72.4 kg takes the second formula, since 172 is not below 72.4 * 1.6 =
      // 115.84. At 34 years it gives 12.2.
      return height < weight * 1.6
        ? (weight * 305) / ((height * 0.4 - height * (height * 0.0826)) * -1 + 48) - 2.9 + age * 0.15
        : (height * 0.143 - weight * (0.765 + height * -0.0015)) * -1 + age * 0.15 - 5;
    };
    return this.checkValueOverflow(level(), 1, 50);
  }

  getProteinPercentage(): Bounded {
    // What is left of the muscle share once water is taken off: 53.1 of 72.4 kg is 73.3 %, less
    // 53.1 % water gives 20.2 %.
    const muscle = (Number(this.getMuscleMass()) / this.weight) * 100;
    return this.checkValueOverflow(muscle - Number(this.getWaterPercentage()), 5, 32);
  }

  getWaterPercentage(): Bounded {
    const water = (100 - Number(this.getFatPercentage())) * 0.7;
    // Pulls the value slightly towards the middle: up by 2 % when it is 50 or less, otherwise down
    // by 2 %.
    const factor = water <= 50 ? 1.02 : 0.98;
    // A product of 65 or more is replaced by 75 times the factor. With 5 % fat, water is 66.5 and
    // the product 65.17, so the result is 75 * 0.98 = 73.5.
    return this.checkValueOverflow((water * factor >= 65 ? 75 : water) * factor, 35, 75);
  }

  getBMI(): Bounded {
    // Height is turned from centimetres into metres. A height of 0 makes the quotient infinite,
    // which ends as 90.
    return this.checkValueOverflow(this.weight / ((this.height / 100) * (this.height / 100)), 10, 90);
  }

  getBMR(): Bounded {
    const { height, weight, age } = this;
    const rate = this.isFemale
      ? 864.6 + weight * 10.2036 - height * 0.39336 - age * 6.204
      : 877.8 + weight * 14.916 - height * 0.726 - age * 8.976;
    // An unknown sex finds no entry and gets no limit. The same pattern serves muscle and bone
    // mass.
    const most = { female: 2996, male: 2322 }[this.sex] ?? Infinity;
    // A rate over the limit jumps to 5000 instead of stopping at the limit. A man of 150 kg, 180
    // cm and 40 years comes to 2625.5, above 2322, and gets "5000.0", a text because 5000 lies
    // within the outer bounds.
    return this.checkValueOverflow(rate > most ? 5000 : rate, 500, 10_000);
  }

  getFatPercentage(): Bounded {
    const { weight, age, sex } = this;
    // A smaller constant leaves more lean mass and so less fat. That is why the estimate for the
    // same woman drops from 39.0 at 49 to 36.0 at 50.
    const constant = this.isFemale ? (age <= 49 ? 9.25 : 7.25) : 0.8;
    const lean = (Number(this.getLBMCoefficient()) - constant) * this.fatFactor(sex, weight);
    // Fat is whatever share of the weight isn't lean. For a man of 72.4 kg with coefficient 56.87,
    // lean is 56.07 and fat 22.6 %. Results above 63 are then raised to 75.
    const fat = (1 - lean / weight) * 100;
    return this.checkValueOverflow(fat > 63 ? 75 : fat, 5, 75);
  }

  /**
   * A higher factor means more lean mass and less fat. The borders are exclusive: a man of exactly
   * 61 kg and a woman of exactly 50 or 60 kg get 1, and a height of exactly 160 cm doesn't count
   * as tall.
   */
  private fatFactor(sex: string, weight: number) {
    const isTall = this.height > 160;
    if (sex === 'male' && weight < 61) return 0.98;
    if (sex === 'female' && weight > 60) return isTall ? 1.03 : 0.96;
    if (sex === 'female' && weight < 50) return isTall ? 1.03 : 1.02;
    return 1;
  }

  getMuscleMass(): Bounded {
    const { weight } = this;
    // Weight less fat mass less bone mass: 72.4 - 16.36 - 2.9 gives 53.1.
    const muscle = weight - Number(this.getFatPercentage()) * 0.01 * weight - Number(this.getBoneMass());
    const most = { female: 84, male: 93.5 }[this.sex] ?? Infinity;
    return this.checkValueOverflow(muscle >= most ? 120 : muscle, 10, 120);
  }

  getBoneMass(): Bounded {
    const base = this.isFemale ? 0.245691014 : 0.18016894;
    const mass = (base - Number(this.getLBMCoefficient()) * 0.05158) * -1;
    // Moves the mass a tenth away from 2.2 on either side: 2.75 becomes 2.85, shown as "2.9", and
    // exactly 2.2 becomes 2.1.
    const corrected = mass > 2.2 ? mass + 0.1 : mass - 0.1;
    const most = { female: 5.1, male: 5.2 }[this.sex] ?? Infinity;
    return this.checkValueOverflow(corrected > most ? 8 : corrected, 0.5, 8);
  }

  /**
   * Stays an unrounded number unless `roundsCoefficient` is set, and has no bounds. Higher
   * impedance or age lowers it, which raises the fat percentage.
   */
  getLBMCoefficient(): Bounded {
    const { height, weight, impedance, age } = this;
    const coefficient =
      ((height * 9.058) / 100) * (height / 100) + (weight * 0.32 + 12.226) - impedance * 0.0068 - age * 0.0542;
    return this.roundsCoefficient ? toTenth(coefficient) : coefficient;
  }

  /** Lean body mass in kilograms. */
  getLBM(): number {
    // Uses neither impedance nor age, and no other figure here is built on it.
    const { weight, height } = this;
    return this.sex === 'male'
      ? 0.3281 * weight + 0.33929 * height - 29.5336
      : 0.29569 * weight + 0.41813 * height - 43.2933;
  }
}

export interface Body {
  /** Centimetres. */
  height?: number | null;
  age?: number | null;
  gender?: string | null;
}

/** The figures that a weighing gives of somebody who is known well enough; without them the formulas give nonsense. */
export function compositionOf(weight: number, impedance: number, { height, age, gender }: Body) {
  // Besides null and undefined, a height or age of 0 is turned away. The negated comparison also
  // catches an impedance that is NaN, which `impedance <= 0` would let through.
  if (!height || !age || !(impedance > 0)) return undefined;
  // The formulas compare the sex in lower case, so "Male" has to be lowered first. A missing
  // gender becomes an empty text.
  const metrics = new Metrics(weight, impedance, height, age, gender?.toLowerCase() ?? '');
  const fatPercentage = Number(metrics.getFatPercentage());
  // Lean mass is taken from this rounded value, so that the two add up to the weight: 16.4 and
  // 56.0 for 72.4 kg with 22.6 % fat.
  const fatMass = rounded((weight * fatPercentage) / 100, 1);
  const muscleMass = Number(metrics.getMuscleMass());
  return {
    fatPercentage,
    fatMass,
    leanMass: rounded(weight - fatMass, 1),
    muscleMass,
    musclePercentage: rounded((muscleMass / weight) * 100, 1),
    boneMass: Number(metrics.getBoneMass()),
    waterPercentage: Number(metrics.getWaterPercentage()),
    visceralFat: Number(metrics.getVisceralFat()),
    proteinPercentage: Number(metrics.getProteinPercentage()),
    bmr: Number(metrics.getBMR()),
    metabolicAge: Number(metrics.getMetabolicAge()),
  };
}

/** To one decimal; nothing without a height. */
export const bodyMassIndex = (weight: number, height: number | null | undefined) =>
  height ? rounded(weight / (height / 100) ** 2, 1) : null;
