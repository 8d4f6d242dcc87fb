/*
 * Shows a photo that the reader sent, from a copy on the phone. For each address sentPictures is
 * asked for a copy under the file's name; if it has none, a blurred tile waits for a tap that
 * fetches it. Both ways end in kept, and once that is set SharedPicture takes over.
 */
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useAppWindow } from '@/components/appWindow';
import { ProgressRing } from '@/components/charts/ProgressRing';
import { Icon } from '@/components/Icon';
import { colorSchemes } from '@/components/theme';
import { useSingleRun } from '@/components/useSingleRun';
import { webAddress } from '@/components/WebPage/webAddress';
import { fileNameIn } from '@/domain/files/fileNames';
import { sentPictures } from '@/platform/sentPictures';
import { BlurredImagePlaceholder } from './BlurredImagePlaceholder';
import { tileWidth } from './Bubble';
import { SharedPicture } from './SharedPicture';

/** A picture that the reader has sent: blurred until it has been fetched back to this phone. */
export function OwnPicture({ address }: { address: string }) {
  const { width } = useAppWindow();
  const [kept, setKept] = useState<string>();
  // In percent, while the fetch reports a fraction: 0.25 becomes 25, read out as "25 percent
  // loaded".
  const [fill, setFill] = useState(0);
  const uri = webAddress(address);

  useEffect(() => {
    // Keeps a late answer for an earlier address from being set after the address has changed or
    // the tile has gone.
    let gone = false;
    // A search that fails counts as nothing found: the tile stays and can be tapped.
    void sentPictures
      .find(fileNameIn(address))
      .then((found) => !gone && setKept(found))
      .catch(() => undefined);
    return () => {
      gone = true;
    };
  }, [address]);

  const [downloadImage, downloading] = useSingleRun(async () => {
    if (!uri) return;
    // Another try begins with an empty ring and not where the last one stopped.
    setFill(0);
    setKept(await sentPictures.fetch(fileNameIn(uri), uri, (part) => setFill(part * 100)));
  });

  if (kept) return <SharedPicture address={address} shown={kept} />;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Load your photo"
      aria-busy={downloading}
      onPress={downloadImage}
      style={[styles.tile, { width: tileWidth(width) }]}
    >
      <BlurredImagePlaceholder url={address} />
      <View style={styles.middle}>
        {downloading ? (
          <ProgressRing
            label={`${Math.round(fill)} percent loaded`}
            size={70}
            lineWidth={5}
            percent={fill}
            colour="#00e0ff"
            trackColour="#3d5875"
          />
        ) : (
          <Icon name="download" size={30} colour={colorSchemes.white} />
        )}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tile: { height: 200, borderRadius: 14, overflow: 'hidden' },
  middle: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
