import { act, fireEvent, screen } from '@testing-library/react-native';
import { press, showScreen } from '../../../tests/showScreen';
import AgreementScreen from './AgreementScreen';

afterEach(() => jest.restoreAllMocks());

it.each([
  [200, true],
  [406, true],
  [500, false],
])('a consent that is answered %i leads on: %s', async (status, leadsOn) => {
  jest.spyOn(global, 'fetch').mockImplementation(async () => new Response('', { status }));
  const { resetTo } = await showScreen(AgreementScreen);
  await act(async () => fireEvent.press(screen.getByRole('checkbox', { name: 'I have read and agreed' })));
  await press('Confirm');
  expect(resetTo.mock.calls).toEqual(leadsOn ? [['Main']] : []);
});
