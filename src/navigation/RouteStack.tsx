import { NavigationContainer, NavigationIndependentTree, useNavigationContainerRef } from '@react-navigation/native';
import { useEffect } from 'react';
import { addContainer } from './containers';
import { Stack } from './stack';

interface RouteStackProps {
  /** The routes it knows, the one to show first at the front. */
  routes: readonly string[];
  /** Whether notifications and links may open the dashboard in it. */
  reachable?: boolean;
}

/** A route that the stack lacks opens nothing. */
const openNothing = () => undefined;

/** A navigation tree of its own: what is opened in it never reaches the routes around it. */
export function RouteStack({ routes, reachable = false }: RouteStackProps) {
  const container = useNavigationContainerRef();
  useEffect(() => addContainer(container, reachable), [reachable, container]);
  return (
    <NavigationIndependentTree>
      <NavigationContainer ref={container} documentTitle={{ enabled: false }} onUnhandledAction={openNothing}>
        <Stack routes={routes} />
      </NavigationContainer>
    </NavigationIndependentTree>
  );
}
