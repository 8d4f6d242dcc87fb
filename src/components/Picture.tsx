import { useState } from 'react';
import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import type { ImageResizeMode, StyleProp, ViewStyle } from 'react-native';
import { CustomText } from './CustomText';
import { colorSchemes } from './theme';
import { webAddress } from './WebPage/webAddress';

interface PictureProps {
  address?: string | null;
  /** Drawn until the picture is there. */
  children?: ReactNode;
  /** What a picture that can't be had would have said. */
  words?: string;
  resizeMode?: ImageResizeMode;
  style?: StyleProp<ViewStyle>;
}

/** A picture from the server on a calm ground, so that nothing moves when it arrives. */
export function Picture({ address, children, words, resizeMode = 'cover', style }: PictureProps) {
  const uri = webAddress(address ?? undefined);
  const [outcome, setOutcome] = useState<'loaded' | 'failed'>();
  const missing = uri === undefined || outcome === 'failed';
  return (
    <View style={[styles.ground, outcome === 'loaded' && resizeMode === 'contain' && styles.clear, style]}>
      {missing && words !== undefined ? (
        <CustomText
          desc={words}
          h5
          bold
          center
          numberOfLines={3}
          textColor={colorSchemes.qvBlue}
          style={styles.words}
        />
      ) : (
        outcome !== 'loaded' && children
      )}
      {uri !== undefined && (
        <Image
          accessible={false}
          source={{ uri }}
          resizeMode={resizeMode}
          onLoad={() => setOutcome('loaded')}
          onError={() => setOutcome('failed')}
          style={[styles.picture, outcome !== 'loaded' && styles.waiting]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { overflow: 'hidden', alignItems: 'center', justifyContent: 'center', backgroundColor: '#E4F3F6' },
  /** Of a picture in other proportions the ground would stay as bars. */
  clear: { backgroundColor: 'transparent' },
  words: { padding: 16 },
  picture: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  waiting: { opacity: 0 },
});
