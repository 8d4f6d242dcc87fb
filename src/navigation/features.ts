import type { RouteName, ScreenLoader } from '@/routes';
import { routeFiles } from './routeFiles';

const screens: Partial<Record<string, ScreenLoader>> = Object.assign(
  {},
  ...routeFiles.flatMap((file) => Object.values(file)),
);

/** The profile is a tab and a route of the stack. */
const sameScreen: Partial<Record<string, RouteName>> = { ProfileViews: 'Profile' };

/** Loads the screen of a route; nothing for one that no feature brings. */
export function screenLoader(name: string): ScreenLoader | undefined {
  return screens[name] ?? screens[sameScreen[name] ?? ''];
}
