import { screen, waitFor } from '@testing-library/react-native';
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
import MedicationScreen from './MedicationScreen';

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
  await showScreen(MedicationScreen);
}

afterEach(() => jest.restoreAllMocks());

it('lets a coach change the medicines of the opened participant, and leaves the own plan alone', async () => {
  store.dispatch(addPatientProfileDetails(asha));
  await open(people.coach, meera);
  await screen.findByText('Telmisartan 40 mg');
  await press(/^Delete Telmisartan/);
  await press('Yes');
  await waitFor(() => expect(screen.queryByText('Telmisartan 40 mg')).toBeNull());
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
  await screen.findByText(/could not be loaded/);
  expect(screen.queryByText('No medication scheduled for today.')).toBeNull();
  await press('Try again');
  await waitFor(() => expect(screen.queryByText(/could not be loaded/)).toBeNull());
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
