import { pressBack } from '@/platform/backButton';
import { goBack } from '../containers';

const INSIDE = 'inside the app';

/** Makes the browser's back button go back within the app, as a phone's does. Returns what ends it. */
export function followBrowserBack(): () => void {
  // Browsers pass over entries that nobody's touch has made, so the entry to come back to is made at a touch.
  const mark = () => {
    if (history.state !== INSIDE) history.pushState(INSIDE, '');
  };
  const back = () => {
    // An open layer is asked to close first, as Escape does.
    if (document.querySelector('[role="dialog"]'))
      document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }));
    else if (!pressBack() && !goBack()) history.back();
  };
  document.addEventListener('pointerdown', mark);
  window.addEventListener('popstate', back);
  return () => {
    document.removeEventListener('pointerdown', mark);
    window.removeEventListener('popstate', back);
  };
}
