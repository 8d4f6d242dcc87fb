import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { colorSchemes } from '@/components/theme';
import { useNow } from '@/components/useNow';
import { useAppNavigation } from '@/routes';
import { Colors } from '@/shared/cycle/colours';
import { useAppSelector } from '@/store';
import { TrackedCycle } from './TrackedCycle';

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

const HOUR = 3_600_000;
/** Longer than a timer can wait, so that the clock tells which fact it is. */
const FACT_STANDS = 30 * 24 * HOUR;

function useFact() {
  const [opened] = useState(() => Date.now());
  const factAt = (time: Date) =>
    facts[Math.floor((time.getTime() - opened) / FACT_STANDS) % facts.length] ?? facts[0] ?? '';
  return factAt(useNow(HOUR, factAt));
}

/** The way into the period tracker for people on the cycle programme. */
export function PeriodTrackerBanner() {
  const participantId = useAppSelector((state) => state.product.profileDetails.id);
  const cycle = useAppSelector((state) => state.product.dashboardDetailData?.pcosResponse);
  const fact = useFact();
  if (!cycle?.isPlanAssigned) return null;
  return (
    <View style={styles.banner}>
      <View style={styles.fact}>
        <Icon name="lightbulb" size={30} colour={Colors.newThemeBlue} />
        <CustomText desc={fact} p1 bold textColor={Colors.newThemeBlue} style={styles.words} />
      </View>
      {cycle.isOnboarded ? <TrackedCycle key={participantId} /> : <SetUp />}
    </View>
  );
}

function SetUp() {
  const navigation = useAppNavigation();
  return (
    <Pressable accessibilityRole="button" onPress={() => navigation.navigate('PeriodTracker', {})} style={styles.open}>
      <Icon name="calendar-month-outline" size={30} colour={Colors.newThemeBlue} />
      <View style={styles.words}>
        <CustomText desc="Setup your period tracker" p1 bold textColor={Colors.newThemeBlue} />
        <CustomText
          desc="Manage PCOS and stay on top of your period cycle"
          p2
          semibold
          textColor={colorSchemes.greyBlack}
        />
      </View>
      <Icon name="chevron-right" size={26} colour={Colors.newThemeBlue} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  banner: { gap: 10 },
  fact: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 14,
    borderRadius: 15,
    borderWidth: 1,
    borderColor: Colors.newThemeBlue,
  },
  open: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 14,
    borderRadius: 12,
    backgroundColor: Colors.lavendarMist,
  },
  words: { flex: 1 },
});
