import { PictureLayer } from '@/shared/files/PictureLayer';
import { useAppNavigation, useRouteParameters } from '@/routes';

/** The picture of a broadcast, to look at closely. */
export default function BroadcastPicture() {
  const navigation = useAppNavigation();
  const { attachmentURL = '' } = useRouteParameters('ImgViewer');
  return <PictureLayer uri={attachmentURL} label="Photo" closedBySweep onClose={navigation.goBack} />;
}
