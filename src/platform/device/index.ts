import type { PlatformKind } from './types';

export type { PlatformKind } from './types';

const KIND = 'platformKind';
const kinds: readonly string[] = ['android', 'ios', 'web'];
const isKind = (text: string | null | undefined): text is PlatformKind => kinds.includes(text ?? '');

const tab = typeof sessionStorage === 'undefined' ? undefined : sessionStorage;

const asks = (name: string) =>
  typeof window !== 'undefined' && window.location ? new URLSearchParams(window.location.search).get(name) : null;

function firstKind(): PlatformKind {
  const asked = asks('platform');
  const kept = tab?.getItem(KIND);
  return isKind(asked) ? asked : isKind(kept) ? kept : 'web';
}

let kind = firstKind();
tab?.setItem(KIND, kind);

export const platformKind = (): PlatformKind => kind;

/** Lets a person or a test see what a phone of this kind would show. */
export function setPlatformKind(wanted: PlatformKind) {
  kind = wanted;
  tab?.setItem(KIND, wanted);
}

export const apiLevel = () => 34;
export const buildNumber = () => 1;
export const ipAddress = async () => '';

export const timeZone = () => Intl.DateTimeFormat().resolvedOptions().timeZone;

/** A browser tab can't be left by the app. */
export const exitApp = () => {};
