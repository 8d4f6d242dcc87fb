import { act, screen, waitFor } from '@testing-library/react-native';
import type { LifePlan, Profile } from '@/services/records';
import { store } from '@/store';
import {
  addPatientProfileDetails,
  addProfileDetails,
  setLoginInData,
  setPatientProductData,
  setProductData,
} from '@/store/actions';
import { people, testServer, connectAppAs } from '../../../server/testing';
import { press, showScreen } from '../../../tests/showScreen';
import TodaysDoses from './TodaysDoses';

const server = testServer();

const asha: Profile = { id: 'participant-asha', email: 'asha@tavo.example', role: 'user' };
const meera: Profile = { id: 'coach-meera', email: 'meera@tavo.example', role: 'Navigator' };
const ownPlan: LifePlan = { id: 'own' };

async function open(mobile: string, profile: Profile) {
  await connectAppAs(server.app, mobile);
  store.dispatch(setLoginInData({ loggedInStatus: 'signedIn', user: { email: profile.email } }));
  store.dispatch(addProfileDetails(profile));
  store.dispatch(setProductData(ownPlan));
  store.dispatch(setPatientProductData({}));
  return showScreen(TodaysDoses);
}

afterEach(() => jest.restoreAllMocks());

it('lets a coach change the medicines of the opened participant, and leaves the own plan alone', async () => {
  store.dispatch(addPatientProfileDetails(asha));
  const { navigate } = await open(people.coach, meera);
  await screen.findByText('Telmisartan 40 mg');
  // Not the first of the day.
  const evening = /Metformin 500 mg, 0?[789].*PM/i;
  await press(new RegExp(`^Change ${evening.source}`, 'i'));
  expect(navigate.mock.lastCall?.[1]).toMatchObject({ medicineData: { drugName: 'Metformin' } });
  await press(new RegExp(`^Delete ${evening.source}`, 'i'));
  await press('Yes');
  await screen.findByText('Telmisartan 40 mg');
  expect(screen.queryByRole('button', { name: evening })).toBeNull();
  expect(store.getState().product.productData).toEqual(ownPlan);
  expect(store.getState().product.patientProductData?.id).toBe('participant-asha');
});

it('never says that nothing is planned when the list did not come', async () => {
  await server.app.inject({
    method: 'POST',
    url: '/test/faults',
    payload: { path: '/microservice_v3/v1/rxRegime', status: 500 },
  });
  await open(people.isha, { id: 'participant-isha', email: 'isha@tavo.example', role: 'user' });
  await screen.findByText(/couldn't be loaded/);
  expect(screen.queryByText('No medication scheduled for today.')).toBeNull();
  await press('Try again');
  await waitFor(() => expect(screen.queryByText(/couldn't be loaded/)).toBeNull());
});

it('takes somebody without a known role for a participant, whoever was opened before', async () => {
  store.dispatch(addPatientProfileDetails({ id: 'participant-isha', email: 'isha@tavo.example' }));
  await open(people.asha, { ...asha, role: null });
  await screen.findByText('Telmisartan 40 mg');
  await press(/^Delete Telmisartan/);
  await press('Yes');
  await waitFor(() => expect(store.getState().product.productData?.id).toBe('participant-asha'));
  expect(store.getState().product.patientProductData).toEqual({});
});

it('shows the medicines of the new day when it lies open over midnight', async () => {
  const asked: string[] = [];
  const daily = { drugId: '1', drugName: 'Metformin', drugMeasure: '500', drugMeasureUnit: 'mg' };
  jest.useFakeTimers({ now: new Date(2026, 2, 4, 23, 59, 30), advanceTimers: true });
  jest.spyOn(global, 'fetch').mockImplementation(async (address) => {
    const date = /2026-03-0\d/.exec(decodeURIComponent(String(address)))?.[0] ?? '';
    asked.push(date);
    const day = new Date(`${date}T00:00`).toLocaleDateString('en', { weekday: 'long' });
    return new Response(JSON.stringify([{ ...daily, day, time: `${date}T08:00:00+00:00` }]));
  });
  store.dispatch(setLoginInData({ loggedInStatus: 'signedIn', user: { email: asha.email } }));
  store.dispatch(addProfileDetails(asha));
  await showScreen(TodaysDoses);
  await screen.findByText('Metformin 500 mg');
  await act(() => jest.advanceTimersByTimeAsync(40_000));
  await screen.findByText('March 5 2026');
  expect(await screen.findByText('Metformin 500 mg')).toBeTruthy();
  expect(asked).toEqual(['2026-03-04', '2026-03-05']);
  jest.useRealTimers();
});
