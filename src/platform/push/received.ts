import * as Notifications from 'expo-notifications';

type Received = Notifications.Notification;
type Tap = Notifications.NotificationResponse;

/** Whether the push service sent it; all others are the app's own. */
export const isPush = ({ request: { trigger } }: Received) =>
  Boolean(trigger && 'type' in trigger && trigger.type === 'push');

/** The texts that came with it. Apple's phones keep those of the push service with the message as it was sent. */
export function textsOf({ request: { content, trigger } }: Received): Record<string, string> {
  const sent = trigger && 'payload' in trigger ? trigger.payload : undefined;
  const texts = Object.entries({ ...sent, ...content.data }).filter(
    (entry): entry is [string, string] => typeof entry[1] === 'string',
  );
  return Object.fromEntries(texts);
}

let followed = '';

/** A phone may report the tap that started the app twice. */
function isNew({ notification: { date, request } }: Tap): boolean {
  const tap = `${request.identifier} ${date}`;
  if (tap === followed) return false;
  followed = tap;
  return true;
}

export function onTap(from: 'push' | 'app', listener: (notification: Received) => void): () => void {
  const subscription = Notifications.addNotificationResponseReceivedListener((tap) => {
    if (isPush(tap.notification) === (from === 'push') && isNew(tap)) listener(tap.notification);
  });
  return () => subscription.remove();
}

/** The notification whose tap started the app, whoever sent it. */
export function startingNotification(): Received | null {
  const tap = Notifications.getLastNotificationResponse();
  return tap && isNew(tap) ? tap.notification : null;
}
