import { waitFor } from '@testing-library/react-native';
import { store } from '@/store';
import { addFoodType, addProfileDetails } from '@/store/actions';
import { addFood, getEnteredFoodItems, updateFood } from '@/services/requests/food';
import { connectAppAs, people, testServer } from '../../../server/testing';
import { press, showScreen } from '../../../tests/showScreen';
import LogDish from './LogDish';

const server = testServer();
afterEach(() => jest.restoreAllMocks());

const userId = 'participant-asha';
const lunch = (day: number, quantity: number) => {
  const time = new Date(2024, 2, day, 13).toISOString();
  return {
    userId,
    dietGroup: 'Lunch',
    dietObjectId: 'dish-curd',
    quantity,
    size: 'Katori',
    dietTime: time,
    insertedFor: time,
  };
};
const logged = async () => {
  const answer = await getEnteredFoodItems({
    userId,
    startTime: +new Date(2024, 2, 1),
    endTime: +new Date(2024, 2, 9),
  });
  return answer.ok ? answer.body : [];
};

it('leaves an entry in the portion and on the day to which another page has changed it', async () => {
  await connectAppAs(server.app, people.asha);
  store.dispatch(addProfileDetails({ id: userId, email: 'asha@tavo.example', role: 'user' }));
  await addFood([lunch(5, 1)]);
  const [entry] = await logged();
  store.dispatch(addFoodType({ category: 'Lunch', time: entry?.insertedFor }));
  const { finishAt } = await showScreen(LogDish, { type: 'Edit', slectedFood: entry?.dietObject, dietId: entry?.id });
  await updateFood(entry?.id ?? '', lunch(4, 2));
  await press('Update');
  await waitFor(() => expect(finishAt).toHaveBeenCalled());
  expect(await logged()).toMatchObject([{ quantity: 2, insertedFor: lunch(4, 2).insertedFor }]);
});
