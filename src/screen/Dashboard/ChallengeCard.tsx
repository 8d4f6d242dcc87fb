/*
 * Draws one challenge as a banner picture that opens the screen its action asks for. With both
 * headings present, the picture lies under a tinted panel of texts and up to two buttons, which
 * take the taps; otherwise the whole picture is one button. Both forms end in the same handler,
 * which records the tap and then navigates or hands over to the chat callback.
 */
import { format } from 'date-fns/format';
import { Pressable, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { Spinner } from '@/components/Spinner';
import { colorSchemes } from '@/components/theme';
import { useAppNavigation } from '@/routes';
import { captureEvent } from '@/services/analytics';
import type { DashboardProduct } from '@/services/records';
import { useAppSelector } from '@/store';
import { Picture } from '@/components/Picture';

interface ChallengeCardProps {
  challenge: DashboardProduct;
  width: number;
  onChat: () => void;
}

/**
 * A missing date becomes an empty string and so an invalid date, whose time is NaN. That is caught
 * here because date-fns throws a RangeError when it formats an invalid date. The fifth of March
 * with 'dd/MM' gives "05/03".
 */
function dateText(date: string | number | undefined, pattern: string) {
  const day = new Date(date ?? '');
  return Number.isNaN(day.getTime()) ? '' : format(day, pattern);
}

/** A challenge to join or to follow. */
export function ChallengeCard({ challenge, width, onChat }: ChallengeCardProps) {
  const navigation = useAppNavigation();
  const user = useAppSelector((state) => state.auth.user);
  const { id, title, type, heading1, heading2, button } = challenge;
  // An empty heading counts as missing, and one heading alone isn't enough for the panel.
  const hasTexts = Boolean(heading1) && Boolean(heading2);
  // The FAQ type is looked at first, so such a challenge shows its range, as in "05/03 to 12/03",
  // even when its productButton is NOT_STARTED. An empty string means that no date line is drawn.
  const dates =
    type === 'FAQ'
      ? `${dateText(challenge.challengeStartDate, 'dd/MM')} to ${dateText(challenge.challengeEndDate, 'dd/MM')}`
      : challenge.productButton === 'NOT_STARTED'
        ? `Starts ${dateText(challenge.challengeStartDate, 'dd/MM/yy')}`
        : '';

  // Spaces around the action are trimmed, so " LEADERBOARD " still matches; a missing or unknown
  // action leads to the detail screen. The tap is recorded first, whichever way the switch goes.
  const open = (action?: string | null) => {
    captureEvent(`Banner_Item_${type}_clicked`, user);
    const common = { challengeId: id, challengeType: type };
    switch (action?.trim()) {
      case 'LEADERBOARD':
        return navigation.navigate('ChallengeLeaderBoard', { ...common, disable: true, challengeName: title });
      case 'REGISTER_F1':
        return navigation.navigate('ChallengeRegistration', { ...common, disable: false });
      case 'Nutritionist':
        return onChat();
      default:
        return navigation.navigate('ChallengeDetail', { ...common, disable: true });
    }
  };

  // With || an empty heading or title falls through to the next choice, so the picture button has
  // a label to read out.
  const words = heading1 || title || 'Challenge';
  const picture = (
    <Picture address={challenge.bannerImage} words={hasTexts ? undefined : words} style={[styles.card, { width }]}>
      {Boolean(challenge.bannerImage) && <Spinner size="small" />}
    </Picture>
  );
  if (!hasTexts) {
    return (
      <Pressable accessibilityRole="button" accessibilityLabel={words} onPress={() => open(challenge.productButton)}>
        {picture}
      </Pressable>
    );
  }
  // The place in the pair sets the look: 0 is filled, 1 is outlined. A missing button is skipped
  // without changing the look of the other.
  return (
    <View>
      {picture}
      <View style={[styles.texts, { width }]}>
        <CustomText desc={heading1} h5 bold numberOfLines={1} textColor={colorSchemes.white} />
        <CustomText desc={heading2} p2 semibold numberOfLines={1} textColor={colorSchemes.white} />
        {dates !== '' && <CustomText desc={dates} p3 regular textColor={colorSchemes.white} />}
        <View style={styles.buttons}>
          {[button?.primaryButton, button?.secondaryButton].map(
            (one, place) =>
              one && (
                <Button
                  key={place}
                  label={one.text || 'Details'}
                  kind={place === 0 ? 'filled' : 'outlined'}
                  onPress={() => open(one.actionType)}
                  style={styles.button}
                />
              ),
          )}
        </View>
      </View>
    </View>
  );
}

/**
 * The panel repeats the card's height of 150 and radius of 18 so that it covers the picture
 * exactly; change them together.
 */
const styles = StyleSheet.create({
  card: { height: 150, borderRadius: 18 },
  texts: {
    position: 'absolute',
    height: 150,
    borderRadius: 18,
    justifyContent: 'center',
    gap: 2,
    padding: 14,
    backgroundColor: 'rgba(8, 71, 102, 0.62)',
  },
  buttons: { flexDirection: 'row', gap: 8, marginTop: 6 },
  button: { flexShrink: 1, minHeight: 40, paddingHorizontal: 12, paddingVertical: 2 },
});
