/*
 * Four independent cards, each of which reads its own conditions from the store and draws nothing
 * when they fail, so a page can place them without checks of its own. Presses lead out of the app
 * for the employer's shop and the heart score, and to another screen for the assessments and
 * nominees. The subscription card leaves its press to SubscribeNotice and only adds the counting.
 */
import { StyleSheet, Pressable, View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { colorSchemes } from '@/components/theme';
import { isBELVANSUGARUser } from '@/domain/people/partners';
import { useAppNavigation } from '@/routes';
import { openOutside, openPageOutside } from '@/services/openOutside';
import { settings } from '@/platform/settings';
import { captureEvent } from '@/services/analytics';
import { captureEverywhere } from '@/services/captureEverywhere';
import { SubscribeNotice } from '@/shared/shop/SubscribeNotice';
import { useAppSelector } from '@/store';
import { Picture } from '@/components/Picture';

/** The banner of an employer that brings the app to its people. */
export function EmployerBanner() {
  const employer = useAppSelector((state) => state.product.profileDetails.corporateDomain);
  // The whole banner is a link to the shop, so it needs the address as well as the co-branding
  // flag. The picture is no condition: bannerImage goes to Picture as it is.
  if (!employer?.coBranding || !employer.storeUrl) return null;
  const { storeUrl, bannerImage } = employer;
  return (
    <Pressable
      accessibilityRole="link"
      accessibilityLabel="Your employer's offers"
      onPress={() => openPageOutside(storeUrl)}
    >
      <Picture address={bannerImage} resizeMode="contain" style={styles.employer} />
    </Pressable>
  );
}

/** The ways to the assessments; people on the cycle programme have other ones. They stay in view when that is learnt late. */
export function AssessmentTiles({ stay = false }) {
  const navigation = useAppNavigation();
  // Two separate reasons hide the tiles, and stay cancels only the second. With stay set, tiles
  // already on view remain when the dashboard details arrive late with isPlanAssigned; a
  // participant for whom isBELVANSUGARUser holds gets no tiles either way.
  const hidden = useAppSelector(
    ({ product }) =>
      isBELVANSUGARUser(product) || (!stay && Boolean(product.dashboardDetailData?.pcosResponse?.isPlanAssigned)),
  );
  if (hidden) return null;
  // The title serves as the React key, as the text on the tile and, with its line break turned
  // into a space, as the spoken label. A string pattern in replace changes just the first break,
  // which is enough for titles of two lines.
  const tile = (title: string, onPress: () => unknown) => (
    <Pressable
      key={title}
      accessibilityRole="button"
      accessibilityLabel={title.replace('\n', ' ')}
      onPress={onPress}
      style={styles.tile}
    >
      <CustomText desc={title} p1 semibold textColor="#323232" style={styles.title} />
      <View style={styles.arrow}>
        <Icon name="arrow-right" size={16} colour={colorSchemes.white} />
      </View>
    </Pressable>
  );
  return (
    <View style={styles.row}>
      {tile('Health\nAssessments', () => navigation.navigate('AssessmentType'))}
      {tile('Heart Health\nScore', () => openOutside(settings.heartHealthScoreUrl))}
    </View>
  );
}

/** What the server says about the participant's subscription. */
export function SubscriptionNotice() {
  const details = useAppSelector((state) => state.product.dashboardDetailData);
  const user = useAppSelector((state) => state.auth.user);
  // An assigned cycle plan hides the notice even when a subscription is there. Details that
  // haven't arrived yet hide it too, so nothing is said before the server has spoken.
  if (details?.pcosResponse?.isPlanAssigned || !details?.subscription) return null;
  const { displayMessage } = details.subscription;
  // Handed over as onSubscribe, so this component counts the press and has no say in what follows.
  const count = () => captureEverywhere('Dashboard_Subscribe_now_clicked', user);
  return <SubscribeNotice message={displayMessage} onSubscribe={count} />;
}

/** Offers a corporate participant to bring the family in, while there is room. */
export function NominationCard() {
  const navigation = useAppNavigation();
  // Compared with true itself, so the card stays away while the product data is absent, and the
  // selector gives a plain boolean.
  const applicable = useAppSelector((state) => state.product.productData?.nominee_applicable === true);
  // A list that is absent counts as empty, so its length can be read below.
  const { list = [], nomineeLimit } = useAppSelector((state) => state.product.nominatedList);
  const user = useAppSelector((state) => state.auth.user);
  // Without a known limit nobody can tell whether there is room, so the card stays away. With a
  // limit of 4, three nominees still show it and a fourth hides it; a limit of 0 hides it from the
  // start.
  if (!applicable || nomineeLimit === undefined || list.length >= nomineeLimit) return null;
  return (
    <View style={styles.nomination}>
      <Icon name="account-group" size={36} colour={colorSchemes.tavoGreen} />
      <View style={styles.fill}>
        <CustomText desc="Add your family members to the Quorvellin life!" p1 semibold textColor={colorSchemes.black} />
        <Button
          label="Add Nominee"
          kind="link"
          icon="account-plus"
          onPress={() => {
            captureEvent('Dashboard_Add_nominee_clicked', user);
            navigation.navigate('Nomination');
          }}
          style={styles.start}
        />
      </View>
    </View>
  );
}

/**
 * The tiles have a minimum height and no fixed one, so they can grow with their text, and flexGrow
 * lets them share the width that is left in a row. The arrow's radius of 12 is half its side of
 * 24, which makes it a circle.
 */
const styles = StyleSheet.create({
  // Enlarged letters may need a row for each tile.
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
  fill: { flex: 1 },
  title: { flexGrow: 1, flexShrink: 1 },
  start: { alignSelf: 'flex-start', paddingHorizontal: 0 },
  employer: { height: 70, borderRadius: 16, backgroundColor: 'transparent' },
  tile: {
    flexGrow: 1,
    minHeight: 72,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingVertical: 14,
    paddingHorizontal: 10,
    borderRadius: 18,
    borderWidth: 1,
    borderColor: colorSchemes.borderGray,
  },
  arrow: {
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colorSchemes.qvBlue,
  },
  nomination: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    padding: 16,
    borderRadius: 18,
    backgroundColor: '#E1F8F7',
  },
});
