import { choosePdf, choosePicture } from '@/platform/fileChoice';
import type { ChosenFile, PictureWish } from '@/platform/fileChoice';
import { useAppNavigation } from '@/routes';
import { handleCamPermissions, handleGalleryPermissions } from '@/services/permissions';
import { photoFile } from './photoFile';

export type FileSource = 'camera' | 'gallery' | 'pdf';

interface FileSourceEvents {
  onChosen: (file: ChosenFile, source: FileSource) => void;
  /** Called when the camera's page is about to open, which no sheet may cover. */
  onCamera?: () => void;
  /** How large pictures from the gallery may be. */
  picture?: PictureWish;
}

/** The ways to a file of the person's own. Each asks for its permission first; a changed mind does nothing. */
export function useFileSources({
  onChosen,
  onCamera,
  picture,
}: FileSourceEvents): Record<FileSource, () => Promise<void>> {
  const navigation = useAppNavigation();
  const take = async (source: FileSource, choose: () => Promise<ChosenFile | undefined>) => {
    try {
      const file = await choose();
      if (file) onChosen(file, source);
    } catch {
      console.debug('No file could be chosen');
    }
  };
  return {
    camera: () =>
      handleCamPermissions(() => {
        onCamera?.();
        navigation.navigate('CustomCamera', {
          onImageTaken: (photo) => {
            if (photo) onChosen(photoFile(photo.uri), 'camera');
          },
        });
      }),
    gallery: () => handleGalleryPermissions(() => void take('gallery', () => choosePicture(picture))),
    pdf: () => handleGalleryPermissions(() => void take('pdf', choosePdf)),
  };
}
