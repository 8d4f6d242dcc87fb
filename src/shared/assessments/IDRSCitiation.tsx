/*
 * Fills the explanation sheet with a fixed text about the diabetes risk score, while visibility
 * and closing are passed through from the caller. The blocks are a constant outside the component,
 * so every render hands over the same array.
 */
import { ExplanationSheet } from './ExplanationSheet';
import type { ExplanationBlock, ExplanationSheetProps } from './ExplanationSheet';

/**
 * The criteria and the bands further down belong together: the four scores are added up and the
 * sum is looked up there. Age 52 (30), a woman's waist of 85 cm (10), mild exercise (20) and one
 * diabetic parent (10) make 70, which falls under "≥ 60". Since each score is a multiple of 10, no
 * sum lies between 50 and 60. The text only informs; nothing here calculates, so a changed rule
 * has to be edited in both places by hand. The references are bare addresses because bullets are
 * drawn with tappable links.
 */
const blocks: readonly ExplanationBlock[] = [
  {
    heading: 'Indian Diabetes Risk Score',
    paragraphs: [
      'The Quorvellin diabetes risk assessment relies on the Indian Diabetes Risk Score (IDRS), which the Madras Diabetes Research Foundation (MDRF) developed to detect undiagnosed type 2 diabetes.',
      'The IDRS uses four simple parameters: age, abdominal obesity, family history of diabetes and physical activity.',
      'Two of them can be changed: waist circumference and physical activity. Two can not: age and family history.',
    ],
  },
  {
    heading: 'The MDRF IDRS was calculated using the following criteria:',
    bullets: [
      'Age in years (< 35 = 0 score; 35 - 49 = 20 score; ≥ 50 = 30 score)',
      'Abdominal obesity (waist < 80 cm in female and < 90 cm in male = 0 score; 80 - 89 cm (female) 90-100cm (male) = 10 score and ≥ 90cm (female) and ≥ 100cm (male) = 20 score)',
      'Physical activity (heavy exercise + strenuous work =0; mild exercise or light work = 20; no exercise and totally sedentary = 30)',
      'Family history of diabetes (no family history = 0; either parent diabetic = 10 and both parents diabetic = 20)',
    ],
  },
  {
    paragraphs: [
      'In the study that validated the score, trained doctors measured weight to the nearest 100 g and height, waist and hip to the nearest centimetre, and graded physical activity. Fasting venous blood glucose was measured by the glucose oxidase peroxidase method, and everyone above 126 mg/dL was referred to a doctor. Sensitivity, specificity and ROC curves were computed for every cut-off.',
    ],
  },
  {
    heading: 'IF THE SCORE IS...',
    bullets: [
      '≥ 60: Very HIGH RISK of having diabetes: Oral Glucose Tolerance Test (OGTT) is recommended to rule out diabetes. If this is not possible, at least a random blood sugar or a fasting blood sugar should be done',
      '30 – 50: The risk of having diabetes is MODERATE: It is still recommended to have the above check up.',
      '< 30: Risk of having diabetes is probably LOW',
    ],
  },
  {
    heading: 'References',
    numbered: true,
    bullets: [
      'https://pmc.ncbi.nlm.nih.gov/articles/PMC3659903',
      'https://doi.org/10.4103/ijmr.ijmr_2615_21',
      'https://doi.org/10.1055/s-0041-1727557',
      'https://doi.org/10.1016/j.diabres.2020.108088',
    ],
  },
];

/** Says where the diabetes risk score comes from and how it is worked out. */
export const IDRSCitiation = (sheet: Omit<ExplanationSheetProps, 'blocks'>) => (
  <ExplanationSheet blocks={blocks} {...sheet} />
);
