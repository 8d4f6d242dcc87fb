/*
 * Draws one dashboard challenge as a banner and sends its taps to the page that the challenge's
 * action asks for. With both headings present, texts and up to two buttons lie over the picture;
 * otherwise the whole picture is the button. Either way a tap ends in `open`, which records it and
 * then chooses by the action's text. Registration is the one action that waits for the challenge's
 * details to be dispatched before it navigates.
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
import { useAppDispatch, useAppSelector } from '@/store';
import { getChallengeDetails } from '@/store/actions';
import { Picture } from '@/components/Picture';

interface ChallengeCardProps {
  challenge: DashboardProduct;
  width: number;
  onChat: () => void;
}

/**
 * `ground` lies behind the texts, `first` colours the upper heading, `second` the lower heading
 * and the dates, and `side` aligns them all across the card.
 */
interface Look {
  ground: string;
  first: string;
  second: string;
  side: 'flex-start' | 'flex-end';
}

/**
 * A missing or unreadable date becomes an invalid Date, which `format` would throw on, so it gives
 * an empty text instead. With 'dd/MM', '2026-03-05T12:00:00' gives "05/03".
 */
function dateText(date: string | number | undefined, pattern: string) {
  const day = new Date(date ?? '');
  return Number.isNaN(day.getTime()) ? '' : format(day, pattern);
}

/** Step challenges and events have a light card, food challenges a dark one with everything at the left. */
const looks = {
  STEP: {
    ground: 'rgba(255, 255, 255, 0.84)',
    first: colorSchemes.black,
    second: colorSchemes.appButtonTheme,
    side: 'flex-start',
  },
  STEP_WEIGHT_EVENT: {
    ground: 'rgba(255, 255, 255, 0.84)',
    first: colorSchemes.appButtonTheme,
    second: colorSchemes.black,
    side: 'flex-end',
  },
  FAQ: { ground: 'rgba(8, 71, 102, 0.62)', first: colorSchemes.white, second: colorSchemes.white, side: 'flex-start' },
} as const satisfies Record<string, Look>;

/** A challenge to join or to follow. */
export function ChallengeCard({ challenge, width, onChat }: ChallengeCardProps) {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const user = useAppSelector((state) => state.auth.user);
  const participantId = useAppSelector((state) => state.product.profileDetails.id ?? '');
  const { id, title, type, heading1, heading2, button } = challenge;
  // The cast lets any type from the server be looked up; one without an entry, or none at all,
  // gets the dark look of FAQ.
  const look = (looks as Partial<Record<string, Look>>)[type ?? ''] ?? looks.FAQ;
  // One heading alone isn't enough: such a challenge shows as a bare picture, and the heading
  // serves as its words if it is the first.
  const hasTexts = Boolean(heading1) && Boolean(heading2);
  // Food challenges show their span at any time, such as "05/03 to 19/03". The others show a date
  // only until they start, such as "Starts 05/03/26", and an empty text later leaves the line out.
  const dates =
    type === 'FAQ'
      ? `${dateText(challenge.challengeStartDate, 'dd/MM')} to ${dateText(challenge.challengeEndDate, 'dd/MM')}`
      : challenge.productButton === 'NOT_STARTED'
        ? `Starts ${dateText(challenge.challengeStartDate, 'dd/MM/yy')}`
        : '';

  const open = async (action?: string | null) => {
    // Comes before the choice, so that a tap is recorded whatever it leads to. The type goes into
    // the event's name unchanged, as in "Banner_Item_STEP_clicked".
    captureEvent(`Banner_Item_${type}_clicked`, user);
    const common = { challengeId: id, challengeType: type, chatNav: onChat };
    // Spaces around an action don't matter, but upper and lower case do. No action, or an unknown
    // one, leads to the details page.
    switch (action?.trim()) {
      case 'LEADERBOARD':
        return navigation.navigate('ChallengeLeaderBoard', { ...common, disable: true, challengeName: title });
      case 'REGISTER_F1':
        // Awaited so that the registration page opens only after this has finished. That gap is
        // why the focus is checked next.
        await dispatch(getChallengeDetails(id ?? '', participantId));
        // Whoever went elsewhere meanwhile isn't called back.
        if (!navigation.isFocused()) return;
        return navigation.navigate('ChallengeRegistration', { ...common, disable: false });
      case 'Nutritionist':
        return onChat();
      default:
        return navigation.navigate('ChallengeDetail', { ...common, disable: true });
    }
  };

  // `||` passes over empty texts as well as missing ones, so the button of a bare picture has a
  // label to be read out.
  const words = heading1 || title || 'Challenge';
  const picture = (
    <Picture address={challenge.bannerImage} words={hasTexts ? undefined : words} style={[styles.card, { width }]}>
      {Boolean(challenge.bannerImage) && <Spinner size="small" />}
    </Picture>
  );
  if (!hasTexts) {
    // Here productButton is taken as the action, though it can also hold a state: 'NOT_STARTED'
    // matches no case in `open` and so leads to the details page.
    return (
      <Pressable accessibilityRole="button" accessibilityLabel={words} onPress={() => open(challenge.productButton)}>
        {picture}
      </Pressable>
    );
  }
  return (
    <View>
      {picture}
      <View style={[styles.texts, { width, backgroundColor: look.ground, alignItems: look.side }]}>
        <CustomText desc={heading1} h5 bold numberOfLines={1} textColor={look.first} />
        <CustomText desc={heading2} p2 semibold numberOfLines={1} textColor={look.second} />
        {dates !== '' && <CustomText desc={dates} p3 regular textColor={look.second} />}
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
 * `texts` lies absolutely over `card`, so their height of 150 and radius of 18 have to change
 * together.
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
  },
  buttons: { flexDirection: 'row', gap: 8, marginTop: 6 },
  button: { flexShrink: 1, minHeight: 40, paddingHorizontal: 12, paddingVertical: 2 },
});
