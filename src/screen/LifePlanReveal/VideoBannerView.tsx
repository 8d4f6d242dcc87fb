import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Logo } from '@/assets/pictures/logo';
import { Programme } from '@/assets/pictures/programme';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { colorSchemes } from '@/components/theme';
import { SecondsToMins } from '@/domain/time/minutes';
import { Film } from '@/platform/film';
import { settings } from '@/platform/settings';
import { useAppNavigation } from '@/routes';

/** Invites to the film about the programme. */
export function VideoBannerView() {
  const navigation = useAppNavigation();
  const [seconds, setSeconds] = useState(0);
  const url = settings.introductionVideoUrl;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="How Quorvellin Works"
      onPress={() => navigation.navigate('VideoPlayer', { videoUrl: url })}
      style={styles.banner}
    >
      {/* Never seen: it only tells how long the film lasts. */}
      <Film withoutControls url={url} playing={false} onLoaded={setSeconds} style={styles.unseen} />
      <View style={styles.row}>
        <View style={styles.logo}>
          <Logo width={88} height={32} />
        </View>
        {seconds > 0 && (
          <View style={styles.length}>
            <CustomText desc={SecondsToMins(seconds)} p3 semibold textColor={colorSchemes.white} />
          </View>
        )}
      </View>
      <Programme size={84} />
      <View style={styles.row}>
        <CustomText desc="How Quorvellin Works" h5 bold textColor={colorSchemes.white} style={styles.caption} />
        <Icon name="play-circle-outline" size={44} colour={colorSchemes.white} />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  banner: { alignItems: 'center', gap: 8, padding: 14, borderRadius: 5, backgroundColor: colorSchemes.appThemeblue },
  unseen: { position: 'absolute', width: 1, height: 1, opacity: 0, pointerEvents: 'none' },
  row: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  logo: { opacity: 0.7 },
  length: { borderRadius: 12, paddingHorizontal: 10, paddingVertical: 3, backgroundColor: 'rgba(0,0,0,0.45)' },
  caption: { flex: 1 },
});
