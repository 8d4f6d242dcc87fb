/*
 * Renders useCity as on an iPhone, with permission and position replaced by mocks, and waits until
 * the position is watched once the permission is granted.
 */
import { renderHook, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { setPlatformKind } from '@/platform/device';
import { requestPermission } from '@/platform/permissions';
import { watchPosition } from '@/platform/position';
import { store } from '@/store';
import { useCity } from './useCity';

jest.mock('@/platform/permissions', () => ({ requestPermission: jest.fn() }));
// The mock returns a function because the hook calls what watchPosition gave it when the page
// closes.
jest.mock('@/platform/position', () => ({ watchPosition: jest.fn(() => () => undefined) }));

test('an iPhone is asked for the position before it is followed', async () => {
  setPlatformKind('ios');
  jest.mocked(requestPermission).mockImplementation(async () => {
    expect(watchPosition).not.toHaveBeenCalled();
    return 'granted';
  });
  // The hook dispatches and so needs the Provider.
  renderHook(useCity, { wrapper: ({ children }) => <Provider store={store}>{children}</Provider> });
  await waitFor(() => expect(watchPosition).toHaveBeenCalled());
  expect(requestPermission).toHaveBeenCalledWith('location');
});
