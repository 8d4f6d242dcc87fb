import { pagesOf, type Catalogue } from '@/routes';
import type { AnyProgress } from '@/services/records';
import type { IdrsSummaryProps } from './IdrsSummary';
import type { NonIdrsSummaryProps } from './NonIdrsSummary';

/** From which card a questionnaire was opened; it finds its questions in the store. */
interface FromList {
  data?: { btnstatus: number; assessmentId: string };
}

declare module '@/routes' {
  interface Routes {
    VAssessment: { from?: 'assessmentList' | 'notification' } | undefined;
    AssessmentType: undefined;
    AssessmentsTypes: undefined;
    Step1Completed: undefined;
    StressAssessmentScreen: FromList | undefined;
    NutritionAssessmentScreen: FromList | undefined;
    SuccessScreen: { assessmentData?: AnyProgress | null };
    NutritionSuccessScreen: { assessmentData?: AnyProgress | null };
    IdrsSummary: Partial<IdrsSummaryProps> | undefined;
    NonIdrsSummary: Partial<NonIdrsSummaryProps> | undefined;
    LoadingScreen: { loading?: boolean; renderText?: string; name?: string } | undefined;
  }
}

const page = pagesOf(() => import('./pages'));

export const healthAssessmentRoutes: Catalogue = {
  VAssessment: page('VAssessment'),
  AssessmentType: page('AssessmentType'),
  AssessmentsTypes: page('AssessmentsTypes'),
  Step1Completed: page('Step1Completed'),
  StressAssessmentScreen: page('StressAssessmentScreen'),
  NutritionAssessmentScreen: page('NutritionAssessmentScreen'),
  SuccessScreen: page('SuccessScreen'),
  NutritionSuccessScreen: page('NutritionSuccessScreen'),
  IdrsSummary: page('IdrsSummary'),
  NonIdrsSummary: page('NonIdrsSummary'),
  LoadingScreen: page('LoadingScreen'),
};
