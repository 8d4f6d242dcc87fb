import { useEffect, useRef, useState } from 'react';
import { WebView } from 'react-native-webview';
import { staysInPage } from '../addresses/inPage';
import { settings } from '../settings';
import { commandFor, isState, playerPage } from './playerPage';
import type { SitePlayerProps } from './types';

export type * from './types';

/** The site refuses a page without an address of its own. */
const origin = 'https://tavo.fit';

/** A film of the video site in a frame. */
export function SitePlayer({ videoId, playing, loop = false, onState }: SitePlayerProps) {
  const page = useRef<WebView>(null);
  const [ready, setReady] = useState(false);
  useEffect(() => {
    if (ready) page.current?.injectJavaScript(`obey('${commandFor(playing)}'); true;`);
  }, [ready, playing]);
  return (
    <WebView
      ref={page}
      source={{ html: playerPage({ site: settings.videoSiteUrl, videoId, origin, loop }), baseUrl: origin }}
      onMessage={({ nativeEvent: { data } }) => {
        if (!isState(data)) return;
        if (data === 'ready') setReady(true);
        onState(data);
      }}
      // The site would open its own app.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url }) => staysInPage(url)}
      allowsInlineMediaPlayback
      mediaPlaybackRequiresUserAction={false}
      allowsFullscreenVideo
      setSupportMultipleWindows={false}
      style={{ flex: 1 }}
    />
  );
}
