/** The pages of this feature, which are loaded together: they share most of their parts. */
export { default as BroadCastHome } from './WriteBroadcast';
export { default as BroadCastList } from './BroadcastLists';
export { default as CreateBroadCastList } from './CreateBroadCastList';
export { default as EditBroadCastList } from './EditBroadCastList';
export { default as ImgViewer } from './BroadcastPicture';
export { default as RecentBroadcastList } from './SentBroadcasts';
