import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { LoadedLater } from './LoadedLater';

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
