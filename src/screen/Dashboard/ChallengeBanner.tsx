/*
 * Draws a challenge in one of three ways. Without both headings the picture is a single button.
 * With them and a known type, a layout lies over the picture and brings its own buttons. With them
 * and another type, it is a picture with a spoken name and no action. Presses from the first two
 * end in open, which chooses the page by the action's text.
 */
import type { ComponentType } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Picture } from '@/components/Picture';
import { Spinner } from '@/components/Spinner';
import { useAppNavigation } from '@/routes';
import type { AppNavigation } from '@/routes';
import { captureEvent } from '@/services/analytics';
import type { DashboardProduct } from '@/services/records';
import { useAppDispatch, useAppSelector } from '@/store';
import { getChallengeDetails } from '@/store/actions';
import { FoodChallengeTypeComponent, StepTypeComponent, StepWeightEventTypeComponent } from './challengeLayouts';
import type { CardLayoutProps } from './challengeLayouts';

interface ChallengeBannerProps {
  challenge: DashboardProduct;
  width: number;
  onChat: (page: AppNavigation) => void;
}

/**
 * The type must match exactly, capitals included, as it is looked up the way the server wrote it.
 */
const layouts: Partial<Record<string, ComponentType<CardLayoutProps>>> = {
  STEP: StepTypeComponent,
  STEP_WEIGHT_EVENT: StepWeightEventTypeComponent,
  FAQ: FoodChallengeTypeComponent,
};

/** A challenge to join or to follow. Without both headings the picture says all, and is itself the button. */
export function ChallengeBanner({ challenge, width, onChat }: ChallengeBannerProps) {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const user = useAppSelector((state) => state.auth.user);
  const participantId = useAppSelector((state) => state.product.profileDetails.id ?? '');
  const { id, title, type, heading1, heading2 } = challenge;
  // An empty heading counts as missing, so heading1 "" makes the picture the button.
  const hasTexts = Boolean(heading1) && Boolean(heading2);
  const Layout = hasTexts ? layouts[type ?? ''] : undefined;

  // The action comes from a layout's button or, for a bare picture, from productButton.
  const open = async (action: string | null | undefined) => {
    captureEvent(`Banner_Item_${type}_clicked`, user);
    const common = { challengeId: id, challengeType: type, chatNav: onChat };
    switch (action?.trim()) {
      case 'LEADERBOARD':
        return navigation.navigate('ChallengeLeaderBoard', { ...common, disable: true, challengeName: title });
      case 'REGISTER_F1':
        // The details are fetched before the registration page opens. A missing id is sent as an
        // empty text.
        await dispatch(getChallengeDetails(id ?? '', participantId));
        // Whoever went elsewhere meanwhile isn't called back.
        if (!navigation.isFocused()) return;
        return navigation.navigate('ChallengeRegistration', { ...common, disable: false });
      case 'Nutritionist':
        return onChat(navigation);
      // Whatever isn't named above goes to the detail page: "DETAIL", a state such as
      // "NOT_STARTED", or no action at all.
      default:
        return navigation.navigate('ChallengeDetail', { ...common, disable: true });
    }
  };

  // Names the card for screen readers; empty texts are passed over.
  const words = heading1 || title || 'Challenge';
  // A layout writes its own texts, so the picture gets none then. The spinner needs an address, or
  // it would wait for a picture that never comes.
  const picture = (
    <Picture address={challenge.bannerImage} words={Layout ? undefined : words} style={[styles.card, { width }]}>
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
  // Without a layout the view is one element with a spoken name. With one it must not be, since an
  // accessible parent would hide the layout's buttons from screen readers.
  return (
    <View accessible={!Layout} accessibilityLabel={Layout ? undefined : words} style={styles.card}>
      {picture}
      {Layout && <Layout challenge={challenge} onAction={open} />}
    </View>
  );
}

/**
 * Clipping keeps the picture and the layout within the rounded corners.
 */
const styles = StyleSheet.create({ card: { height: 150, borderRadius: 18, overflow: 'hidden' } });
