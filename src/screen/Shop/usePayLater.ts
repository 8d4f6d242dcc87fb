import { useRef, useState } from 'react';
import type { PageState } from '@/components/WebPage/types';
import { payLaterOutcome } from '@/domain/shop/payLater';
import { useAppNavigation } from '@/routes';
import type { CartKind, CartRecord } from '@/services/records';
import { startPayLater } from '@/services/requests/shop';
import { tellRefusal } from '@/shared/shop/tellRefusal';
import { SETTLED } from '@/store/actions/payments';
import type { Checkout } from './useCheckout';

/** Pays for the order in the cart in three instalments, on pages of the provider. */
export function usePayLater(kind: CartKind, cart: CartRecord | undefined, checkout: Checkout, reload: () => unknown) {
  const navigation = useAppNavigation();
  const [address, setAddress] = useState<string>();
  const [notice, setNotice] = useState<string>();
  const open = useRef(false);

  const start = () =>
    checkout.run(async () => {
      if (!cart) return;
      setNotice(undefined);
      checkout.count('Purchased_Program_With_EMI');
      const answer = await startPayLater(cart.order.id);
      if (answer.status === SETTLED) checkout.settled();
      else if (!navigation.isFocused()) return;
      else if (answer.ok) {
        open.current = true;
        setAddress(answer.body);
      } else tellRefusal(answer);
    });

  const close = () => {
    open.current = false;
    setAddress(undefined);
    void reload();
  };

  /** Each start has one outcome; the first page is never one. */
  const follow = ({ url, canGoBack, loading }: PageState) => {
    if (!open.current || !canGoBack || loading) return;
    const outcome = payLaterOutcome(url);
    if (!outcome) return;
    if (!outcome.paid) {
      setNotice(outcome.notice);
      close();
      return;
    }
    open.current = false;
    const { currencyType: currency = 'INR', simplMothlyEmi } = cart?.order ?? {};
    checkout.countPurchase({ ...checkout.purchase(), price: Number(simplMothlyEmi ?? 0), currency }, 'simpl');
    setAddress(undefined);
    checkout.leave(kind);
  };

  return { address, notice, hideNotice: () => setNotice(undefined), start, close, follow };
}
