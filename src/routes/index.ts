import { createContext, useContext } from 'react';
import type { ComponentType } from 'react';
import type { RouteName } from './routeSets';

export type { RouteName };

/**
 * Every screen's route and the parameters it takes. Each feature adds its own
 * routes here from its `routes.ts` by declaration merging.
 */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface Routes {}

type Parameters = object | undefined;

/** The parameters of a route; routes whose feature has not declared them take any record. */
export type RouteParameters<Name extends RouteName> = Name extends keyof Routes ? Routes[Name] : Parameters;

type ScreenModule = { default: ComponentType };

/** A screen is loaded when it is first opened. */
export type ScreenLoader = () => Promise<ScreenModule>;

export type Catalogue = { [Name in RouteName]?: ScreenLoader };

/**
 * Loads the pages of a feature together, from its `pages.ts`. What several files of pages import would
 * lie in the one file that everybody loads, whether they ever open the feature or not.
 */
export const pagesOf =
  <Pages extends { [Name in keyof Pages]: ComponentType }>(load: () => Promise<Pages>) =>
  (name: keyof Pages): ScreenLoader =>
  async () => ({ default: (await load())[name] });

type NavigateArguments<Name extends RouteName> =
  undefined extends RouteParameters<Name>
    ? [name: Name, parameters?: RouteParameters<Name>]
    : [name: Name, parameters: RouteParameters<Name>];

/** What a screen can ask of the navigator it stands in. A route the current set lacks opens nothing. */
export interface AppNavigation {
  navigate<Name extends RouteName>(...target: NavigateArguments<Name>): void;
  push<Name extends RouteName>(...target: NavigateArguments<Name>): void;
  replace<Name extends RouteName>(...target: NavigateArguments<Name>): void;
  /** Leaves a finished form for a page: back to it where it lies beneath, or else in the form's place. */
  finishAt<Name extends RouteName>(...target: NavigateArguments<Name>): void;
  /** Leaves one route alone in the stack. */
  resetTo<Name extends RouteName>(...target: NavigateArguments<Name>): void;
  goBack(): void;
  canGoBack(): boolean;
  isFocused(): boolean;
  /** Calls the listener at each focus or blur of the screen; returns what ends it. */
  addListener(event: 'focus' | 'blur', listener: () => void): () => void;
}

/** The screen that a component stands in, as its navigator describes it. */
interface OpenScreen {
  navigation: AppNavigation;
  parameters?: object;
}

const nothing = () => undefined;

/** Nothing can be opened from the very first page, nor from a screen that a test shows alone. */
const nowhere: AppNavigation = {
  navigate: nothing,
  push: nothing,
  replace: nothing,
  finishAt: nothing,
  resetTo: nothing,
  goBack: nothing,
  canGoBack: () => false,
  isFocused: () => true,
  addListener: () => nothing,
};

export const OpenScreenContext = createContext<OpenScreen>({ navigation: nowhere });

/** The typed navigation of the screen that calls it. */
export function useAppNavigation(): AppNavigation {
  return useContext(OpenScreenContext).navigation;
}

const none = {};

/** The parameters that the screen was opened with; every one may be missing. */
export function useRouteParameters<Name extends RouteName>(_name: Name): Partial<NonNullable<RouteParameters<Name>>> {
  return (useContext(OpenScreenContext).parameters ?? none) as Partial<NonNullable<RouteParameters<Name>>>;
}
