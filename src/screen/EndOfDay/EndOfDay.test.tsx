import { act, configure, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { store } from '@/store';
import { addProfileDetails, setLoginInData } from '@/store/actions';
import { connectAppAs, people, testServer } from '../../../server/testing';
import { press, showScreen } from '../../../tests/showScreen';
import EndOfDay from './EndOfDay';

configure({ asyncUtilTimeout: 10_000 });

const server = testServer();

beforeEach(async () => {
  await connectAppAs(server.app, people.asha);
  store.dispatch(setLoginInData({ loggedInStatus: 'signedIn', user: { email: 'asha@tavo.example' } }));
  store.dispatch(addProfileDetails({ id: 'participant-asha', email: 'asha@tavo.example', role: 'user' }));
});
afterEach(() => jest.restoreAllMocks());

const save = () => screen.getByRole('button', { name: 'Save' });

it('takes and saves nothing before it knows what is stored of the day', async () => {
  const send = jest.mocked(fetch).getMockImplementation()!;
  let answer: () => void = () => undefined;
  const ready = new Promise<void>((resolve) => (answer = resolve));
  jest.mocked(fetch).mockImplementation(async (...request) => {
    if (String(request[0]).includes('/progress/')) await ready;
    return send(...request);
  });
  await showScreen(EndOfDay, { date: new Date(), type: 'Sleep' });
  expect(save()).toBeDisabled();
  await press(/^Fitness/);
  expect(screen.getByPlaceholderText('0')).toBeDisabled();
  await press(/^Sleep/);
  answer();
  await waitFor(() => expect(save()).toBeEnabled());
});

it('leaves what was typed for one day behind when another day is opened', async () => {
  await showScreen(EndOfDay, { date: new Date(2024, 2, 12), type: 'Fitness' });
  await waitFor(() => expect(screen.getByPlaceholderText('0')).toBeEnabled());
  fireEvent.changeText(screen.getByPlaceholderText('0'), '4321');
  expect(screen.getByDisplayValue('4321')).toBeTruthy();
  await press(/^Pick a date/);
  await act(async () => fireEvent.press(screen.getByText('14')));
  await press('Confirm');
  expect(screen.getByText('Thu, 14 Mar 2024')).toBeTruthy();
  expect(screen.queryByDisplayValue('4321')).toBeNull();
});

it('saves under the day that is summarised, whatever day it is', async () => {
  const steps = async (date: Date) => {
    await showScreen(EndOfDay, { date, type: 'Fitness' });
    await waitFor(() => expect(screen.getByPlaceholderText('0')).toBeEnabled());
    return screen.getByPlaceholderText('0');
  };
  fireEvent.changeText(await steps(new Date(2024, 2, 12)), '4321');
  await press('Save');
  await waitFor(() => expect(screen.queryByPlaceholderText('0')).toBeNull());
  screen.unmount();
  expect((await steps(new Date(2024, 2, 12))).props.value).toBe('4321');
  screen.unmount();
  expect((await steps(new Date())).props.value).not.toBe('4321');
});
