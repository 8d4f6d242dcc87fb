import type { Catalogue } from '@/routes';
import type { CareTeamMember } from '@/services/records';

declare module '@/routes' {
  interface Routes {
    Chat: {
      /** The other end of the thread. */
      navigator_detail: CareTeamMember;
      thread_id: string | number;
      /** Lets the coach's greeting stand in the thread. */
      type?: 'query' | 'consult' | '';
    };
    ChatAssetViewer: { link?: string };
  }
}

export const chatRoutes: Catalogue = {
  Chat: () => import('./Chat'),
  ChatAssetViewer: () => import('./ChatDocument'),
};
