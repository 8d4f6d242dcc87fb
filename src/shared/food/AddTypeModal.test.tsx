/*
 * Runs the meal popup against a test server and the real store, so a press goes through loading,
 * choosing and storing as in the app. `chosen` reads back what the popup stored, while mocked
 * handlers show how it reported its end. The expected instants hold for a clock 5:30 ahead of UTC:
 * 7:45 pm there is 14:15Z.
 */
import { screen, waitFor } from '@testing-library/react-native';
import { store } from '@/store';
import { addProfileDetails } from '@/store/actions';
import { connectAppAs, people, testServer } from '../../../server/testing';
import { press, showScreen } from '../../../tests/showScreen';
import { AddTypeModal } from './AddTypeModal';

const server = testServer();
beforeEach(async () => {
  await connectAppAs(server.app, people.asha);
  store.dispatch(addProfileDetails({ id: 'participant-asha', email: 'asha@tavo.example', role: 'user' }));
});
afterEach(() => jest.restoreAllMocks());

const chosen = () => store.getState().foodLibrary.addFoodType;

it('shows when each meal is, and logs the chosen one at its clock on the day shown', async () => {
  const handleModal = jest.fn();
  await showScreen(() => <AddTypeModal showTypeModal date={new Date(2024, 2, 4, 23, 30)} handleModal={handleModal} />);
  await screen.findByText('Dinner (7:45 pm)');
  await press(/^Breakfast/);
  // `toMatchObject` leaves room for the category's other fields, which are stored along with these
  // two.
  expect(chosen()).toMatchObject({ category: 'Breakfast', time: '2024-03-04T03:00:00.000Z' });
  expect(handleModal).toHaveBeenCalledWith();
});

it('asks for the time too where the goals are shown, and hands on when it is confirmed', async () => {
  const handleModal = jest.fn();
  const handleOtherModal = jest.fn();
  await showScreen(() => (
    <AddTypeModal
      showTypeModal
      date={new Date(2024, 2, 4)}
      screenName="GoalOverview"
      open
      handleModal={handleModal}
      handleOtherModal={handleOtherModal}
    />
  ));
  await screen.findByText('Dinner (7:45 pm)');
  await press(/^Dinner/);
  expect(handleModal).not.toHaveBeenCalled();
  await screen.findByText('Select time of your Dinner');
  await screen.findByText('04-03-2024, 07:45 pm');

  await press('Change the time');
  await press('Previous day');
  await press('Confirm');
  await screen.findByText('03-03-2024, 07:45 pm');
  // Changing the time stores the category and time alone, so here the exact match holds.
  expect(chosen()).toEqual({ category: 'Dinner', time: '2024-03-03T14:15:00.000Z' });
  await press('Continue');
  // One call with no argument means a meal was chosen; a dismissal would have passed "close".
  expect(handleModal.mock.calls).toEqual([[]]);
  expect(handleOtherModal).not.toHaveBeenCalled();
});

it('says why no meal can be chosen, and loads them again', async () => {
  // The fault is served a single time, so the retry gets a real answer.
  await server.app.inject({
    method: 'POST',
    url: '/test/faults',
    payload: { path: '/diet_v2/v2/user/category', status: 503, times: 1 },
  });
  await showScreen(() => <AddTypeModal showTypeModal handleModal={jest.fn()} />);
  await press((await screen.findByRole('button', { name: 'Try again' })).props.accessibilityLabel);
  await waitFor(() => expect(screen.getByText('Dinner (7:45 pm)')).toBeTruthy());
});
