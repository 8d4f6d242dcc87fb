import { useRouteParameters } from '@/routes';
import { questionnaireRoutes } from '@/routes/routeSets';
import { Stack } from './stack';

declare module '@/routes' {
  interface Routes {
    /** The screen to begin with, in place of the greeting. */
    Onboarding: { screen?: (typeof questionnaireRoutes)[number] } | undefined;
  }
}

/** The questionnaire and the reveal of the plan, for people who have the tabs beneath. */
export function OnBoardingStacks() {
  const { screen = 'Welcome' } = useRouteParameters('Onboarding');
  return <Stack routes={[...new Set([screen, ...questionnaireRoutes])]} />;
}
