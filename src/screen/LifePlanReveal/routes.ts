import type { AssessmentReply } from '@/domain/records/questionnaire';
import type { Catalogue } from '@/routes';

declare module '@/routes' {
  interface Routes {
    ShowMessageScreen: undefined;
    UnboxingLifePlan: undefined;
    Diagnosis: undefined;
    Summary: undefined;
    /** What the server has made of a participant's answers, for the coach. */
    PentagonChart: { data: AssessmentReply };
    BehaviouralGoals: undefined;
    VitalGoals: undefined;
  }
}

export const lifePlanRevealRoutes: Catalogue = {
  ShowMessageScreen: () => import('./ShowMessageScreen'),
  UnboxingLifePlan: () => import('./UnboxingLifePlan'),
  Diagnosis: () => import('./Diagnosis'),
  Summary: () => import('./Summary'),
  PentagonChart: () => import('./PentagonChart'),
  BehaviouralGoals: () => import('./BehaviouralGoals'),
  VitalGoals: () => import('./VitalGoals'),
};
