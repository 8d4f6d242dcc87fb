/*
 * Three layouts for the words and buttons of a challenge card, positioned absolutely so that they
 * lie over a picture and fill its height. Two of them put their content on a pale panel at the
 * right, the third on a dark one across the full width. Each hands the record's primary and
 * secondary button to a pressable, and a press passes that button's actionType to onAction, so
 * what an action does is left to the caller.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { useAppWindow } from '@/components/appWindow';
import { CustomText } from '@/components/CustomText';
import { IconButton } from '@/components/IconButton';
import { Spinner } from '@/components/Spinner';
import { colorSchemes } from '@/components/theme';
import { useSingleRun } from '@/components/useSingleRun';
import { timeText } from '@/domain/time/timeText';
import type { DashboardProduct } from '@/services/records';

/**
 * The three layouts take the same props, so a caller can pick one by the kind of challenge and
 * render it like the others.
 */
export interface CardLayoutProps {
  challenge: DashboardProduct;
  /** Gives a promise for what takes a while. */
  onAction: (action: string | null | undefined) => unknown;
}

/** Several cards have the same button. */
const namedAfter = (subject: string | undefined, label: string) => (subject ? `${label}, ${subject}` : label);

interface CardButtonProps {
  /** What the card is about. */
  subject: string | undefined;
  /**
   * Derived from the primary button's type and used for the secondary one too. Null and undefined
   * are welcome, so a layout can pass a button on without checking for it.
   */
  button: NonNullable<NonNullable<DashboardProduct['button']>['primaryButton']> | null | undefined;
  onAction: CardLayoutProps['onAction'];
  /**
   * The button's background; words is the colour of its label and of the spinner that takes the
   * label's place.
   */
  ground: string;
  words: string;
  style?: StyleProp<ViewStyle>;
}

/** A low button whose words keep to one line. */
function CardButton({ subject, button, onAction, ground, words, style }: CardButtonProps) {
  // Stands before the check for a missing button, because React needs the same hooks on each
  // render; hence the button?. inside. The spinner depends on onAction returning its promise, as
  // that is how the hook can tell when the work is over.
  const [press, running] = useSingleRun(() => onAction(button?.actionType));
  if (!button) return null;
  // With || an empty text falls back to 'Details' as well, which ?? would let through as a button
  // without words.
  const label = button.text || 'Details';
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={namedAfter(subject, label)}
      aria-busy={running}
      onPress={press}
      hitSlop={4}
      style={({ pressed }) => [styles.button, { backgroundColor: ground }, pressed && styles.pressed, style]}
    >
      {running ? (
        <Spinner size="small" colour={words} />
      ) : (
        <CustomText desc={label} p2 bold numberOfLines={1} adjustfont textColor={words} />
      )}
    </Pressable>
  );
}

/** Leaves the left of the picture free; from there on it pales until words can be read on it. */
function PaleSide({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) {
  // A fifth of the window, in whole units: a width of 400 puts the panel's edge at 80.
  const left = Math.round(useAppWindow().width / 5);
  // The strip ends exactly where the panel starts, from 48 to 80 in a window 400 wide. Its
  // gradient runs from clear white to the panel's own colour, so no edge shows where they meet.
  // Both are positioned against the parent, which is why a fragment is enough around them.
  return (
    <>
      <LinearGradient
        colors={['rgba(255, 255, 255, 0)', PALE]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={[styles.fading, { left: left - FADING, width: FADING }]}
      />
      <View style={[styles.light, { left }, style]}>{children}</View>
    </>
  );
}

/** The buttons stand one under the other. */
export function StepTypeComponent({ challenge: { heading1, heading2, button }, onAction }: CardLayoutProps) {
  // What the two buttons have in common. It is spread after the button prop, so a button key in
  // here would override both of them.
  const look = {
    subject: heading1,
    onAction,
    ground: colorSchemes.white,
    words: colorSchemes.appButtonTheme,
    style: styles.outlined,
  };
  return (
    <PaleSide>
      <CustomText desc={heading1} h5 bold numberOfLines={1} adjustfont textColor={colorSchemes.black} />
      <CustomText desc={heading2} p2 semibold numberOfLines={1} adjustfont textColor={colorSchemes.appButtonTheme} />
      <View style={styles.stack}>
        <CardButton button={button?.primaryButton} {...look} />
        <CardButton button={button?.secondaryButton} {...look} />
      </View>
    </PaleSide>
  );
}

/** Everything at the right, with the day on which the challenge begins between its buttons. */
export function StepWeightEventTypeComponent({ challenge, onAction }: CardLayoutProps) {
  const { heading1, heading2, button, productButton, challengeStartDate } = challenge;
  // The date matters only until the challenge begins. An empty string stands for no date and takes
  // the text out of the row; 5 March 2026 would read 'Starts 05/03/26'.
  const start = productButton === 'NOT_STARTED' ? timeText(challengeStartDate, 'dd/MM/yy') : '';
  return (
    <PaleSide style={styles.right}>
      <CustomText desc={heading1} h5 bold numberOfLines={1} adjustfont textColor={colorSchemes.appButtonTheme} />
      <CustomText desc={heading2} p2 semibold numberOfLines={2} textColor={colorSchemes.black} style={styles.end} />
      <View style={styles.row}>
        <CardButton
          subject={heading1}
          button={button?.primaryButton}
          onAction={onAction}
          ground={colorSchemes.bannerwhite}
          words={colorSchemes.black}
        />
        {start !== '' && <CustomText desc={`Starts ${start}`} p3 semibold textColor={colorSchemes.black} />}
        <CardButton
          subject={heading1}
          button={button?.secondaryButton}
          onAction={onAction}
          ground={colorSchemes.darkblue}
          words={colorSchemes.white}
        />
      </View>
    </PaleSide>
  );
}

/** White on the picture, with a round arrow at the right edge. */
export function FoodChallengeTypeComponent({ challenge, onAction }: CardLayoutProps) {
  const { heading1, heading2, button, challengeStartDate, challengeEndDate } = challenge;
  // Both texts must be there for the period to follow the second heading, as in '05/03 to 12/03'.
  // If either is empty, the heading stands alone.
  const [start, end] = [timeText(challengeStartDate, 'dd/MM'), timeText(challengeEndDate, 'dd/MM')];
  // In this layout the secondary button is the round arrow. Its text isn't drawn but becomes the
  // spoken label, with 'Go on' when it is empty or absent.
  const arrow = button?.secondaryButton;
  return (
    <View style={styles.dark}>
      <CustomText desc={heading1} h5 bold numberOfLines={1} adjustfont textColor={colorSchemes.white} />
      <CustomText
        desc={start && end ? `${heading2} ${start} to ${end}` : (heading2 ?? '')}
        p2
        semibold
        numberOfLines={1}
        adjustfont
        textColor={colorSchemes.white}
      />
      <View style={styles.row}>
        <CardButton
          subject={heading1}
          button={button?.primaryButton}
          onAction={onAction}
          ground="#433A96"
          words={colorSchemes.white}
          style={styles.pill}
        />
      </View>
      {arrow && (
        <IconButton
          icon="arrow-right"
          label={namedAfter(heading1, arrow.text || 'Go on')}
          size={20}
          colour="#433A96"
          onPress={() => onAction(arrow.actionType)}
          hitSlop={9}
          style={styles.arrow}
        />
      )}
    </View>
  );
}

/**
 * PaleSide can use this from further up because it runs only at render, when the module has been
 * evaluated. The style sheet below reads it at once, so it must stay above that.
 */
const PALE = 'rgba(255, 255, 255, 0.92)';
/**
 * The width of the fading strip; PaleSide also subtracts it from the panel's edge to place the
 * strip.
 */
const FADING = 32;

/**
 * as const keeps 'absolute' and 'center' as literal types, which the style types ask for once this
 * is spread. It sets no left edge: PaleSide supplies one from the window's width, and dark uses 0.
 */
const panel = { position: 'absolute', top: 0, right: 0, bottom: 0, justifyContent: 'center', gap: 2 } as const;

/**
 * The dark panel's right padding of 66 keeps the words clear of the arrow, which takes up 25 + 30
 * = 55 from that edge. The arrow's radius of 15 is half its side and makes it round. Buttons may
 * shrink, so two of them and a date can share a row.
 */
const styles = StyleSheet.create({
  light: { ...panel, paddingHorizontal: 12, backgroundColor: PALE },
  fading: { position: 'absolute', top: 0, bottom: 0 },
  right: { alignItems: 'flex-end' },
  end: { textAlign: 'right' },
  dark: { ...panel, left: 0, paddingLeft: 16, paddingRight: 66, backgroundColor: 'rgba(8, 71, 102, 0.62)' },
  stack: { alignItems: 'flex-end', gap: 8, marginTop: 4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 8 },
  button: {
    minHeight: 36,
    minWidth: 84,
    flexShrink: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: 10,
  },
  outlined: { borderWidth: 1.5, borderColor: colorSchemes.appButtonTheme },
  pill: { borderRadius: 18 },
  pressed: { opacity: 0.7 },
  arrow: {
    position: 'absolute',
    top: 60,
    right: 25,
    width: 30,
    height: 30,
    borderRadius: 15,
    backgroundColor: colorSchemes.white,
  },
});
