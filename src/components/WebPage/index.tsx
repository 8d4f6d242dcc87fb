import { openOutside } from '@/services/openOutside';
import { Button } from '../Button';
import type { WebPageProps } from './types';
import { webAddress } from './webAddress';

/** A web page as part of a screen; links in it stay inside. */
export function WebPage({ url, title, onLoaded }: WebPageProps) {
  const address = webAddress(url);
  if (!address) return null;
  // A page of the app's own origin could otherwise reach out of its frame.
  const foreign = new URL(address).origin !== window.location.origin;
  return (
    <>
      <iframe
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
