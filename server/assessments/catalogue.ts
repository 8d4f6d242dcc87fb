import { settings } from '@/platform/settings';
import type { AssessmentListItem } from '@/services/records';
import { objectId } from '../data/objectId';
import { fitnessScales } from './fitness';
import { nutrition, stress, type Scale } from './scales';

/** An assessment that people can take; their order is that of the list. */
export interface Assessment extends Required<
  Pick<AssessmentListItem, 'assessmentId' | 'assessmentType' | 'assessmentLogo' | 'intensityLevel' | 'defaultTime'>
> {
  /** How its answers are judged; the risk questionnaire has a way of its own. */
  scale?: Scale;
  /** Whether the report of all assessments waits for it. */
  counts: boolean;
}

const assessment = (
  type: string,
  logo: string,
  intensityLevel: string,
  defaultTime: number,
  facts: Partial<Assessment> = {},
): Assessment => ({
  assessmentId: objectId(type),
  assessmentType: type,
  assessmentLogo: `/content/assessments/${logo}.png`,
  intensityLevel,
  defaultTime,
  counts: true,
  ...facts,
});

export const allAssessments: readonly Assessment[] = [
  assessment('Mental:IDRS', 'risk', 'low', 120, { assessmentId: settings.diabetesAssessmentId }),
  assessment('Mental:Mental', 'stress', 'low', 180, { scale: stress }),
  assessment('Mental:Nutrition', 'nutrition', 'low', 240, { scale: nutrition }),
  assessment('Physical:Endurance', 'endurance', 'high', 900, { scale: fitnessScales.endurance }),
  assessment('Physical:Upper-Body-Strength', 'upper-body', 'high', 300, { scale: fitnessScales.upperBody }),
  assessment('Physical:Lower-Body-Strength', 'lower-body', 'moderate', 90, { scale: fitnessScales.lowerBody }),
  assessment('Physical:Core-Strength', 'core', 'high', 120, { scale: fitnessScales.core }),
  assessment('Physical:Flexibility', 'flexibility', 'moderate', 180, { scale: fitnessScales.flexibility }),
  assessment('Physical:Body-Composition', 'body', 'low', 60, { scale: fitnessScales.body }),
  assessment('Lab:Lab-Test', 'lab', 'low', 600, { counts: false }),
];
