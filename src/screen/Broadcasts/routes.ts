import { pagesOf, type Catalogue } from '@/routes';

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

const page = pagesOf(() => import('./pages'));

export const broadcastRoutes: Catalogue = {
  BroadCastHome: page('BroadCastHome'),
  BroadCastList: page('BroadCastList'),
  CreateBroadCastList: page('CreateBroadCastList'),
  EditBroadCastList: page('EditBroadCastList'),
  RecentBroadcastList: page('RecentBroadcastList'),
  ImgViewer: page('ImgViewer'),
};
