import type { FitnessRoute } from '@/domain/assessments/fitness';
import type { Catalogue } from '@/routes';
import type { AnyProgress } from '@/services/records';
import type * as Pages from './pages';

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

const page = (name: keyof typeof Pages) => async () => ({ default: (await import('./pages'))[name] });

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
