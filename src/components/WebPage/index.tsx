import { useEffect, useEffectEvent, useRef } from 'react';
import { openOutside } from '@/services/openOutside';
import { Button } from '../Button';
import type { WebPageProps } from './types';
import { webAddress } from './webAddress';

/**
 * Browsers keep to themselves where a frame has got to. The local server's pages tell it by a message;
 * the first of them has none before it.
 */
function useTold(onNavigation: WebPageProps['onNavigation'], onEscape: WebPageProps['onEscape']) {
  const frame = useRef<HTMLIFrameElement>(null);
  const pages = useRef(0);
  const hear = useEffectEvent(({ source, data }: MessageEvent<{ address?: unknown; closed?: unknown } | null>) => {
    if (source === null || source !== frame.current?.contentWindow) return;
    if (data?.closed === true) onEscape?.();
    if (typeof data?.address !== 'string') return;
    onNavigation?.({ url: data.address, canGoBack: pages.current++ > 0, loading: false });
  });
  useEffect(() => {
    const listen = (event: MessageEvent) => hear(event);
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, []);
  return frame;
}

/** A web page as part of a screen; links in it stay inside. */
export function WebPage({ url, title, onLoaded, onNavigation, onEscape }: WebPageProps) {
  const frame = useTold(onNavigation, onEscape);
  const address = webAddress(url);
  if (!address) return null;
  // A page of the app's own origin could otherwise reach out of its frame.
  const foreign = new URL(address).origin !== window.location.origin;
  return (
    <>
      <iframe
        ref={frame}
        src={address}
        title={title ?? 'Web page'}
        onLoad={onLoaded}
        sandbox={`allow-forms allow-popups allow-scripts${foreign ? ' allow-same-origin' : ''}`}
        style={{ flex: 1, width: '100%', border: 0 }}
      />
      {/* Some sites refuse to be shown in a frame, and no browser tells. */}
      {foreign && (
        <Button label="Nothing to see? Open the page in a new tab" kind="link" onPress={() => openOutside(address)} />
      )}
    </>
  );
}
