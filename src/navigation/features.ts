import type { RouteName, ScreenLoader } from '@/routes';
import { routeFiles } from './routeFiles';

const features = routeFiles.flatMap((file) => Object.values(file));

const screens: Partial<Record<string, ScreenLoader>> = Object.assign({}, ...features);

/** The profile is a tab and a route of the stack. */
const sameScreen: Partial<Record<string, RouteName>> = { ProfileViews: 'Profile' };

/** Loads the screen of a route; nothing for one that no feature brings. */
export function screenLoader(name: string): ScreenLoader | undefined {
  return screens[name] ?? screens[sameScreen[name] ?? ''];
}

/** All routes of the feature that a route belongs to. */
export const routesBeside = (name: string): string[] =>
  Object.keys(features.find((routes) => (sameScreen[name] ?? name) in routes) ?? {});
