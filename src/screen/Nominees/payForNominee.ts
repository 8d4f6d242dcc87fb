import { nomineeItem } from '@/domain/shop/cartItems';
import type { AppNavigation } from '@/routes';
import { SOMETHING_WENT_WRONG } from '@/services/failureTexts';
import { showToast } from '@/services/notices';
import type { FailedAnswer } from '@/services/ask';
import { addtoCart } from '@/services/requests/plans';

/** Says why something about a nominee didn't work. */
export const tellRefusal = ({ status, reason }: FailedAnswer) =>
  showToast(status === undefined ? SOMETHING_WENT_WRONG.trim() : reason);

/** Puts the plan of a nominee into the cart and opens it. */
export async function payForNominee(navigation: AppNavigation, ...chosen: Parameters<typeof nomineeItem>) {
  const answer = await addtoCart(nomineeItem(...chosen));
  if (!navigation.isFocused()) return;
  if (!answer.ok) {
    tellRefusal(answer);
    return;
  }
  navigation.navigate('CartDetail', {
    selectedMonths: '',
    selectedOrderId: '',
    selectedDuration: '',
    iconType: '',
    screenName: 'nominee',
  });
}
