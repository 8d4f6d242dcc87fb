import * as Notifications from 'expo-notifications';
import { isPush, onTap, startingNotification, textsOf } from '../push/received';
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
  handleNotification: async (notification) => {
    // Messages of the push service are shown as notifications of the app's own.
    const own = !isPush(notification);
    return { shouldShowBanner: own, shouldShowList: own, shouldPlaySound: own, shouldSetBadge: false };
  },
});

function read(notification: Notifications.Notification): LocalNotification {
  const { identifier, content } = notification.request;
  return {
    id: identifier,
    title: content.title ?? undefined,
    body: content.body ?? undefined,
    data: textsOf(notification),
  };
}

const content = ({ title, body, data, colour }: LocalNotification) => ({
  title,
  body,
  data,
  color: colour,
  sound: 'default',
});

export const localNotifications: LocalNotifications = {
  async createChannel({ id, name }) {
    await Notifications.setNotificationChannelAsync(id, { name, importance: Notifications.AndroidImportance.HIGH });
  },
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
  dismissAll: () => Notifications.dismissAllNotificationsAsync(),
  onPress: (listener) => onTap('app', (notification) => listener(read(notification))),
  /** The same report comes for taps while the app is in the background. */
  onBackgroundPress: () => () => {},
  async initialNotification() {
    const notification = startingNotification();
    return notification && read(notification);
  },
};
