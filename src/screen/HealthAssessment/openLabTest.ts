import { labTestEnd } from '@/domain/bookings/labTestEnd';
import type { AppNavigation } from '@/routes';
import { tellFailure } from '@/services/ask';
import { getLabBookings } from '@/services/requests/labTests';
import { store } from '@/store';

/**
 * Opens the lab test that the person has booked, else the way to a new one: what is missing of their
 * details, then the choice where the sample is taken. Hand the promise to a button, which then waits.
 */
export async function openLabTest(navigation: AppNavigation): Promise<void> {
  const { id = '', lastName, alternateMobile } = store.getState().product.profileDetails;
  const bookings = await getLabBookings(id);
  if (!navigation.isFocused()) return;
  // Without knowing, a new booking could take the place of one that stands.
  if (!bookings.ok) return tellFailure(bookings);
  const [latest] = bookings.body;
  if (latest && !labTestEnd(latest)) {
    navigation.navigate('AssessmentOrder', { bookingPresent: true, orderDetail: latest });
  } else if (!lastName || !alternateMobile) {
    navigation.navigate('PersonalDetail');
  } else {
    navigation.navigate('AssessmentPreference');
  }
}
