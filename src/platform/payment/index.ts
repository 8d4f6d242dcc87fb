/*
 * Lays the payment page over the app in an iframe and waits for the first of two endings: a
 * message from that frame or the back button. Both go through end, which takes everything down
 * before it resolves.
 */
import { isRecord } from '@/domain/basics/values';
import { onBack } from '../backButton';
import { settings } from '../settings';
import { CLOSED, type OpenPaymentSheet, type SheetResult } from './types';

export type { SheetOptions, SheetResult } from './types';

type Told = { closed: true } | SheetResult;

const isTold = (data: unknown): data is Told =>
  isRecord(data) && ('closed' in data || 'paid' in data || 'failed' in data);

/** In a browser the local server's payment page stands over the app. Ends with how the payment went. */
export const openPaymentSheet: OpenPaymentSheet = ({ order_id: request }) =>
  new Promise((resolve) => {
    const frame = document.createElement('iframe');
    frame.src = `${settings.localServer}/outside/payment/${encodeURIComponent(request)}`;
    frame.title = 'Payment';
    frame.style.cssText =
      'position:fixed;inset:0;margin:auto;width:100%;max-width:430px;height:100%;border:0;background:#fff;z-index:9999';
    const end = (result: SheetResult) => {
      window.removeEventListener('message', hear);
      endBack();
      frame.remove();
      resolve(result);
    };
    const hear = ({ source, data }: MessageEvent<unknown>) => {
      // Other windows can post messages here too, so only this frame's count. A closed page gives
      // the same result as going back.
      if (source === frame.contentWindow && isTold(data)) end('closed' in data ? CLOSED : data);
    };
    // Has to be set before end runs, since end calls endBack.
    const endBack = onBack(() => {
      end(CLOSED);
      return true;
    });
    window.addEventListener('message', hear);
    document.body.append(frame);
    frame.focus();
  });
