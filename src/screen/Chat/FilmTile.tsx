/*
 * Shows a sent film as its thumbnail under a play mark, and passes its address to the video player
 * on a tap.
 */
import { Pressable, StyleSheet } from 'react-native';
import { useAppWindow } from '@/components/appWindow';
import { Picture } from '@/components/Picture';
import { PlayMark } from '@/components/PlayMark';
import { webAddress } from '@/components/WebPage/webAddress';
import { useAppNavigation } from '@/routes';
import { showToast } from '@/services/notices';
import { tileWidth } from './Bubble';

/** A film that somebody has sent; a tap plays it. */
export function FilmTile({ address, thumbnail }: { address: string; thumbnail?: string }) {
  const navigation = useAppNavigation();
  // The width comes from the same tileWidth as in OwnPicture, so films and the reader's unloaded
  // photos line up.
  const { width } = useAppWindow();
  const open = () => {
    // The address is checked at the tap and not while drawing: an unusable one still has its tile,
    // but ends in a notice instead of opening the player.
    const videoUrl = webAddress(address);
    if (videoUrl) navigation.navigate('VideoPlayer', { videoUrl });
    else showToast("This film couldn't be opened.");
  };
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Play the film"
      onPress={open}
      style={[styles.tile, { width: tileWidth(width) }]}
    >
      <Picture address={thumbnail} style={StyleSheet.absoluteFill} />
      <PlayMark />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tile: { height: 200, borderRadius: 14, overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
});
