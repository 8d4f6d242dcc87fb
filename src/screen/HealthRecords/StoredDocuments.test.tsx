import { act, screen } from '@testing-library/react-native';
import { store } from '@/store';
import { addPatientProfileDetails, addProfileDetails } from '@/store/actions';
import { press, showScreen } from '../../../tests/showScreen';
import StoredDocuments from './StoredDocuments';

jest.mock('@/services/errorLog', () => ({ sendLog: jest.fn(), logErrorToConsole: jest.fn() }));

const fetched = jest.spyOn(global, 'fetch');
const answer = (documents: object[]) =>
  fetched.mockImplementation(async () => new Response(JSON.stringify({ content: documents })));
const openParticipant = (id?: string) => act(async () => void store.dispatch(addPatientProfileDetails({ id })));
const settled = () => act(() => new Promise((resolve) => setTimeout(resolve, 50)));

beforeEach(() => {
  fetched.mockReset();
  store.dispatch(addProfileDetails({ id: 'meera', role: 'Navigator' }));
});

test("a coach never sees one participant's documents under another", async () => {
  answer([{ id: '1', fileType: ['LABREPORT'], fileName: 'Blood test', userAccess: true }]);
  await openParticipant('asha');
  await showScreen(StoredDocuments);
  await settled();
  expect(screen.getByText('Blood test')).toBeTruthy();
  expect(screen.queryByRole('checkbox')).toBeNull();

  fetched.mockRejectedValue(new TypeError('Failed to fetch'));
  await openParticipant('kiran');
  expect(screen.queryByText('Blood test')).toBeNull();
  await settled();
  expect(screen.getByText("Your records couldn't be loaded.")).toBeTruthy();

  answer([]);
  await press('Try again');
  await settled();
  expect(screen.getByText('No Records')).toBeTruthy();
});

test('without a participant nothing is asked for', async () => {
  await openParticipant();
  await showScreen(StoredDocuments);
  await settled();
  expect(screen.getByText('Please open a participant first.')).toBeTruthy();
  expect(fetched).not.toHaveBeenCalled();
});
