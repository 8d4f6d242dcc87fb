import type { FitnessRoute } from '@/domain/assessments/fitness';
import { pagesOf, type Catalogue } from '@/routes';
import type { AnyProgress } from '@/services/records';

/** A test finds its questions in the store. */
type TestParameters = { viewReport?: boolean } | undefined;

declare module '@/routes' {
  interface Routes {
    PhysicalCommonQuestion: { screenName: FitnessRoute };
    AssessmentsList: undefined;
    Endurance: TestParameters;
    UpperBody: TestParameters;
    LowerBody: TestParameters;
    CoreStrength: TestParameters;
    Flexibility: TestParameters;
    BodyComposition: TestParameters;
    SuccessScreenAssessment: {
      data?: { previousResponse?: AnyProgress | null };
      title: string;
      reporttype: 'fitness';
    };
  }
}

const page = pagesOf(() => import('./pages'));

export const fitnessTestRoutes: Catalogue = {
  PhysicalCommonQuestion: page('PhysicalCommonQuestion'),
  AssessmentsList: page('AssessmentsList'),
  Endurance: page('Endurance'),
  UpperBody: page('UpperBody'),
  LowerBody: page('LowerBody'),
  CoreStrength: page('CoreStrength'),
  Flexibility: page('Flexibility'),
  BodyComposition: page('BodyComposition'),
  SuccessScreenAssessment: page('SuccessScreenAssessment'),
};
