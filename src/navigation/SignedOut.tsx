import { useAppSelector } from '@/store';
import { RouteStack } from './RouteStack';
import { signedOutRoutes } from '@/routes/routeSets';

/** The screens that lead to signing in; what came with a link signs in by itself. */
export default function SignedOut() {
  const byLink = useAppSelector((state) => Boolean(state.product.dynamicLinkPayload));
  return <RouteStack routes={byLink ? ['AutoLogin'] : signedOutRoutes} />;
}
