import { render, waitFor } from '@testing-library/react-native';
import { localNotifications } from '@/platform/localNotifications';
import { push } from '@/platform/push';
import { store } from '@/store';
import { notifcationClicked } from '@/store/actions/stored';
import { openDashboard } from './containers';
import { NotificationListener } from './NotificationListener';

jest.mock('./containers', () => ({ openDashboard: jest.fn() }));

const message = { messageId: 'one', data: { type: 'EOD' } };

beforeEach(() => {
  jest.clearAllMocks();
  store.dispatch(notifcationClicked({}));
});
afterEach(() => jest.restoreAllMocks());

/** Tells a listener of a tap as soon as it listens. */
const tapped = (listener: (told: typeof message) => void) => {
  listener(message);
  return () => undefined;
};

test.each([
  ["the app's own notification", () => jest.spyOn(localNotifications, 'onPress').mockImplementation(tapped)],
  ['a message that came in the background', () => jest.spyOn(push, 'onOpened').mockImplementation(tapped)],
  ['a message that started the app', () => jest.spyOn(push, 'initialMessage').mockResolvedValue(message)],
])('a tap on %s leads on by way of the dashboard', async (_, tap) => {
  tap();
  render(<NotificationListener />);
  await waitFor(() => expect(openDashboard).toHaveBeenCalledTimes(1));
  expect(store.getState().product.currentNotification).toEqual(message);
});
