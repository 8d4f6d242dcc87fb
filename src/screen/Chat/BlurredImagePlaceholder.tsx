/*
 * Draws a blurred picture in a band of fixed height, with a spinner over it until loading has
 * ended.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { Spinner } from '@/components/Spinner';
import { colorSchemes } from '@/components/theme';
import { webAddress } from '@/components/WebPage/webAddress';

const BLUR = 10;

/** Hints at a picture that is not on this phone yet. Without an address it draws nothing. */
export function BlurredImagePlaceholder({ url, style }: { url: unknown; style?: StyleProp<ViewStyle> }) {
  // onLoadEnd also fires after a failed load, so the spinner goes away then too and the band's own
  // colour remains.
  const [loading, setLoading] = useState(true);
  // The address comes untyped, so anything but text counts as none. The early return must stay
  // below useState, since hooks have to run in each render.
  const uri = typeof url === 'string' ? webAddress(url) : undefined;
  if (!uri) return null;
  return (
    <View style={[styles.band, style]}>
      <Image
        source={{ uri }}
        accessible={false}
        blurRadius={BLUR}
        resizeMode="cover"
        onLoadEnd={() => setLoading(false)}
        style={StyleSheet.absoluteFill}
      />
      {loading && <Spinner colour={colorSchemes.white} />}
    </View>
  );
}

const styles = StyleSheet.create({
  band: { height: 200, alignItems: 'center', justifyContent: 'center', overflow: 'hidden', backgroundColor: '#3d5875' },
});
