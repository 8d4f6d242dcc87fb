import { Pressable, StyleSheet } from 'react-native';
import { useAppWindow } from '@/components/appWindow';
import { Icon } from '@/components/Icon';
import { Picture } from '@/components/Picture';
import { colorSchemes } from '@/components/theme';
import { webAddress } from '@/components/WebPage/webAddress';
import { useAppNavigation } from '@/routes';
import { showToast } from '@/services/notices';

/** A film that somebody has sent; a tap plays it. */
export function FilmTile({ address, thumbnail }: { address: string; thumbnail?: string }) {
  const navigation = useAppNavigation();
  const { width } = useAppWindow();
  const open = () => {
    const videoUrl = webAddress(address);
    if (videoUrl) navigation.navigate('VideoPlayer', { videoUrl });
    else showToast('This film could not be opened.');
  };
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Play the film"
      onPress={open}
      style={[styles.tile, { width: width * 0.68 }]}
    >
      <Picture address={thumbnail} style={StyleSheet.absoluteFill} />
      <Icon name="play-circle-outline" size={100} colour={colorSchemes.white} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tile: { height: 200, borderRadius: 14, overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
});
