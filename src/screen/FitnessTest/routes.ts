import type { FitnessRoute } from '@/domain/assessments/fitness';
import type { Catalogue } from '@/routes';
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

export const fitnessTestRoutes: Catalogue = {
  PhysicalCommonQuestion: () => import('./PhysicalCommonQuestion'),
  AssessmentsList: () => import('./AssessmentsList'),
  Endurance: () => import('./Endurance'),
  UpperBody: async () => ({ default: (await import('./StrengthTest')).UpperBody }),
  LowerBody: async () => ({ default: (await import('./StrengthTest')).LowerBody }),
  CoreStrength: async () => ({ default: (await import('./StrengthTest')).CoreStrength }),
  Flexibility: () => import('./Flexibility'),
  BodyComposition: () => import('./BodyComposition'),
  SuccessScreenAssessment: () => import('./SuccessScreenAssessment'),
};
