import * as Notifications from 'expo-notifications';
import { isPush, onTap, startingNotification, textsOf } from './received';
import type { Push, PushMessage } from './types';

export type * from './types';

function messageOf(notification: Notifications.Notification): PushMessage {
  const { identifier, content } = notification.request;
  return {
    messageId: identifier,
    notification: { title: content.title ?? undefined, body: content.body ?? undefined },
    data: textsOf(notification),
  };
}

export const push: Push = {
  async token() {
    const { data } = await Notifications.getDevicePushTokenAsync();
    return String(data);
  },
  onTokenRefresh(listener) {
    const subscription = Notifications.addPushTokenListener(({ data }) => listener(String(data)));
    return () => subscription.remove();
  },
  endToken: () => Notifications.unregisterForNotificationsAsync(),
  onMessage(listener) {
    const subscription = Notifications.addNotificationReceivedListener((notification) => {
      if (isPush(notification)) listener(messageOf(notification));
    });
    return () => subscription.remove();
  },
  onOpened: (listener) => onTap('push', (notification) => listener(messageOf(notification))),
  async initialMessage() {
    const notification = startingNotification();
    return notification && messageOf(notification);
  },
  /** The phone shows messages in the background by itself. */
  setBackgroundHandler: () => {},
};
