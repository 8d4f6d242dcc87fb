import type { NavigationContainerRef, ParamListBase } from '@react-navigation/native';

type Container = NavigationContainerRef<ParamListBase>;

/** The signed-in containers on the screen. Starting again opens one inside the other, the newest last. */
const containers: Container[] = [];

/** Makes a container reachable from outside its screens; returns what ends that. */
export function addContainer(container: Container): () => void {
  containers.push(container);
  return () => {
    containers.splice(containers.indexOf(container), 1);
  };
}

/** Brings a signed-in person back to the first tab. Changes nothing while no tabs can be shown. */
export function openDashboard() {
  const container = containers.at(-1);
  if (!container?.isReady()) return;
  container.resetRoot({ index: 0, routes: [{ name: 'Life' }] });
}

/** Whether a signed-in person has gone on from the page that the app opened with. */
export const isUnderWay = () => containers.at(-1)?.canGoBack() ?? false;
