import type { AssessmentReply } from '@/domain/records/questionnaire';
import { pagesOf, type Catalogue } from '@/routes';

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

const page = pagesOf(() => import('./pages'));

export const lifePlanRevealRoutes: Catalogue = {
  ShowMessageScreen: page('ShowMessageScreen'),
  UnboxingLifePlan: page('UnboxingLifePlan'),
  Diagnosis: page('Diagnosis'),
  Summary: page('Summary'),
  PentagonChart: page('PentagonChart'),
  BehaviouralGoals: page('BehaviouralGoals'),
  VitalGoals: page('VitalGoals'),
};
