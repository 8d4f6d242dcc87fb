import type { Catalogue } from '@/routes';

declare module '@/routes' {
  interface Routes {
    /** "unreadChats" begins with the unread conversations. */
    ChatScreen: { listType?: 'unreadChats' } | undefined;
  }
}

export const chatListRoutes: Catalogue = {
  ChatScreen: () => import('./Conversations'),
};
