/*
 * Checks how a tapped notification reaches the app, either as the one that started it or through a
 * listener. Messages and the app's own reminders share one memory of the tap last followed, so the
 * tests go through both `push` and `localNotifications`.
 */
import * as Notifications from 'expo-notifications';
import { localNotifications } from '../localNotifications/index.native';
import { push } from './index.native';

jest.mock('expo-notifications', () => ({
  setNotificationHandler: jest.fn(),
  getLastNotificationResponse: jest.fn(),
  addNotificationResponseReceivedListener: jest.fn(() => ({ remove: jest.fn() })),
}));

/**
 * Without a trigger it counts as the app's own; a trigger of type 'push' makes it a message. The
 * date is fixed, so the identifier alone tells two taps apart.
 */
function tap(identifier: string, content: object, trigger: object | null = null) {
  const request = { identifier, content: { title: 'Tavo.fit', body: 'A word', ...content }, trigger };
  return { actionIdentifier: 'default', notification: { date: 1, request } } as Notifications.NotificationResponse;
}

const startedBy = (response: Notifications.NotificationResponse) =>
  jest.mocked(Notifications.getLastNotificationResponse).mockReturnValue(response);

test("a message that starts the app brings its texts along, on Apple's phones too", async () => {
  // `aps` is an object and is left out, as texts alone are kept.
  const payload = { aps: { alert: {} }, type: 'eod' };
  startedBy(tap('from Apple', { data: null }, { type: 'push', payload }));
  expect(await localNotifications.initialNotification()).toMatchObject({ data: { type: 'eod' } });
});

test('a reminder of the app itself starts it as well as a message does, and is followed once', async () => {
  const onPress = jest.fn();
  const onOpened = jest.fn();
  localNotifications.onPress(onPress);
  push.onOpened(onOpened);
  const report = (response: Notifications.NotificationResponse) =>
    jest
      .mocked(Notifications.addNotificationResponseReceivedListener)
      .mock.calls.forEach(([listen]) => listen(response));

  const reminder = tap('reminder', { data: { type: 'medicine reminder' } });
  startedBy(reminder);
  expect(await push.initialMessage()).toMatchObject({ data: { type: 'medicine reminder' } });
  // The same tap again: "reminder 1" has been followed already, so no listener hears of it.
  report(reminder);
  expect(onPress).not.toHaveBeenCalled();

  report(tap('next reminder', { data: {} }));
  report(tap('message', { data: {} }, { type: 'push' }));
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(onOpened).toHaveBeenCalledTimes(1);
});
