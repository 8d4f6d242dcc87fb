import { act, render } from '@testing-library/react-native';
import { onConnectivityChange } from '@/platform/connectivity';
import { Network } from './Network';

jest.mock('@/platform/connectivity', () => ({ onConnectivityChange: jest.fn() }));

test('data is loaded at the start and after each return of the connection, by the newest function', () => {
  const unsubscribe = jest.fn();
  let report = (_connected: boolean) => {};
  jest.mocked(onConnectivityChange).mockImplementation((listener) => {
    report = listener;
    return unsubscribe;
  });
  const [first, second] = [jest.fn(), jest.fn()];
  const { rerender, unmount } = render(<Network refresh={first} />);
  expect(first).toHaveBeenCalledTimes(1);

  rerender(<Network refresh={second} />);
  act(() => report(true));
  expect(second).not.toHaveBeenCalled();
  for (let times = 1; times <= 3; times++) {
    act(() => report(false));
    act(() => report(true));
    expect(second).toHaveBeenCalledTimes(times);
  }
  unmount();
  expect(unsubscribe).toHaveBeenCalled();
});
