/** The pages of this feature, which are loaded together: they share most of their parts. */
export { default as BroadCastHome } from './BroadCastHome';
export { default as BroadCastList } from './BroadCastList';
export { default as CreateBroadCastList } from './CreateBroadCastList';
export { default as EditBroadCastList } from './EditBroadCastList';
export { default as ImgViewer } from './ImgViewer';
export { default as RecentBroadcastList } from './RecentBroadcastList';
