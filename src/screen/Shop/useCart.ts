import { useState } from 'react';
import { useLoaded } from '@/components/useLoaded';
import { showToast } from '@/services/notices';
import { applyCoupon, getCart, removeCoupon } from '@/services/requests/shop';
import { useAppSelector } from '@/store';

const TRIES = 3;

/** Asks again at once while nothing readable comes. */
async function loadCart(userId: string) {
  let answer = await getCart(userId);
  for (let tries = 1; tries < TRIES && !answer.ok && (answer.status ?? 200) === 200; tries++) {
    answer = await getCart(userId);
  }
  return answer;
}

/** The server's cart with its coupon. While it may still change, nobody can pay for it. */
export function useCart() {
  const userId = useAppSelector((state) => state.product.profileDetails.id);
  const cart = useLoaded(userId, () => loadCart(userId ?? ''), { onFocus: true });
  const [typed, setTyped] = useState('');
  const [opened, setOpened] = useState(false);
  const [exchanging, setExchanging] = useState(false);
  const order = cart.value?.order;
  const applied = order?.couponCode || undefined;

  const exchange = async () => {
    if (!order || !userId) return;
    setExchanging(true);
    setOpened(true);
    const answer = applied
      ? await removeCoupon(order.id)
      : await applyCoupon({ orderId: order.id, userId, couponCode: typed });
    const refused = !applied && !answer.ok && answer.status !== undefined;
    if (refused) showToast('Invalid Coupon!');
    if (refused || (applied && answer.status !== undefined)) setTyped('');
    // Without an answer the server may have changed the order all the same.
    if (!refused) await cart.reload();
    setExchanging(false);
  };

  return {
    ...cart,
    coupon: {
      applied,
      typed,
      onType: setTyped,
      opened: opened || applied !== undefined,
      onOpen: () => setOpened(true),
      exchange,
      exchanging,
    },
    /** Whether the sum in view may be an old one. */
    changing: cart.loading || exchanging,
  };
}

export type Cart = ReturnType<typeof useCart>;
