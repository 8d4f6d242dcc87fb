/*
 * Draws one line of a day's plan: an optional picture, a clock time with a text under it, and an
 * optional control at the right. The row keeps no state; its look and its presses come wholly from
 * its props. The wide left part and the control at the right are two separate press targets, so
 * they can do different things.
 */
import type { ComponentType, ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { PictureProps } from '@/assets/pictures/frame';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { colorSchemes } from '@/components/theme';

interface PlanRowProps {
  picture?: ComponentType<PictureProps>;
  /**
   * Shown and spoken just as it comes, so it has to be ready for display.
   */
  clock: string;
  text: string;
  /**
   * Fades the clock text alone; the picture and the text below it keep their full strength.
   */
  faded?: boolean;
  /**
   * Adds the badge and ends the spoken label, as in "19:30, Dinner, upcoming". Empty parts are
   * dropped from that label, so no stray comma is left.
   */
  upcoming?: boolean;
  /** Draws the line that leads to the next row. */
  connected: boolean;
  /** Without it the row is for reading only. */
  onPress?: () => void;
  /** What the control at the right does, when that differs from the row. */
  onMore?: () => void;
  /** Stands in place of the arrow. */
  mark?: ReactNode;
}

/** One line of the day: a meal, a workout, a medicine or a self-test. */
export function PlanRow({
  picture: Picture,
  clock,
  text,
  faded = false,
  upcoming = false,
  connected,
  onPress,
  onMore = onPress,
  mark,
}: PlanRowProps) {
  // Because `onMore` falls back to `onPress`, a row with `onPress` alone has an arrow that does
  // the same as the row. With neither there is no control at the right, and then `mark` is not
  // drawn either.
  return (
    <View>
      <View style={styles.row}>
        <Pressable
          accessibilityRole={onPress ? 'button' : 'text'}
          accessibilityLabel={[clock, text, upcoming && 'upcoming'].filter(Boolean).join(', ')}
          disabled={!onPress}
          onPress={onPress}
          style={styles.event}
        >
          <View style={styles.picture}>{Picture && <Picture size={56} />}</View>
          <View style={styles.words}>
            <View style={styles.time}>
              <CustomText desc={clock} h4 semibold textColor={colorSchemes.black} style={faded && styles.faded} />
              {upcoming && (
                <View style={styles.badge}>
                  <CustomText desc="Upcoming" small semibold textColor="#d62f2f" />
                </View>
              )}
            </View>
            <CustomText desc={text} p1 regular textColor={colorSchemes.greyBlack} />
          </View>
        </Pressable>
        {onMore && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={`Open ${text}`}
            onPress={onMore}
            style={styles.more}
          >
            {mark ?? <Icon name="chevron-right" size={28} colour={colorSchemes.greyBlack} />}
          </Pressable>
        )}
      </View>
      {connected && <View style={styles.connector} />}
    </View>
  );
}

/**
 * The connector's margin of 27 and width of 2 put its middle at 28, half of the picture's 56, so
 * these numbers must change together. The picture's box keeps its size when there is no picture,
 * which keeps the texts of all rows in line.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 64 },
  event: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 14 },
  picture: { width: 56, height: 56 },
  words: { flexGrow: 1, flexBasis: 90, gap: 2 },
  time: { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', gap: 10 },
  faded: { opacity: 0.3 },
  badge: {
    minWidth: 85,
    height: 20,
    borderRadius: 10,
    borderWidth: 1,
    borderColor: '#d62f2f',
    alignItems: 'center',
    justifyContent: 'center',
  },
  more: { width: 48, height: 56, alignItems: 'center', justifyContent: 'center' },
  connector: { width: 2, height: 30, marginLeft: 27, backgroundColor: colorSchemes.black, opacity: 0.3 },
});
