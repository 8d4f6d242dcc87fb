import * as Notifications from 'expo-notifications';
import type { LocalNotification, LocalNotifications } from './types';

export type * from './types';

export type ShownNotification = LocalNotification & { id: string };

/** The phone draws its notifications by itself. */
const none: readonly ShownNotification[] = [];
export const shownNotifications = () => none;
export const watchNotifications = (_watcher: () => void) => () => {};
export const dismissNotification = (_id: string) => {};
export const pressNotification = (_notification: ShownNotification) => {};

Notifications.setNotificationHandler({
  handleNotification: async ({ request }) => {
    // Messages of the push service are shown as notifications of the app's own.
    const own = !(request.trigger && 'type' in request.trigger && request.trigger.type === 'push');
    return { shouldShowBanner: own, shouldShowList: own, shouldPlaySound: own, shouldSetBadge: false };
  },
});

const isOwn = ({ request }: Notifications.Notification) =>
  !(request.trigger && 'type' in request.trigger && request.trigger.type === 'push');

function read({ request }: Notifications.Notification): LocalNotification {
  const { title, body, data } = request.content;
  return {
    id: request.identifier,
    title: title ?? undefined,
    body: body ?? undefined,
    data: (data ?? {}) as Record<string, string>,
  };
}

const content = ({ title, body, data, colour }: LocalNotification) => ({
  title,
  body,
  data,
  color: colour,
  sound: 'default',
});

const asked = ({ status }: { status: string }) =>
  status === 'granted' || status === 'denied' ? status : 'undetermined';

export const localNotifications: LocalNotifications = {
  async createChannel({ id, name }) {
    await Notifications.setNotificationChannelAsync(id, { name, importance: Notifications.AndroidImportance.HIGH });
  },
  permission: async () => asked(await Notifications.getPermissionsAsync()),
  requestPermission: async () => asked(await Notifications.requestPermissionsAsync()),
  async display(notification) {
    const { channelId } = notification;
    await Notifications.scheduleNotificationAsync({
      content: content(notification),
      trigger: channelId ? { channelId } : null,
    });
  },
  schedule: (notification, at) =>
    Notifications.scheduleNotificationAsync({
      content: content(notification),
      trigger: {
        type: Notifications.SchedulableTriggerInputTypes.DATE,
        date: at,
        channelId: notification.channelId,
      },
    }),
  cancel: (id) => Notifications.cancelScheduledNotificationAsync(id),
  onPress(listener) {
    const subscription = Notifications.addNotificationResponseReceivedListener(({ notification }) => {
      if (isOwn(notification)) listener(read(notification));
    });
    return () => subscription.remove();
  },
  /** The same report comes for taps while the app is in the background. */
  onBackgroundPress: () => () => {},
  async initialNotification() {
    const response = Notifications.getLastNotificationResponse();
    return response && isOwn(response.notification) ? read(response.notification) : null;
  },
};
