import { screen } from '@testing-library/react-native';
import { store } from '@/store';
import { addProfileDetails } from '@/store/actions';
import { connectAppAs, people, testServer } from '../../../server/testing';
import { press, showScreen } from '../../../tests/showScreen';
import { AddTypeModal } from './AddTypeModal';

const server = testServer();
afterEach(() => jest.restoreAllMocks());

it('shows when each meal is, and logs the chosen one at its clock on the day shown', async () => {
  await connectAppAs(server.app, people.asha);
  store.dispatch(addProfileDetails({ id: 'participant-asha', email: 'asha@tavo.example', role: 'user' }));
  const handleModal = jest.fn();
  await showScreen(() => <AddTypeModal showTypeModal date={new Date(2024, 2, 4, 23, 30)} handleModal={handleModal} />);
  await screen.findByText('Dinner (7:45 pm)');
  await press(/^Breakfast/);
  expect(store.getState().foodLibrary.addFoodType).toMatchObject({
    category: 'Breakfast',
    time: '2024-03-04T03:00:00.000Z',
  });
  expect(handleModal).toHaveBeenCalledWith();
});
