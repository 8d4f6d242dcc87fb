import { useEffect } from 'react';
import { sendUnsent } from '@/services/threads';
import { Life } from './Life';
import { Main } from './Main';
import { ShellScreens } from './OpenedScreen';
import { consentRoutes } from '@/routes/routeSets';
import { OnBoardingStacks } from './OnBoardingStacks';
import { RouteStack } from './RouteStack';

/** Consent, after which the start-up begins anew inside this stack. */
function TermsandConditions() {
  return <RouteStack routes={consentRoutes} />;
}

const shellScreens = {
  Main: async () => ({ default: Main }),
  Life: async () => ({ default: Life }),
  Onboard: async () => ({ default: TermsandConditions }),
  Onboarding: async () => ({ default: OnBoardingStacks }),
};

/** Everything that a signed-in person sees. */
export default function SignedIn() {
  useEffect(() => void sendUnsent(), []);
  return (
    <ShellScreens value={shellScreens}>
      <Main fromStorage />
    </ShellScreens>
  );
}
