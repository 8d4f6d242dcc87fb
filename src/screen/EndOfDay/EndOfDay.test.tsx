import { act, configure, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { store } from '@/store';
import { addProfileDetails, setLoginInData, setProductData } from '@/store/actions';
import { connectAppAs, people, signedIn, testServer } from '../../../server/testing';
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
const untilStepsAreSaved = () => waitFor(() => expect(screen.queryAllByPlaceholderText('0').length).toBe(0));

/** Lets the requests of a path wait until the test answers them. */
function holdBack(path: string) {
  const send = jest.mocked(fetch).getMockImplementation()!;
  let answer: () => void = () => undefined;
  const ready = new Promise<void>((resolve) => (answer = resolve));
  jest.mocked(fetch).mockImplementation(async (...request) => {
    if (String(request[0]).includes(path)) await ready;
    return send(...request);
  });
  return answer;
}

it('takes and saves nothing before it knows what is stored of the day', async () => {
  const answer = holdBack('/progress/');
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
  const answer = holdBack('/endofdaystatus');
  await press('Save');
  await press(/^Pick a date/);
  await act(async () => fireEvent.press(screen.getByText('14')));
  await press('Confirm');
  expect(screen.getByText('Thu, 14 Mar 2024')).toBeTruthy();
  expect(screen.queryByDisplayValue('4321')).toBeNull();
  // Nor does what is saved by now take along what is typed for this one.
  await waitFor(() => expect(screen.getByPlaceholderText('0')).toBeEnabled());
  fireEvent.changeText(screen.getByPlaceholderText('0'), '1111');
  answer();
  await untilStepsAreSaved();
  await press(/^Fitness/);
  expect(screen.getByDisplayValue('1111')).toBeTruthy();
});

it('saves under the day that is summarised, whatever day it is', async () => {
  const steps = async (date: Date) => {
    await showScreen(EndOfDay, { date, type: 'Fitness' });
    await waitFor(() => expect(screen.getByPlaceholderText('0')).toBeEnabled());
    return screen.getByPlaceholderText('0');
  };
  fireEvent.changeText(await steps(new Date(2024, 2, 12)), '4321');
  await press('Save');
  await untilStepsAreSaved();
  screen.unmount();
  expect((await steps(new Date(2024, 2, 12))).props.value).toBe('4321');
  screen.unmount();
  expect((await steps(new Date())).props.value).not.toBe('4321');
});

it('keeps a marked dose beside what others have saved since, and calls it logged once the server has it', async () => {
  const [date, endOfDay] = [new Date(2024, 2, 12, 21), '/microservice_v3/v2/endofdaystatus'];
  const row = (name: string) => screen.findByRole('radio', { name });
  const isLogged = () => screen.queryByRole('button', { name: 'Medication Adherence, logged' }) !== null;
  await showScreen(EndOfDay, { date, type: 'Medication' });
  fireEvent.press(await row('Metformin 500 mg, 09:00 AM: done'));
  await press(/^Fitness/);
  fireEvent.changeText(screen.getByPlaceholderText('0'), '4321');
  await press('Save');
  await untilStepsAreSaved();
  const laptop = await signedIn(server.app, people.asha);
  const medication = [
    { drugName: 'Telmisartan', time: '2024-03-12T08:00:00+00:00', status: 'Taken' },
    { drugName: 'Metformin', time: '2024-03-12T20:30:00+00:00', status: 'Taken' },
  ];
  const payload = { email: 'asha@tavo.example', type: 'selfmedication', time: date, medication };
  await laptop({ method: 'PUT', url: endOfDay, payload });

  await press(/^Medication Adherence/);
  await server.app.inject({ method: 'POST', url: '/test/faults', payload: { path: endOfDay, status: 500 } });
  await press('Save');
  await screen.findByText('Error uploading Data');
  for (const clock of ['09:00 AM', '08:30 PM']) expect(await row(`Metformin 500 mg, ${clock}: done`)).toBeChecked();
  expect(isLogged()).toBe(false);
  await press('Save');
  await waitFor(() => expect(isLogged()).toBe(true));
});

it('calls the self-tests of a day logged once each of them is told', async () => {
  const [weight, pressure] = ['weight', 'blood pressure'].map((testName) => ({
    testName,
    time: '2024-03-12T07:00:00+00:00',
  }));
  const smregime = [weight, pressure].map((test) => ({ ...test, scheduleDay: true }));
  store.dispatch(setProductData({ lifePlanRequests: { smregime } }));
  const laptop = await signedIn(server.app, people.asha);
  for (const test of [weight, pressure]) {
    const payload = {
      email: 'asha@tavo.example',
      type: 'selftest',
      time: test?.time,
      test: [{ ...test, status: 'Taken' }],
    };
    await laptop({ method: 'PUT', url: '/microservice_v3/v2/endofdaystatus', payload });
    await showScreen(EndOfDay, { date: new Date(2024, 2, 12), type: 'SelfTest' });
    expect(await screen.findByRole('radio', { name: `${test?.testName}, 07:00 AM: done`, checked: true })).toBeTruthy();
    expect(screen.queryByRole('button', { name: 'Self-Awareness, logged' }) !== null).toBe(test === pressure);
    screen.unmount();
  }
});
