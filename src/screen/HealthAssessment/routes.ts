import type { Catalogue } from '@/routes';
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

export const healthAssessmentRoutes: Catalogue = {
  VAssessment: () => import('./RiskQuestionnaire'),
  AssessmentType: () => import('./AssessmentHub'),
  AssessmentsTypes: () => import('./AssessmentMenu'),
  Step1Completed: () => import('./Step1Completed'),
  StressAssessmentScreen: async () => ({ default: (await import('./OptionQuestionnaire')).StressAssessmentScreen }),
  NutritionAssessmentScreen: async () => ({
    default: (await import('./OptionQuestionnaire')).NutritionAssessmentScreen,
  }),
  SuccessScreen: async () => ({ default: (await import('./ScaleResult')).SuccessScreen }),
  NutritionSuccessScreen: async () => ({ default: (await import('./ScaleResult')).NutritionSuccessScreen }),
  IdrsSummary: async () => ({ default: (await import('./summaryRoutes')).IdrsSummaryRoute }),
  NonIdrsSummary: async () => ({ default: (await import('./summaryRoutes')).NonIdrsSummaryRoute }),
  LoadingScreen: async () => ({ default: (await import('./summaryRoutes')).LoadingRoute }),
};
