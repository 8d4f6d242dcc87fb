import type { AppNavigation } from '@/routes';

/** What the navigation library gives to a screen, as far as the app uses it. */
export interface LibraryNavigation {
  navigate(name: string, parameters?: object, options?: { pop?: boolean }): void;
  push?(name: string, parameters?: object): void;
  replace?(name: string, parameters?: object): void;
  popTo?(name: string, parameters?: object): void;
  reset(state: { index: number; routes: { name: string; params?: object }[] }): void;
  goBack(): void;
  canGoBack(): boolean;
  isFocused(): boolean;
  getParent(): LibraryNavigation | undefined;
  /** Of the navigator that the screen stands in. */
  getState(): { routeNames: readonly string[] };
}

type FocusEvent = 'focus' | 'blur';
type Target = [name: string, parameters?: object];

/** The stack that a screen stands in, also when it is one of the tabs. */
function stackOf(navigation: LibraryNavigation): LibraryNavigation {
  let stack: LibraryNavigation | undefined = navigation;
  while (stack && !stack.push) stack = stack.getParent();
  return stack ?? navigation;
}

/** The nearest stack around a screen that knows a route: some features hold a stack of their own. */
function stackKnowing(name: string, nearest: LibraryNavigation): LibraryNavigation {
  if (nearest.getState().routeNames.includes(name)) return nearest;
  const outer = nearest.getParent();
  return outer ? stackKnowing(name, stackOf(outer)) : nearest;
}

/**
 * The app's navigation of one screen. `announce` tells the screen's listeners of a focus or a
 * blur: a screen that was still being loaded must not miss its first one.
 */
export function screenNavigation(library: LibraryNavigation) {
  const listeners: Record<FocusEvent, Set<() => void>> = { focus: new Set(), blur: new Set() };
  const stack = stackOf(library);

  const navigation: AppNavigation = {
    navigate: (...target) => {
      const [name, parameters] = target as Target;
      library.navigate(name, parameters, { pop: true });
    },
    push: (...target) => stack.push?.(...(target as Target)),
    replace: (...target) => stack.replace?.(...(target as Target)),
    finishAt: (...target) => stack.popTo?.(...(target as Target)),
    resetTo: (...target) => {
      const [name, params] = target as Target;
      stackKnowing(name, stack).reset({ index: 0, routes: [{ name, params }] });
    },
    goBack: () => {
      if (library.canGoBack()) library.goBack();
    },
    canGoBack: () => library.canGoBack(),
    isFocused: () => library.isFocused(),
    addListener: (event, listener) => {
      listeners[event].add(listener);
      return () => listeners[event].delete(listener);
    },
  };
  const announce = (event: FocusEvent) => [...listeners[event]].forEach((listener) => listener());
  return { navigation, announce };
}
