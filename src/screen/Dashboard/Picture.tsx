import { useState } from 'react';
import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import type { ImageResizeMode, StyleProp, ViewStyle } from 'react-native';
import { webAddress } from '@/components/WebPage/webAddress';

interface PictureProps {
  address?: string | null;
  /** Drawn until the picture is there, and in its place when it can't be had. */
  children?: ReactNode;
  resizeMode?: ImageResizeMode;
  style?: StyleProp<ViewStyle>;
}

/** A picture from the server on a calm ground, so that nothing moves when it arrives. */
export function Picture({ address, children, resizeMode = 'cover', style }: PictureProps) {
  const [loaded, setLoaded] = useState(false);
  const uri = webAddress(address ?? undefined);
  return (
    <View style={[styles.ground, style]}>
      {!loaded && children}
      {uri !== undefined && (
        <Image
          accessible={false}
          source={{ uri }}
          resizeMode={resizeMode}
          onLoad={() => setLoaded(true)}
          style={[styles.picture, !loaded && styles.waiting]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { overflow: 'hidden', alignItems: 'center', justifyContent: 'center', backgroundColor: '#E4F3F6' },
  picture: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  waiting: { opacity: 0 },
});
