import * as Linking from 'expo-linking';
import { readAttribution, readLaunchLink } from './read';
import type { Links } from './types';

export type * from './types';

export const links: Links = {
  async initialLink() {
    const url = await Linking.getInitialURL();
    return readAttribution(url) ? null : readLaunchLink(url);
  },
  deferredAppLink: async () => null,
  onAttributionLink(listener) {
    const tell = (url: string | null) => {
      const params = readAttribution(url);
      if (params) listener({ params });
    };
    void Linking.getInitialURL().then(tell);
    const subscription = Linking.addEventListener('url', ({ url }) => tell(url));
    return () => subscription.remove();
  },
};
