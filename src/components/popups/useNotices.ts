import { useSyncExternalStore } from 'react';
import { shownNotifications, watchNotifications } from '@/platform/localNotifications';
import { currentNotices, subscribeToNotices } from '@/services/notices';

export const useNotices = () => useSyncExternalStore(subscribeToNotices, currentNotices);

/** Notifications that the app must draw by itself, as a browser page does. */
export const useShownNotifications = () => useSyncExternalStore(watchNotifications, shownNotifications);
