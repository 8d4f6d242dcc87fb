import type { AppNavigation, Catalogue } from '@/routes';

interface ChallengeParameters {
  challengeId?: string;
  challengeType?: string;
  /** Set by older apps, and never read. */
  disable?: boolean;
  /** Opens the chat with the care team over the page that asks. */
  chatNav?: (page: AppNavigation) => void;
}

declare module '@/routes' {
  interface Routes {
    ChallengeDetail: ChallengeParameters;
    ChallengeLeaderBoard: ChallengeParameters & { challengeName?: string };
    ChallengeRegistration: ChallengeParameters;
  }
}

export const challengeRoutes: Catalogue = {
  ChallengeDetail: () => import('./ChallengeDetail'),
  ChallengeLeaderBoard: () => import('./ChallengeLeaderBoard'),
  ChallengeRegistration: () => import('./ChallengeRegistration'),
};
