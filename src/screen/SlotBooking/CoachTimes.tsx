import { Thumbnail } from '@/components/Thumbnail';
import { useEffect } from 'react';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { captureEvent } from '@/services/analytics';
import { tellFailure } from '@/services/ask';
import type { SessionCartItem } from '@/services/records';
import { addSessionToCart } from '@/services/requests/sessions';
import { store } from '@/store';
import { checkUSUserAndGetUnits } from '@/store/selectors';
import { SlotPicker } from './SlotPicker';
import { useCoachTimes, wholeSeconds } from './useCoachTimes';

const DAY = 24 * 60 * 60 * 1000;

/** The seven days after the present one, as Greenwich counts them. */
function nextSevenDays(now: Date) {
  const today = Date.parse(now.toISOString().slice(0, 10));
  return {
    startDate: wholeSeconds(new Date(today + DAY)),
    endDate: wholeSeconds(new Date(today + 8 * DAY - 1)),
  };
}

/** Books a session with a coach of the care team. */
export default function CoachTimes() {
  const navigation = useAppNavigation();
  const { name = '', profilepic, receiverId, type = '' } = useRouteParameters('SlotBooking');
  const { picker, picked, reload } = useCoachTimes({
    coach: receiverId,
    period: nextSevenDays,
    screenName: 'SlotBooking',
  });
  useEffect(() => captureEvent('SlotBooking_screen_landed'), []);

  const book = async () => {
    captureEvent('SlotBooking_Book_Appt_clicked');
    if (!picked || !receiverId) return;
    const item: SessionCartItem = {
      userId: store.getState().product.profileDetails.id ?? '',
      type: 'feature',
      planId: null,
      priceName: '',
      couponCode: '',
      duration: '',
      featureType: type,
      startTime: picked.startTime,
      endTime: picked.endTime,
      day: picked.dateString,
      date: picked.date,
      bookieID: receiverId,
      currencyType: checkUSUserAndGetUnits().isValidUSUser ? 'USD' : 'INR',
    };
    const answer = await addSessionToCart(item);
    if (!navigation.isFocused()) return;
    if (answer.ok) return navigation.navigate('SlotCart', { session: { item, name } });
    tellFailure(answer);
    if (answer.status !== undefined) await reload();
  };

  return (
    <SlotPicker
      title="Book an appointment with"
      name={name}
      picture={<Thumbnail source={profilepic} />}
      mark="red"
      {...picker}
      actions={{ label: 'Book appointment', onPress: book, onCancel: navigation.goBack }}
    />
  );
}
