/** One row of a list of conditions or complications. */
export interface ConditionOption {
  key: number;
  name: string;
  selected: boolean;
  disabled: boolean;
  /** Choosing it opens a field for the condition's name. */
  detail: boolean;
  text?: string;
}

export const OTHER_CONDITIONS = 'Other Conditions';
export const NO_COMPLICATION = 'None';

const table = (...names: string[]): readonly Readonly<ConditionOption>[] =>
  Object.freeze(
    names.map((name, key) => {
      const detail = name === OTHER_CONDITIONS;
      return Object.freeze({ key, name, selected: false, disabled: true, detail, ...(detail && { text: '' }) });
    }),
  );

/** The texts are stored and sent as they stand, and rows are known by their places. */
export const diseaseOptions = table(
  'Pre-diabetic',
  'Diabetic (T1)',
  'Diabetic (T2)',
  'Pre-hypertensive',
  'Hypertensive',
  'CVD/Heart patient',
  'Recovering from Covid-19',
  'None of the above or Don`t know',
);

export const preDiabeticComp = table('Others');

const ofDiabetes = ['Neuropathy', 'Nephropathy', 'Retinopathy', 'Diabetes Feet', OTHER_CONDITIONS, NO_COMPLICATION];
export const diabeticT1Comp = table(...ofDiabetes);
export const diabeticT2Comp = table(...ofDiabetes);

const ofTheHeart = [
  'Cardiac event',
  'Cerebrovascular event',
  'Renal event',
  'Respiratory events',
  OTHER_CONDITIONS,
  NO_COMPLICATION,
];
export const hypertensionComp = table(...ofTheHeart);
export const CVDComp = table(...ofTheHeart);

/** From the most to the least active; each entry of the second list describes the one of the first. */
export const fitnessLevelOptions = Object.freeze(['Heavy', 'Moderate', 'Light', 'Sedentary'] as const);
export const fitnessLevelSubTitleOptions = Object.freeze([
  'Daily, intense exercises',
  '3-5 days a week, moderate exercises',
  '1-2 days a week, light exercises',
  'No exercise',
] as const);

export const stepsOptions = Object.freeze([
  '<2,000',
  '2,000-4,000',
  '4,000-6,000',
  '6,000-10,000',
  '10,000-12,000',
  '>12,000',
  "Don't know",
] as const);

export const caloriesOption = Object.freeze([
  '<1,500 kcals',
  '1,500-1,750 kcals',
  '1,750-2,000 kcals',
  '2,000-2,250 kcals',
  '2,250-2,500 kcals',
  '>2,500 kcals',
  "Don't know",
] as const);
