import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { loadAhead, LoadedLater } from './LoadedLater';

jest.mock('@/services/errorLog');

test('a page that could not be fetched comes on the next try, and when it is opened again', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const load = jest.fn(async () => ({ default: () => <Text>Progress</Text> }));
  load.mockRejectedValueOnce(new Error('offline')).mockRejectedValueOnce(new Error('offline'));
  const page = <LoadedLater name="ProgressTracker" load={load} />;

  const { unmount } = render(page);
  fireEvent.press(await screen.findByRole('button', { name: 'Try again' }));
  await screen.findByRole('button', { name: 'Try again' });
  unmount();
  render(page);
  expect(await screen.findByText('Progress')).toBeTruthy();
  expect(load).toHaveBeenCalledTimes(3);
});

test('a page that never comes is given up, and one that comes late is there at the next try', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  let arrive: (page: { default: () => React.JSX.Element }) => void = () => undefined;
  const load = jest.fn(() => new Promise<{ default: () => React.JSX.Element }>((resolve) => (arrive = resolve)));
  const logOut = jest.fn();
  render(<LoadedLater name="Silent" load={load} onLogOut={logOut} />);
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  fireEvent.press(screen.getByRole('button', { name: 'Log out' }));
  expect(logOut).toHaveBeenCalled();
  await act(async () => arrive({ default: () => <Text>Late</Text> }));
  fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
  expect(screen.getByText('Late')).toBeTruthy();
  jest.useRealTimers();
});

test('a page that was fetched ahead shows at once', async () => {
  const load = async () => ({ default: () => <Text>Libraries</Text> });
  await loadAhead('FitnessScreen', load);
  render(<LoadedLater name="FitnessScreen" load={load} />);
  expect(screen.getByText('Libraries')).toBeTruthy();
});
