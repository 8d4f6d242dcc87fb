import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { ValueSlider } from '@/components/fields/ValueSlider';
import { Icon } from '@/components/Icon';
import { Spinner } from '@/components/Spinner';
import { SpokenArea } from '@/components/SpokenArea';
import { colorSchemes } from '@/components/theme';

interface PlayerBarProps {
  left: string;
  right: string;
  /** Seconds. */
  value: number;
  duration: number;
  onSeek: (seconds: number) => void;
  /** Off while another sound is the player's. */
  canSeek?: boolean;
  /** Whether the player follows the hand, or waits until it lets go. */
  followsHand?: boolean;
  waiting: boolean;
  failed: boolean;
  playing: boolean;
  onPlay: () => void;
  /** Controls at both sides of the middle one. */
  before?: ReactNode;
  after?: ReactNode;
}

/** Time, slider and the button of a sound. */
export function PlayerBar({
  left,
  right,
  value,
  duration,
  onSeek,
  canSeek = true,
  followsHand = false,
  waiting,
  failed,
  playing,
  onPlay,
  before,
  after,
}: PlayerBarProps) {
  const failure = failed ? 'Oops, something went wrong. Please try again.' : undefined;
  return (
    <View style={styles.bar}>
      <SpokenArea says={failure}>
        {failure && <CustomText desc={failure} p2 semibold center textColor={colorSchemes.cleanRed} />}
      </SpokenArea>
      <View style={styles.times}>
        <CustomText desc={left} p2 semibold textColor={colorSchemes.greyBlack} />
        {waiting && <Spinner />}
        <CustomText desc={right} p2 semibold textColor={colorSchemes.greyBlack} />
      </View>
      <ValueSlider
        accessibilityLabel="Position"
        minimumValue={0}
        maximumValue={duration || 1}
        value={Math.min(value, duration || 1)}
        aria-valuetext={left}
        // Before the length is known no place on it has a meaning.
        disabled={!canSeek || !duration}
        onValueChange={followsHand ? onSeek : undefined}
        onSlidingComplete={onSeek}
        minimumTrackTintColor={colorSchemes.appButtonTheme}
        maximumTrackTintColor={colorSchemes.borderGray}
        thumbTintColor={colorSchemes.appButtonTheme}
        style={styles.slider}
      />
      <View style={styles.controls}>
        {before}
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={playing ? 'Pause' : 'Play'}
          onPress={onPlay}
          style={({ pressed }) => [styles.play, pressed && styles.pressed]}
        >
          <Icon name={playing ? 'pause' : 'play'} size={38} colour={colorSchemes.white} />
        </Pressable>
        {after}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { gap: 6, paddingHorizontal: 20, paddingBottom: 16 },
  times: { minHeight: 36, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  slider: { alignSelf: 'stretch', height: 40 },
  controls: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 28 },
  play: {
    width: 68,
    height: 68,
    borderRadius: 34,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colorSchemes.appButtonTheme,
  },
  pressed: { opacity: 0.8 },
});
