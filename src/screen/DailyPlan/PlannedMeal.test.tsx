/*
 * Runs the meal screen against the test server and reads the log back through the server's own
 * address, so a change counts only once it is stored. The setup before each test connects as Asha,
 * puts her profile in the store and waits for the first dish. The tests then press the row's
 * buttons by their spoken names, such as "Add Brown rice".
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { loadAnew } from '@/components/loadAnew';
import { store } from '@/store';
import { addProfileDetails } from '@/store/actions';
import { people, testServer, connectAppAs } from '../../../server/testing';
import { press, showScreen } from '../../../tests/showScreen';
import PlannedMeal from './PlannedMeal';

const server = testServer();
/**
 * Half an hour before midnight: a meal logged by the current clock instead of the plan's would
 * show up at 23:30.
 */
const day = new Date(2024, 2, 4, 23, 30);
/** The plan was written long ago; only its clock counts. */
const item = [{ mealType: 'Lunch', option: 'op1', time: '2024-01-05T13:00:00+00:00' }];

beforeEach(async () => {
  await connectAppAs(server.app, people.asha);
  store.dispatch(addProfileDetails({ id: 'participant-asha', email: 'asha@tavo.example', role: 'user' }));
  await showScreen(PlannedMeal, { item, addFood: true, selectedDate: day });
  await screen.findByText('Brown rice');
});
afterEach(() => jest.restoreAllMocks());

/**
 * Reads the whole local day, from midnight to its last millisecond, and keeps just dish, time and
 * quantity for comparing.
 */
const logged = async () => {
  const midnight = new Date(2024, 2, 4).getTime();
  const reply = await fetch(`/diet_v2/user/data/v2/participant-asha/${midnight}/${midnight + 86_399_999}`);
  const food = (await reply.json()) as {
    dietObject: { dishVariation: string };
    insertedFor: string;
    quantity: number;
  }[];
  return food.map(({ dietObject, insertedFor, quantity }) => [dietObject.dishVariation, insertedFor, quantity]);
};

it('logs a dish under the clock of its meal, on the day shown, and takes it out again', async () => {
  await press('Add Brown rice');
  await screen.findByText('Brown rice added');
  // 07:30 UTC is 13:00 at five and a half hours ahead, so the plan's 13:00 is taken as wall-clock
  // time and its written offset doesn't count.
  expect(await logged()).toEqual([['Brown rice', '2024-03-04T07:30:00.000Z', 1]]);
  await press('Less Brown rice');
  await waitFor(async () => expect(await logged()).toEqual([['Brown rice', '2024-03-04T07:30:00.000Z', 0.5]]));
  await press('Less Brown rice');
  await waitFor(async () => expect(await logged()).toEqual([]));
  expect(screen.getByRole('button', { name: 'Add Brown rice' })).toBeTruthy();
});

it('shows the old portion again when the server refuses a new one', async () => {
  await server.app.inject({ method: 'POST', url: '/test/faults', payload: { path: '/diet_v2/v2/user', status: 500 } });
  await press('Add Brown rice');
  await screen.findByText(/something went wrong/i);
  expect(screen.queryByText('Brown rice added')).toBeNull();
  expect(screen.getByRole('button', { name: 'Add Brown rice' })).toBeTruthy();
});

it('moves no dish away from the finger while they load again', async () => {
  // The promise hands out its resolver at once, so the test decides when the reload ends and can
  // look at the screen in between.
  let answer = (_reply: Response) => {};
  jest.mocked(fetch).mockReturnValue(new Promise((resolve) => (answer = resolve)));
  act(loadAnew);
  expect(screen.queryByLabelText('Loading')).toBeNull();
  // Answering inside act lets the late state changes settle before the test ends.
  await act(async () => answer(Response.json({})));
});
