/*
 * Drives the booking hook through a small screen with one button and the hook's popups, against
 * the test server. Both tests press Book, meet the warning and press Continue booking; one lets
 * the care team request succeed, the other makes it fail.
 */
import { screen, waitFor } from '@testing-library/react-native';
import { Button } from '@/components/Button';
import { currentNotices } from '@/services/notices';
import { store } from '@/store';
import { addProfileDetails, setProductData } from '@/store/actions';
import { connectAppAs, people, testServer } from '../../../server/testing';
import { press, showScreen } from '../../../tests/showScreen';
import { useBooking } from './useBooking';

const server = testServer();
const coach = { name: 'Meera', receiverId: 'coach-meera', role: 'Navigator', user_image: 'meera.png' };

function Coaches() {
  const { book, popups } = useBooking();
  return (
    <>
      <Button label="Book" onPress={() => book(coach, 'coach')} />
      {popups}
    </>
  );
}

beforeEach(async () => {
  await connectAppAs(server.app, people.asha);
  store.dispatch(addProfileDetails({ id: 'participant-asha' }));
  // The hook hands this flag to bookingStep as purchased, one of the values that decide between
  // warning, offer and direct booking.
  store.dispatch(setProductData({ subscriptionPurcahse: true }));
});
afterEach(() => jest.restoreAllMocks());

it('warns of further costs, and goes on to the free times all the same', async () => {
  const { navigate } = await showScreen(Coaches);
  await press('Book');
  expect(navigate).not.toHaveBeenCalled();
  await press('Continue booking');
  await waitFor(() =>
    expect(navigate).toHaveBeenCalledWith('SlotBooking', expect.objectContaining({ receiverId: 'coach-meera' })),
  );
});

it('says so when the booking can not go on', async () => {
  const { navigate } = await showScreen(Coaches);
  await press('Book');
  // Fetch fails only from here on, with the popup already open, so the rejection meets the request
  // that goOn makes.
  jest.mocked(fetch).mockRejectedValue(new TypeError('Failed to fetch'));
  await press('Continue booking');
  await waitFor(() => expect(currentNotices()).toHaveLength(1));
  expect(navigate).not.toHaveBeenCalledWith('SlotBooking', expect.anything());
  expect(screen.queryByText('Continue booking')).toBeNull();
});
