/*
 * Draws a picture as a tile and, once tapped, in a layer over the page. The two addresses have
 * separate jobs: useSharing gets the one on the web, while tile and layer both draw the other. The
 * long press, its accessibility action and the button in the layer all end in the same share
 * function, whose progress comes back as sharing and preparing.
 */
import { useState } from 'react';
import { Image, Pressable, StyleSheet } from 'react-native';
import { useAppWindow } from '@/components/appWindow';
import { Icon } from '@/components/Icon';
import { IconButton } from '@/components/IconButton';
import { colorSchemes } from '@/components/theme';
import { PictureLayer } from '@/shared/files/PictureLayer';
import { PreparingToShare } from '@/shared/files/PreparingToShare';
import { useSharing } from '@/shared/files/useSharing';
import { tileWidth } from './Bubble';

interface SharedPictureProps {
  /** On the web, from where it is shared. */
  address: string;
  /** Where it is shown from. */
  shown: string;
}

/** A picture of the thread. A tap opens it to look at closely, a long press shares it. */
export function SharedPicture({ address, shown }: SharedPictureProps) {
  const { width } = useAppWindow();
  // Only whether the layer is open is kept, not what it shows, so an open layer follows the shown
  // address when that changes.
  const [open, setOpen] = useState(false);
  const { share, sharing, preparing } = useSharing(address);
  // The icon is laid out first and the image is stretched over it, so the icon is what one sees
  // until the image is drawn. While a share is under way the layer's button is gone, which keeps a
  // second one from being started there.
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Photo"
        accessibilityActions={[{ name: 'longpress', label: 'Share' }]}
        onAccessibilityAction={() => void share()}
        onPress={() => setOpen(true)}
        onLongPress={() => void share()}
        style={[styles.tile, { width: tileWidth(width) }]}
      >
        <Icon name="image-outline" size={40} colour={colorSchemes.qvBlue} />
        {shown !== '' && (
          <Image source={{ uri: shown }} accessible={false} resizeMode="cover" style={StyleSheet.absoluteFill} />
        )}
      </Pressable>
      <PictureLayer
        uri={open ? shown : undefined}
        label="Photo"
        closedBySweep
        onClose={() => setOpen(false)}
        right={
          !sharing && (
            <IconButton
              icon="share-variant"
              label="Share"
              size={26}
              colour={colorSchemes.white}
              onPress={() => void share()}
              style={styles.share}
            />
          )
        }
      />
      <PreparingToShare visible={preparing} />
    </>
  );
}

/**
 * The image fills the tile absolutely, so it needs the hidden overflow to be cut to the rounded
 * corners.
 */
const styles = StyleSheet.create({
  tile: {
    height: 200,
    borderRadius: 14,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colorSchemes.paleBlue,
  },
  share: { width: 48, height: 48 },
});
