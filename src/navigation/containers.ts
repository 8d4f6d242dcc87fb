import type { NavigationContainerRef, ParamListBase } from '@react-navigation/native';

type Container = NavigationContainerRef<ParamListBase>;

/** The containers on the screen. Starting again opens one inside the other, the newest last. */
let open: { container: Container; reachable: boolean }[] = [];

/** Tells of a container on the screen; notifications and links reach it if it is a signed-in person's. Returns what ends that. */
export function addContainer(container: Container, reachable: boolean): () => void {
  const added = { container, reachable };
  open = [...open, added];
  return () => {
    open = open.filter((one) => one !== added);
  };
}

const newestReachable = () => open.findLast(({ reachable }) => reachable)?.container;

/** Goes back one page, as the phone's back button does; false when there is none to go back to. */
export function goBack(): boolean {
  const container = open.findLast((one) => one.container.canGoBack())?.container;
  container?.goBack();
  return container !== undefined;
}

/** Brings a signed-in person back to the first tab. Changes nothing while no tabs can be shown. */
export function openDashboard() {
  const container = newestReachable();
  if (!container?.isReady()) return;
  container.resetRoot({ index: 0, routes: [{ name: 'Life' }] });
}

/** Whether a signed-in person has gone on from the page that the app opened with. */
export const isUnderWay = () => newestReachable()?.canGoBack() ?? false;
