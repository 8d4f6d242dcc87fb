/*
 * Draws one of two weight cards, or none. A challenge with content wins and appears as a picture
 * with its texts; otherwise showBannerForKZT brings a card with the goal, the current weight and
 * the age of the last reading. A press on either goes through needLifePlan, which is handed the
 * notice and the navigation to run. The first entry of weights is taken as the latest, so the
 * caller must put the newest first.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Pressable, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { colorSchemes } from '@/components/theme';
import { useNow } from '@/components/useNow';
import type { NeedLifePlan } from '@/shared/lifePlan/useLifePlanGate';
import { instantOf } from '@/domain/time/dateWindows';
import { typedPounds } from '@/domain/basics/units';
import { useAppNavigation } from '@/routes';
import { useAppSelector } from '@/store';
import { loadGoals, regionUnits } from '@/store/selectors';
import { Picture } from '@/components/Picture';
import type { WeightReading } from './useLatestFigures';

const MINUTE = 60_000;
const DAY = 24 * 60 * 60 * 1000;

/**
 * Both cards hand this to needLifePlan along with the action they want to run.
 */
const notice = {
  title: 'Get access to weight tracker',
  desc: 'To get insights on your body composition, please share some additional details',
  imageType: 'weight',
};

/** How long ago a weight was logged, in whole days. */
export function lastLogged(time: string | number | undefined, now = Date.now()): string {
  // Counts full spans of 24 hours and not calendar days: 23 hours give 0 and read 'Today' even
  // past midnight, 47 hours give 1 and 49 give 2. A time ahead of now gives a negative count,
  // which reads 'Today' as well.
  const days = Math.floor((now - instantOf(time)) / DAY);
  // NaN passes through the subtraction and the rounding. It fails both comparisons below, so
  // without this line the text would be 'NaN Days ago'.
  if (Number.isNaN(days)) return 'No last log';
  return `Last Logged: ${days <= 0 ? 'Today' : days === 1 ? '1 Day ago' : `${days} Days ago`}`;
}

interface WeightBannerProps {
  /**
   * Undefined while the readings are on their way; an empty array means that there are none.
   */
  weights: WeightReading[] | undefined;
  needLifePlan: NeedLifePlan;
}

/** The weight challenge, or the participant's weight beside its goal. */
export function WeightBanner({ weights, needLifePlan }: WeightBannerProps) {
  const navigation = useAppNavigation();
  const details = useAppSelector((state) => state.product.dashboardDetailData);
  const plan = useAppSelector((state) => state.product.productData?.lifePlanRequests);
  const pounds = useAppSelector((state) => regionUnits(state).isValidUSUser);
  // Without a plan the readings are left aside, so the card then says 'Track Current Weight' and
  // 'No last log' even if weights holds some.
  const latest = plan ? weights?.[0] : undefined;
  // The page stays open for days.
  const now = useNow(MINUTE, (time) => lastLogged(latest?.time, time.getTime()));
  const challenge = details?.weightChallengeResponse;
  const openGoal = () => navigation.navigate('GoalOverView', { screenName: 'DeviceReading', testName: 'weight' });
  const openTracker = () => navigation.navigate('WeightTracker', {});

  // An empty object counts as no challenge, so the card further down gets its turn.
  if (challenge && Object.keys(challenge).length > 0) {
    // The card's last line decides where a press leads: with 'kg' in it, in capitals or not, to
    // the goal, otherwise to the tracker. A missing line counts as empty and leads to the tracker.
    return (
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={[challenge.topText, challenge.subText, challenge.bottomText].filter(Boolean).join(', ')}
        onPress={() =>
          needLifePlan(notice, () => (/kg/i.test(challenge.bottomText ?? '') ? openGoal() : openTracker()))
        }
      >
        <View style={[styles.card, styles.pictured]}>
          <Picture address={challenge.bannerUrl} style={StyleSheet.absoluteFill} />
          <View style={[StyleSheet.absoluteFill, styles.tint]} />
          <CustomText desc={challenge.topText} h5 bold numberOfLines={1} textColor={colorSchemes.white} />
          <CustomText desc={challenge.subText} p3 regular numberOfLines={2} textColor={colorSchemes.white} />
          <CustomText desc={challenge.bottomText} h5 bold numberOfLines={1} textColor={colorSchemes.white} />
        </View>
      </Pressable>
    );
  }
  if (!details?.showBannerForKZT) return null;

  // The same flag picks the unit's name and the conversion of both figures, which keeps goal and
  // weight comparable.
  const unit = pounds ? 'lbs' : 'kg';
  const kilograms = latest?.reading;
  // A reading that is null, absent or 0 stays falsy, and the card then invites to track instead of
  // showing a figure. Otherwise 72.4 is kept for kilograms or becomes 159.61 through typedPounds;
  // Number is there because the reading may come as text.
  const weight = kilograms && (pounds ? typedPounds(Number(kilograms)) : kilograms);
  // While the reading is on its way, nothing is said about the last one.
  const log = latest ? lastLogged(latest.time, now.getTime()) : weights || !plan ? 'No last log' : ' ';
  // The press looks at latest and not at weight, so an entry without a figure still opens the
  // goal, while no entry at all opens the tracker.
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => needLifePlan(notice, () => (latest ? openGoal() : openTracker()))}
    >
      <LinearGradient colors={['#E4F3F6', '#cfe9ee']} style={[styles.card, styles.tracker]}>
        <Icon name="scale-bathroom" size={44} colour={colorSchemes.qvBlue} />
        <View style={styles.words}>
          {plan && (
            <CustomText
              desc={`Goal: ${loadGoals(plan, pounds).WeightGoal}${unit}`}
              p1
              bold
              textColor={colorSchemes.greyBlack}
            />
          )}
          <CustomText
            desc={weight ? `Current Weight: ${weight}${unit}` : 'Track Current Weight'}
            h5
            bold
            textColor={colorSchemes.black}
          />
          <CustomText desc={log} p2 regular textColor={colorSchemes.greyBlack} />
        </View>
        <Icon name="chevron-right" size={28} colour={colorSchemes.qvBlue} />
      </LinearGradient>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { minHeight: 110, borderRadius: 18 },
  pictured: {
    overflow: 'hidden',
    justifyContent: 'center',
    gap: 4,
    padding: 16,
    // The picture's own drawing stands at the right.
    paddingRight: '34%',
  },
  tint: { backgroundColor: 'rgba(8, 71, 102, 0.45)' },
  tracker: { flexDirection: 'row', alignItems: 'center', gap: 14, padding: 16 },
  words: { flex: 1, gap: 2 },
});
