/*
 * Drives the TypeReading page as a person would, by placeholders and button labels, against a test
 * server and the app's real store. What counts is read from the bodies handed to fetch. The clock
 * is faked, so the times in those bodies are known to the minute.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { store } from '@/store';
import { addProfileDetails, setLoginInData } from '@/store/actions';
import { connectAppAs, people, testServer } from '../../../server/testing';
import { press, showScreen } from '../../../tests/showScreen';
import TypeReading from './TypeReading';

const server = testServer();
const email = 'asha@tavo.example';

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

/**
 * Month 11 is December, so the clock starts on 23 December at 20:15 local time. The tests expect
 * 14:45 in UTC for it, so they need a time zone 5:30 ahead. With advanceTimers the fake clock also
 * runs on by itself, which keeps waiting code from hanging.
 */
async function open(testName: string) {
  jest.useFakeTimers({ now: new Date(2026, 11, 23, 20, 15), advanceTimers: true });
  await connectAppAs(server.app, people.asha);
  store.dispatch(setLoginInData({ loggedInStatus: 'signedIn', user: { email } }));
  store.dispatch(addProfileDetails({ id: 'participant-asha', email, role: 'user' }));
  return showScreen(TypeReading, { testName });
}

const sentBodies = () =>
  jest.mocked(fetch).mock.calls.flatMap(([, options]) => (options?.body ? [String(options.body)] : []));

test('a reading of another day is sent with its time and remark', async () => {
  await open('blood pressure');
  fireEvent.changeText(screen.getByPlaceholderText(/systolic/i), '131');
  fireEvent.changeText(screen.getByPlaceholderText(/diastolic/i), '84');
  await press('Add Remarks');
  fireEvent.changeText(screen.getByPlaceholderText('Type Remarks'), 'After a walk');
  await press(/^Time of the test/);
  await press('Previous day');
  await press('Confirm');
  await press('Submit');
  await press('Confirm');
  // Blood pressure fields empty only after the reading is stored, so by then its request has been
  // made.
  await waitFor(() => expect(screen.queryByDisplayValue('131')).toBeNull());
  expect(JSON.parse(sentBodies().at(-1) ?? '')).toMatchObject({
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

// Heart rate keeps its value after storing, so 72 is typed once and submitted three times, at
// 20:15, 20:20 and 20:25. The second try repeats the lost 20:15; the third, after a success, takes
// the present.
test('a reading whose answer got lost keeps its time when sent again; the next one of that value has its own', async () => {
  const navigation = await open('heart rate');
  fireEvent.changeText(screen.getByPlaceholderText(/heart rate/i), '72');
  const submit = async (saved: number) => {
    await press('Submit');
    await press('Confirm');
    await waitFor(() => expect(navigation.navigate).toHaveBeenCalledTimes(saved));
    await act(() => jest.advanceTimersByTimeAsync(5 * 60_000));
  };
  // Queued after the page is open, so that it hits the first submission and no earlier request.
  jest.mocked(fetch).mockRejectedValueOnce(new TypeError('Failed to fetch'));
  await submit(0);
  await submit(1);
  await submit(2);
  const times = sentBodies().flatMap((body) => /T\d\d:\d\d/.exec(body) ?? []);
  expect(times).toEqual(['T14:45', 'T14:45', 'T14:55']);
});
