import { readAttribution, readLaunchLink } from './read';
import type { Links } from './types';

export type * from './types';

const address = typeof window === 'undefined' || !window.location?.search ? null : window.location.href;

/** In a browser the page's own address is the link. */
export const links: Links = {
  initialLink: async () => (readAttribution(address) ? null : readLaunchLink(address)),
  deferredAppLink: async () => null,
  onAttributionLink(listener) {
    const params = readAttribution(address);
    if (params) listener({ params });
    return () => {};
  },
};
