import * as Notifications from 'expo-notifications';
import type { AskedPermission, Push, PushMessage } from './types';

export type * from './types';

const asked = ({ status }: { status: string }): AskedPermission =>
  status === 'granted' || status === 'denied' ? status : 'undetermined';

function messageOf({ request }: Notifications.Notification): PushMessage {
  const { title, body, data } = request.content;
  return {
    messageId: request.identifier,
    notification: { title: title ?? undefined, body: body ?? undefined },
    data: (data ?? {}) as Record<string, string>,
  };
}

const isPush = ({ request }: Notifications.Notification) =>
  Boolean(request.trigger && 'type' in request.trigger && request.trigger.type === 'push');

export const push: Push = {
  async token() {
    const { data } = await Notifications.getDevicePushTokenAsync();
    return String(data);
  },
  onTokenRefresh(listener) {
    const subscription = Notifications.addPushTokenListener(({ data }) => listener(String(data)));
    return () => subscription.remove();
  },
  permission: async () => asked(await Notifications.getPermissionsAsync()),
  requestPermission: async () => asked(await Notifications.requestPermissionsAsync()),
  onMessage(listener) {
    const subscription = Notifications.addNotificationReceivedListener((notification) => {
      if (isPush(notification)) listener(messageOf(notification));
    });
    return () => subscription.remove();
  },
  onOpened(listener) {
    const subscription = Notifications.addNotificationResponseReceivedListener(({ notification }) => {
      if (isPush(notification)) listener(messageOf(notification));
    });
    return () => subscription.remove();
  },
  async initialMessage() {
    const response = Notifications.getLastNotificationResponse();
    return response && isPush(response.notification) ? messageOf(response.notification) : null;
  },
  /** The phone shows messages in the background by itself. */
  setBackgroundHandler: () => {},
};
