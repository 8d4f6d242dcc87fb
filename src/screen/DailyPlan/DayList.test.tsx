/*
 * Renders DayList from a plan put into the store, with the clock held at a chosen hour, and checks
 * which reading a row opens and what the card for the present names.
 */
import { screen } from '@testing-library/react-native';
import { store } from '@/store';
import { setProductData } from '@/store/actions';
import { press, showScreen } from '../../../tests/showScreen';
import { DayList } from './DayList';

// Each test sets its own clock, which must not leak into the next.
afterEach(() => jest.useRealTimers());

test('of two self-tests at one time each opens its own reading', async () => {
  // Seven in the morning is before the planned nine, so the tests are not overdue and lead to
  // DeviceReading. With advanceTimers the fake clock moves along with real time, so that waiting
  // code can finish.
  jest.useFakeTimers({ now: new Date(2026, 2, 13, 7), advanceTimers: true });
  const planned = (testName: string, remarks: string) => ({
    testName,
    remarks,
    scheduleDay: true,
    time: '2024-05-01T09:00:00+00:00',
  });
  store.dispatch(
    setProductData({
      lifePlanRequests: {
        smregime: [planned('Weight', 'Weigh yourself'), planned('Blood Pressure', 'Sit down first')],
      },
    }),
  );
  const { navigate } = await showScreen(DayList);
  // The second of the two is pressed, as a row that always opened the first entry would pass
  // otherwise.
  await press(/^09:00AM, Sit down first/);
  expect(navigate).toHaveBeenCalledWith('DeviceReading', expect.objectContaining({ testName: 'blood pressure' }));
});

test('every medicine that is due now is named', async () => {
  jest.useFakeTimers({ now: new Date(2026, 2, 13, 9), advanceTimers: true });
  const rxRegime = ['Metformin', 'Atorvastatin', 'Hydrochlorothiazide'].map((drugName) => ({
    drugName,
    scheduleDay: true,
    time: '2024-05-01T09:00:00+00:00',
  }));
  store.dispatch(setProductData({ lifePlanRequests: { rxRegime } }));
  await showScreen(DayList);
  expect(screen.getByText('Metformin, Atorvastatin, Hydrochlorothiazide')).toBeTruthy();
});
