import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { store } from '@/store';
import { addProfileDetails, setLoginInData } from '@/store/actions';
import { connectAppAs, people, testServer } from '../../../server/testing';
import { press, showScreen } from '../../../tests/showScreen';
import DeviceReading from './DeviceReading';

const server = testServer();
const email = 'asha@tavo.example';

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('a reading of another day is sent with its time and remark', async () => {
  jest.useFakeTimers({ now: new Date(2026, 11, 23, 20, 15), advanceTimers: true });
  await connectAppAs(server.app, people.asha);
  store.dispatch(setLoginInData({ loggedInStatus: 'signedIn', user: { email } }));
  store.dispatch(addProfileDetails({ id: 'participant-asha', email, role: 'user' }));
  await showScreen(DeviceReading, { testName: 'blood pressure' });
  fireEvent.changeText(screen.getByPlaceholderText(/systolic/i), '131');
  fireEvent.changeText(screen.getByPlaceholderText(/diastolic/i), '84');
  await press('Add Remarks');
  fireEvent.changeText(screen.getByPlaceholderText('Type Remarks'), 'After a walk');
  await press(/^Time of the test/);
  await press('Previous day');
  await press('Confirm');
  await press('Submit');
  await press('Confirm');
  await waitFor(() => expect(screen.queryByDisplayValue('131')).toBeNull());
  const sent = jest.mocked(fetch).mock.calls.flatMap(([, options]) => (options?.body ? [String(options.body)] : []));
  expect(JSON.parse(sent.at(-1) ?? '')).toMatchObject({
    email,
    deviceReading: {
      bloodPressure: {
        systolic: '131',
        diastolic: '84',
        time: expect.stringContaining('2026-12-22T14:45'),
        remark: 'After a walk',
      },
    },
  });
});
