import type { Catalogue } from '@/routes';

declare module '@/routes' {
  interface Routes {
    BroadCastHome: undefined;
    BroadCastList: undefined;
    /** A list gets a name, or goes to the message at once. */
    CreateBroadCastList: { createByName: boolean };
    /** From the message, the changed list becomes the one that it goes to. */
    EditBroadCastList: { fromHome?: boolean } | undefined;
    RecentBroadcastList: undefined;
    ImgViewer: { attachmentURL: string };
  }
}

export const broadcastRoutes: Catalogue = {
  BroadCastHome: () => import('./BroadCastHome'),
  BroadCastList: () => import('./BroadCastList'),
  CreateBroadCastList: () => import('./CreateBroadCastList'),
  EditBroadCastList: () => import('./EditBroadCastList'),
  RecentBroadcastList: () => import('./RecentBroadcastList'),
  ImgViewer: () => import('./ImgViewer'),
};
