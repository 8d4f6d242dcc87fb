import { useRef } from 'react';
import { View } from 'react-native';
import { WebView } from 'react-native-webview';
import { staysInPage } from '@/platform/addresses/inPage';
import { openOutside } from '@/services/openOutside';
import type { WebPageProps } from './types';
import { webAddress } from './webAddress';

/** How long after a touch a page may still open another app, in milliseconds. */
const AFTER_TOUCH = 1000;

/** A web page as part of a screen; links in it stay inside. Other apps open for a tap alone, never for a script. */
export function WebPage({ url, onLoaded, onNavigation }: WebPageProps) {
  const touchedAt = useRef(0);
  const address = webAddress(url);
  if (!address) return null;
  const loads = (next: string) => {
    if (staysInPage(next)) return true;
    if (Date.now() - touchedAt.current < AFTER_TOUCH) void openOutside(next);
    return false;
  };
  return (
    <View style={{ flex: 1 }} onTouchEnd={() => (touchedAt.current = Date.now())}>
      <WebView
        source={{ uri: address }}
        onLoad={onLoaded}
        onNavigationStateChange={onNavigation}
        // What isn't listed here the view opens by itself, in whatever app answers.
        originWhitelist={['*']}
        onShouldStartLoadWithRequest={(request) => loads(request.url)}
        setSupportMultipleWindows={false}
        // Letters keep their size here as in the rest of the app.
        textZoom={100}
      />
    </View>
  );
}
