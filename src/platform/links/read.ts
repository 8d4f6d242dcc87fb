import type { LaunchLink } from './types';

/** A launch link with the campaign's parameters, if the address has any. */
export function readLaunchLink(url: string | null | undefined): LaunchLink | null {
  if (!url) return null;
  const query = new URLSearchParams(url.split('?')[1]?.split('#')[0] ?? '');
  const utmParameters = Object.fromEntries([...query].filter(([name]) => name.startsWith('utm_')));
  return { url, utmParameters };
}

/** The parameters of an attribution link, which are marked by the click they stand for. */
export function readAttribution(url: string | null | undefined): Record<string, unknown> | null {
  const query = new URLSearchParams(url?.split('?')[1]?.split('#')[0] ?? '');
  if (query.get('+clicked_branch_link') === null && query.get('$deeplink_path') === null) return null;
  return {
    ...Object.fromEntries(query),
    '+clicked_branch_link': query.get('+clicked_branch_link') === 'true',
  };
}
