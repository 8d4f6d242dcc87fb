import { useEffect } from 'react';
import { AppState } from 'react-native';
import { colorSchemes } from '@/components/theme';
import { platformKind } from '@/platform/device';
import { engagement } from '@/platform/engagement';
import { localNotifications } from '@/platform/localNotifications';
import { requestPermission } from '@/platform/permissions';
import { push } from '@/platform/push';
import type { PushMessage } from '@/platform/push';
import { store } from '@/store';
import { notifcationClicked } from '@/store/actions/stored';
import { openDashboard } from './containers';
import { logShellError } from './launchLinks';

const CHANNEL = 'quorvellin';
const logError = (error: unknown, functionClass: string) => logShellError(error, functionClass, 'NotificationListener');

/** Keeps a tapped notification for the dashboard, which leads on to its screen, and goes there. */
function handleNotificationRedirection(notification: object) {
  store.dispatch(notifcationClicked(notification));
  openDashboard();
}

/** Notifications work without this permission, so its refusal only goes to the log. */
async function askForPhoneState() {
  const status = await requestPermission('phoneState');
  if (status !== 'granted') logError(new Error(`The phone state permission is ${status}`), 'askForPhoneState');
}

async function askForPermissions() {
  if (platformKind() === 'android') await askForPhoneState();
  await requestPermission('notifications');
}

async function prepareNotifications() {
  await askForPermissions().catch((error: unknown) => logError(error, 'askForPermissions'));
  await localNotifications
    .createChannel({ id: CHANNEL, name: CHANNEL, importance: 'high' })
    .catch((error: unknown) => logError(error, 'createChannel'));
}

const fromEngagementService = (message: PushMessage) => message.data?.nt !== undefined;

/** A message may mean that the profile has changed, its count of unread messages above all. */
async function refreshProfile() {
  const { email } = store.getState().product.profileDetails;
  if (!email) return;
  try {
    const { getProfileDetails } = await import('./forSignedIn');
    await store.dispatch(getProfileDetails(email));
  } catch (error) {
    logError(error, 'refreshProfile');
  }
}

/** A phone shows no message by itself while the app is in front. */
async function handleOnMessage(message: PushMessage) {
  void refreshProfile();
  if (fromEngagementService(message)) return;
  await localNotifications.display({
    title: message.notification?.title,
    body: message.notification?.body,
    link: message.notification?.link,
    data: message.data,
    channelId: CHANNEL,
    group: message.data?.type || CHANNEL,
    colour: colorSchemes.appButtonTheme,
  });
}

function handleOpened(message: PushMessage) {
  if (fromEngagementService(message) && message.messageId) engagement.reportInboxClick(message.messageId);
  handleNotificationRedirection(message);
}

/** The notification whose tap started the app. */
async function handleInitialNotification() {
  try {
    const source = platformKind() === 'ios' ? localNotifications.initialNotification() : push.initialMessage();
    const notification = await source;
    if (notification) handleNotificationRedirection(notification);
  } catch (error) {
    console.debug('Error retrieving initial notification:', error);
  }
}

/** Shows messages that arrive while the app is in front, and follows every tap on one. */
export function NotificationListener() {
  useEffect(() => {
    void prepareNotifications();
    const subscriptions = [
      localNotifications.onPress(handleNotificationRedirection),
      localNotifications.onBackgroundPress((notification) => {
        if (platformKind() === 'android') handleNotificationRedirection(notification);
      }),
      push.onMessage((message) => void handleOnMessage(message)),
      push.onOpened(handleOpened),
      engagement.onPushClicked((data) => handleNotificationRedirection({ data })),
    ];
    // The app isn't told of messages that arrive while it is closed, unless they are tapped.
    const opening = AppState.addEventListener('change', (state) => state === 'active' && void refreshProfile());
    void handleInitialNotification();
    return () => {
      subscriptions.forEach((end) => end());
      opening.remove();
    };
  }, []);
  return null;
}
