import { settings } from '../settings';

let fetched: { at: number; values: Record<string, string> } | undefined;
let active: Record<string, string> = {};

/** Values that the maker can change without a new release of the app. */
export const remoteConfig = {
  /** Fetches the values, unless those at hand are younger than so many seconds. */
  async fetch(maximumAge: number): Promise<void> {
    if (fetched && Date.now() - fetched.at < maximumAge * 1000) return;
    const reply = await fetch(settings.remoteSettingsUrl, { credentials: 'omit' });
    if (!reply.ok) throw new Error(`Remote configuration answered ${reply.status}`);
    fetched = { at: Date.now(), values: (await reply.json()) as Record<string, string> };
  },
  async fetchAndActivate(): Promise<void> {
    await remoteConfig.fetch(3600);
    active = fetched?.values ?? {};
  },
  /** A value as text; empty when there is none. */
  text: (key: string): string => active[key] ?? '',
};
