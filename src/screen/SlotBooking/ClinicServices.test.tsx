import { screen } from '@testing-library/react-native';
import { store } from '@/store';
import { addProfileDetails } from '@/store/actions';
import { connectAppAs, people, testServer } from '../../../server/testing';
import { showScreen } from '../../../tests/showScreen';
import ClinicServices from './ClinicServices';
import { NOT_A_PATIENT } from './notAPatient';

const server = testServer();
afterEach(() => jest.restoreAllMocks());

test.each([
  ['patient-of-participant-asha', /^List of Services/],
  [null, NOT_A_PATIENT],
])('whoever has the patient number %s finds %s', async (partnerSystemPrimaryId, text) => {
  await connectAppAs(server.app, people.asha);
  store.dispatch(addProfileDetails({ id: 'participant-asha', role: 'user', partnerSystemPrimaryId }));
  await showScreen(ClinicServices);
  await screen.findByText(text);
});
