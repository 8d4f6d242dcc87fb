import { fireEvent, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { store } from '@/store';
import { setLoginInData, setProductData } from '@/store/actions';
import { showScreen } from '../../../tests/showScreen';
import ProgressTracker from './ProgressTracker';

const DAY = 86_400_000;
const wholeWindow = {
  frame: { x: 0, y: 0, width: 375, height: 812 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};

const Page = () => (
  <SafeAreaProvider initialMetrics={wholeWindow}>
    <ProgressTracker />
  </SafeAreaProvider>
);

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('yesterday, the week and the month each show the steps of their own days', async () => {
  jest.useFakeTimers({ now: new Date(2026, 2, 13, 10), advanceTimers: true });
  let walked = 1000;
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address) => {
    const [end = 0, start = 0] = String(address).split('/').reverse().map(Number);
    return new Response(
      JSON.stringify({
        steps: [{ time: '2026-03-12T12:00:00+05:30', stepsTaken: walked * Math.round((end - start) / DAY) }],
      }),
    );
  });
  store.dispatch(setLoginInData({ loggedInStatus: 'signedIn', user: { email: 'asha@tavo.example' } }));
  store.dispatch(setProductData({ lifePlanRequests: {} }));
  await showScreen(Page);
  await screen.findByText('1000 steps');
  fireEvent.press(screen.getByRole('tab', { name: 'Present Week to Date' }));
  await screen.findByText('4000 steps');
  fireEvent.press(screen.getByRole('tab', { name: 'Present Month to Date' }));
  await screen.findByText('12000 steps');

  // A watch has synchronised since.
  walked = 1100;
  fireEvent.press(screen.getByRole('tab', { name: 'Present Month to Date' }));
  await screen.findByText('13200 steps');
});
