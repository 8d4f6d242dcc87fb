/*
 * Supplies the fixed text of a sheet that explains the body figures of the scale. The pairs in
 * sections become numbered blocks, set between an introduction and the closing remarks with the
 * references. The component hands the finished blocks to ExplanationSheet and passes the caller's
 * other props through. Its type leaves blocks out of those props, because they are spread last and
 * would otherwise replace the text.
 */
import { settings } from '@/platform/settings';
import { ExplanationSheet } from '@/shared/assessments/ExplanationSheet';
import type { ExplanationBlock, ExplanationSheetProps } from '@/shared/assessments/ExplanationSheet';

/**
 * The order counts: each heading gets its number from its place when blocks is built. The first
 * pair, at place 0, becomes "1. Body Mass Index", and the seventh, at place 6, becomes "7. Lean
 * Body Mass". So the headings here carry no numbers, and a pair put in between renumbers those
 * after it. The bulleted parameters in blocks are a separate list that begins with the body
 * weight; a new parameter has to be entered in both.
 */
const sections: readonly [heading: string, paragraph: string][] = [
  [
    'Body Mass Index',
    'Your weight in kilograms divided by the square of your height in metres. It is a general indicator of health. It is rated by the guidelines of the WHO and by the Asia-Pacific guidelines.',
  ],
  [
    'Body Fat Percentage',
    'The proportion of fat in your body weight. It is computed from your lean body mass, your body weight and two coefficients with norms by height and sex, and is interpreted by the age and sex norms of AccuFitness, LLC.',
  ],
  [
    'Muscle Mass (kg)',
    'The amount of skeletal, smooth and cardiac muscle in your body. It is computed from your body weight, your body fat percentage, your bone mass and sex norms. Its ranges come from the muscle mass percentage: muscle mass in kilograms × 100 / body weight.',
  ],
  [
    'Water Percentage ',
    'The total water in your body as a percentage of your total weight. It is computed from your body fat percentage, and is rated healthy or unhealthy by the sex norms of Withings Health Solutions.',
  ],
  [
    'Visceral Fat Percentage',
    'The share of hidden fat that lies deep in the abdomen, around the vital organs. It is computed from your weight, height and age, and is rated by the interpretation ranges of Tanita Health Equipment H.K. Limited.',
  ],
  [
    'Protein Percentage',
    'The healthy protein in your body. It is computed from your body weight, muscle mass, water percentage and bone mass, and is rated by standard norms.',
  ],
  [
    'Lean Body Mass',
    'Your weight without fat, which is linked to your basal metabolic rate. It is computed from your body weight, height and age, and from the impedance that the scale reads.',
  ],
];

/**
 * Built once when the module loads, so the addresses from settings are those of that moment, and
 * every sheet shares the same array. The blocks are listed in reading order. A block may go
 * without a heading, as the remarks between the longer parts do. The bullets of a numbered block
 * are written without numbers.
 */
const blocks: readonly ExplanationBlock[] = [
  {
    heading: 'How The Smart Bluetooth Body Weight Scale Works',
    paragraphs: [
      'The scale estimates your body composition by bioelectrical impedance analysis (BIA). It measures the electrical impedance of your body’s tissues, and from it estimates your total body water, your fat-free mass and your lean body mass.',
      'The scale delivers two data points: impedance in ohms and weight in kilograms. From them, standard formulae compute these parameters:',
    ],
    numbered: true,
    bullets: [
      'Body Weight',
      'Body Mass Index',
      'Body Fat Percentage',
      'Muscle Mass',
      'Water Percentage',
      'Visceral fat',
      'Lean Body Mass',
      'Protein Percentage',
    ],
  },
  { paragraphs: ['Quorvellin rates your health on each of these parameters against widely accepted norms.'] },
  ...sections.map(([heading, paragraph], place) => ({
    heading: `${place + 1}. ${heading}`,
    paragraphs: [paragraph],
  })),
  {
    paragraphs: [
      'The results are estimates, not absolute values, even for the same person. For clinical use the DEXA method is to be preferred.',
    ],
  },
  {
    heading: 'References',
    numbered: true,
    bullets: [
      'Comparison of the WHO and the Asia-Pacific classifications of the body mass index in patients with chronic obstructive pulmonary disease. Journal article, 2017.',
      `AccuFitness: body fat percentage charts. ${settings.bodyFatChartsUrl}`,
      'Total body water volumes for adult males and females estimated from simple anthropometric measurements. Journal article, 1980.',
      `Withings: body water. ${settings.bodyWaterUrl}`,
      `Tanita: understanding your body composition. ${settings.bodyCompositionUrl}`,
      `Total protein test, from a hospital’s health library. ${settings.totalProteinUrl}`,
      'Accuracy of smart scales for weight and body composition: an observational study, 2021.',
    ],
  },
];

/** Says how the scales estimate what a body consists of, and by which norms it is judged. */
export const WeightMethodolyPopup = (sheet: Omit<ExplanationSheetProps, 'blocks'>) => (
  <ExplanationSheet blocks={blocks} {...sheet} />
);
