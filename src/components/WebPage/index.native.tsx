import { WebView } from 'react-native-webview';
import type { WebPageProps } from './types';
import { webAddress } from './webAddress';

/** A web page as part of a screen; links in it stay inside. */
export function WebPage({ url, onLoaded }: WebPageProps) {
  const address = webAddress(url);
  if (!address) return null;
  return <WebView source={{ uri: address }} onLoad={onLoaded} setSupportMultipleWindows={false} />;
}
