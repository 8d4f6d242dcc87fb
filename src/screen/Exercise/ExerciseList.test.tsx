import { act, configure, fireEvent, screen } from '@testing-library/react-native';
import { addDays } from 'date-fns/addDays';
import { store } from '@/store';
import { addPatientProfileDetails, addProfileDetails } from '@/store/actions';
import { press, showScreen } from '../../../tests/showScreen';
import ExerciseList from './ExerciseList';

const routine = {
  routineTimeInMin: 30,
  mainExercises: [
    { id: 1, name: 'Squats', sets: 1, videoUrl: 'https://films.example/squat.mp4', classification: 'Legs' },
  ],
};

// The first look at a page takes its time on a busy machine.
configure({ asyncUtilTimeout: 10_000 });

const fetched = jest.spyOn(global, 'fetch');
const asked = () =>
  fetched.mock.calls.flatMap(([address, options]) =>
    String(address).endsWith('/exercise/get/log') ? [JSON.parse(String(options?.body)).participantId] : [],
  );

beforeEach(() => {
  fetched.mockReset().mockImplementation(async () => new Response(JSON.stringify(routine)));
  store.dispatch(addPatientProfileDetails({}));
  store.dispatch(addProfileDetails({ id: 'asha', email: 'asha@tavo.example', role: 'user' }));
});

test('a day to come shows its films, and nothing can be ticked', async () => {
  const { navigate } = await showScreen(ExerciseList, { selectedDate: addDays(new Date(), 1) });
  await screen.findByText('Squats');
  expect(screen.queryByRole('checkbox')).toBeNull();
  expect(screen.queryByText('Mark routine as done')).toBeNull();
  await press('Play Squats');
  expect(navigate).toHaveBeenCalledWith('VideoPlayer', { videoUrl: 'https://films.example/squat.mp4' });
});

test('a coach sees the routine of the participant that was opened, and only that', async () => {
  store.dispatch(addProfileDetails({ id: 'meera', email: 'meera@tavo.example', role: 'Navigator' }));
  await showScreen(ExerciseList);
  expect(screen.getByText('Open a participant to see their exercises.')).toBeTruthy();
  expect(asked()).toEqual([]);
  screen.unmount();

  store.dispatch(addPatientProfileDetails({ id: 'asha', email: 'asha@tavo.example' }));
  const { navigate } = await showScreen(ExerciseList);
  await screen.findByText('Squats');
  expect(new Set(asked())).toEqual(new Set(['asha']));
  expect(screen.queryByRole('checkbox')).toBeNull();
  await press('Play Squats');
  expect(navigate).toHaveBeenCalledWith('VideoPlayer', expect.anything());
});

test('a load that fails offers to try again', async () => {
  fetched.mockImplementationOnce(async () => new Response('', { status: 500 }));
  await showScreen(ExerciseList);
  await screen.findByText("Your exercises couldn't be loaded.");
  expect(screen.getByText('Oops! Something went wrong. Status: 500. Please try again later.')).toBeTruthy();
  await press('Try again');
  expect(await screen.findByText('Squats')).toBeTruthy();
});

test('a day without exercises says so, and the switch stays off', async () => {
  fetched.mockImplementation(async () => new Response(JSON.stringify({ mainExercises: [] })));
  await showScreen(ExerciseList);
  await screen.findByText('No exercises are planned for this day.');
  await act(async () => void fireEvent(screen.getByRole('switch'), 'valueChange', true));
  expect(screen.getByRole('switch').props.value).toBe(false);
  expect(fetched.mock.calls.map(String).filter((address) => address.includes('create/log'))).toEqual([]);
});
