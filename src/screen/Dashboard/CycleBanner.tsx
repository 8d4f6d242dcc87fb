/*
 * Shows a fact about PCOS and, beneath it, a button into the period tracker. It reads the cycle
 * record from the dashboard details in the store and draws nothing unless a plan is assigned.
 * Whether the person has been through onboarding then decides the wording and the screen that
 * opens. It keeps no state of its own, so a change in the store redraws it.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { colorSchemes } from '@/components/theme';
import { useAppNavigation } from '@/routes';
import { useAppSelector } from '@/store';

const facts = [
  'PCOS affects around 1 in 5 Indian women of reproductive age',
  'Yoga and meditation may reduce stress and PCOS symptoms',
  'PCOS may cause irregular periods, weight gain, and infertility.',
  'PCOS may cause insulin resistance, elevated blood sugar, and type 2 diabetes',
  'PCOS raises cholesterol, blood pressure, and cardiovascular disease risk',
  'PCOS can cause excess hair growth in unwanted areas',
  'Diet and exercise can help manage PCOS symptoms',
  'Metformin and birth control pills regulate menstruation and insulin resistance',
  'PCOS is often associated with anxiety and depression',
  'Early PCOS diagnosis and treatment reduce complications',
  'PCOS in Indian women is linked to type 2 diabetes and cardiovascular disease',
];

/** The way into the period tracker for people on the cycle programme. */
export function CycleBanner() {
  const navigation = useAppNavigation();
  const cycle = useAppSelector((state) => state.product.dashboardDetailData?.pcosResponse);
  // Details that haven't loaded, a missing record and a plan that isn't assigned all end here, so
  // the lines below can rely on the record being there.
  if (!cycle?.isPlanAssigned) return null;
  // The same flag picks the title here, the explaining line and the target of the tap below. Keep
  // the three in step, or the title would promise another screen than the one that opens.
  const title = cycle.isOnboarded ? 'Track your period' : 'Setup your period tracker';
  // The date for the tracker is made at the tap, not at drawing, so a banner left on screen
  // doesn't hand over an old one. The slice keeps the first ten characters of the ISO string:
  // year, month and day.
  return (
    <View style={styles.banner}>
      <View style={styles.fact}>
        <Icon name="information-outline" size={26} colour={colorSchemes.qvBlue} />
        <CustomText desc={facts[0]} p1 bold textColor={colorSchemes.qvBlue} style={styles.words} />
      </View>
      <Pressable
        accessibilityRole="button"
        onPress={() =>
          cycle.isOnboarded
            ? navigation.navigate('PeriodTrackerDisplay', { theDateSelected: new Date().toISOString().slice(0, 10) })
            : navigation.navigate('PeriodTracker', {})
        }
        style={styles.open}
      >
        <Icon name="calendar-month-outline" size={30} colour={colorSchemes.qvBlue} />
        <View style={styles.words}>
          <CustomText desc={title} p1 bold textColor={colorSchemes.qvBlue} />
          {!cycle.isOnboarded && (
            <CustomText
              desc="Manage PCOS and stay on top of your period cycle"
              p2
              semibold
              textColor={colorSchemes.greyBlack}
            />
          )}
        </View>
        <Icon name="chevron-right" size={26} colour={colorSchemes.qvBlue} />
      </Pressable>
    </View>
  );
}

/**
 * Words take the room left between the icons, so long texts wrap and the arrow stays at the right
 * edge.
 */
const styles = StyleSheet.create({
  banner: { gap: 10 },
  fact: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 14,
    borderRadius: 15,
    borderWidth: 1,
    borderColor: colorSchemes.qvBlue,
  },
  open: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 14,
    borderRadius: 12,
    backgroundColor: '#F6EFFF',
  },
  words: { flex: 1 },
});
