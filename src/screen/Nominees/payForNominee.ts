import { nomineeItem } from '@/domain/shop/cartItems';
import type { AppNavigation } from '@/routes';
import { addtoCart } from '@/services/requests/plans';
import { tellRefusal } from '@/shared/shop/tellRefusal';

/** Puts the plan of a nominee into the cart and opens it. */
export async function payForNominee(navigation: AppNavigation, ...chosen: Parameters<typeof nomineeItem>) {
  const answer = await addtoCart(nomineeItem(...chosen));
  if (!navigation.isFocused()) return;
  if (!answer.ok) {
    tellRefusal(answer);
    return;
  }
  // Whoever leaves the cart finds the nominees, and not the form that has just been sent.
  navigation.finishAt('Nomination');
  navigation.navigate('CartDetail', {
    selectedMonths: '',
    selectedOrderId: '',
    selectedDuration: '',
    iconType: '',
    screenName: 'nominee',
  });
}
