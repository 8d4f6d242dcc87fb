import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CustomText } from '@/components/CustomText';
import { EmptyState } from '@/components/EmptyState';
import { PeriodLetters } from '@/components/PeriodLetters';
import { figuresOf, rememberPeriod } from '@/shared/progress/figuresOf';
import { Network } from '@/components/Network';
import { NoLifePlanModal } from '@/shared/lifePlan/NoLifePlanModal';
import { useOnFocus } from '@/components/useOnFocus';
import { Spinner } from '@/components/Spinner';
import { colorSchemes, themeColour } from '@/components/theme';
import type { DaySummary } from '@/domain/daySummary';
import { isKZTUser } from '@/domain/partners';
import { captureEvent, captureFbEvent, captureFirebaseAnalyticEvent } from '@/services/analytics';
import { showToast } from '@/services/notices';
import { useAppDispatch, useAppSelector } from '@/store';
import { progressTrackerCoachMark, showNoLifePlanModal } from '@/store/actions';
import { isIndigoEdition, loadGoals } from '@/store/selectors';
import type { Period } from './periodCards';
import { periodNames, periods, yesterdayKey } from './periods';
import type { LoadedPeriod } from './periods';
import { PeriodView } from './PeriodView';

const LANDED = 'Progress_Tracker_screen_landed';

/** How the participant kept to the life plan: yesterday, this week and this month. */
export default function ProgressTracker() {
  const dispatch = useAppDispatch();
  const indigo = useAppSelector(isIndigoEdition);
  const email = useAppSelector((state) => state.auth.user?.email ?? '');
  const lifePlanRequests = useAppSelector((state) => state.product.productData?.lifePlanRequests);
  const activity = useAppSelector((state) => isKZTUser(state.product));
  const showsCoachMark = useAppSelector((state) => state.product.progressCoachMark ?? true);
  const [period, setPeriod] = useState<Period>('DAILY');
  const known = useAppSelector((state) => state.progressTracker.DailyProgressTrackerData);
  const [loaded, setLoaded] = useState<Partial<Record<Period, LoadedPeriod>>>(() => {
    const summary = figuresOf(known, yesterdayKey(email)) as DaySummary | undefined;
    return summary ? { DAILY: { label: periods.DAILY.label(), summary } } : {};
  });
  const [loading, setLoading] = useState<Partial<Record<Period, boolean>>>({});
  const [asksForPlan, setAsksForPlan] = useState(false);
  const newest = useRef({ DAILY: 0, WEEKLY: 0, MONTHLY: 0 });
  const scroll = useRef<ScrollView>(null);
  const { top } = useSafeAreaInsets();
  const hasPlan = lifePlanRequests !== null;
  const shown = loaded[period];
  const busy = loading[period] ?? false;

  const load = async (wanted: Period) => {
    const turn = ++newest.current[wanted];
    const label = periods[wanted].label();
    const name = wanted === 'DAILY' ? yesterdayKey(email) : `${email}/${label}`;
    setLoading((before) => ({ ...before, [wanted]: true }));
    const answer = await periods[wanted].load({ email, goals: loadGoals(lifePlanRequests ?? null) });
    if (turn !== newest.current[wanted]) return;
    if (answer.ok) {
      const summary = answer.body;
      dispatch(periods[wanted].store(rememberPeriod(summary, name)));
      setLoaded((before) => ({ ...before, [wanted]: { label, summary } }));
    } else showToast("Your progress couldn't be loaded. Please try again.");
    setLoading((before) => ({ ...before, [wanted]: false }));
  };

  useEffect(() => {
    captureEvent(LANDED);
    captureFbEvent(LANDED);
    void captureFirebaseAnalyticEvent(LANDED);
  }, []);

  useOnFocus(() => {
    setPeriod('DAILY');
    if (hasPlan) {
      void load('DAILY');
      return;
    }
    setAsksForPlan(true);
    dispatch(showNoLifePlanModal(true));
  });

  const choose = (wanted: Period) => {
    setPeriod(wanted);
    void load(wanted);
  };
  const colour = themeColour(indigo);

  return (
    <View style={[styles.page, { backgroundColor: colour, paddingTop: top }]}>
      <View style={styles.header}>
        <CustomText
          accessibilityRole="header"
          desc="Your Progress Tracker"
          title2
          bold
          textColor={colorSchemes.white}
        />
        <View style={styles.choice}>
          <View style={styles.dates}>
            <CustomText desc={periods[period].title} h5 bold textColor={colorSchemes.white} />
            <CustomText
              desc={shown?.label ?? periods[period].label()}
              p1
              regular
              adjustfont
              numberOfLines={2}
              textColor={colorSchemes.white}
            />
          </View>
          <PeriodLetters
            periods={periodNames.map((name) => ({ name, ...periods[name] }))}
            chosen={period}
            onChoose={choose}
          />
        </View>
      </View>
      <View style={styles.sheet}>
        {busy ? (
          <View style={styles.spinner}>
            <Spinner />
          </View>
        ) : (
          <ScrollView ref={scroll} contentContainerStyle={styles.content}>
            {shown && (
              <PeriodView
                summary={shown.summary}
                period={period}
                activity={activity}
                showsCoachMark={showsCoachMark && hasPlan}
                onCoachMarkDismissed={() => dispatch(progressTrackerCoachMark(false))}
                scrollToTop={() => scroll.current?.scrollTo({ y: 0, animated: false })}
              />
            )}
            {!shown && hasPlan && (
              <EmptyState
                text="There is nothing to show yet."
                action={{ label: 'Try again', onPress: () => load(period) }}
              />
            )}
          </ScrollView>
        )}
      </View>
      <NoLifePlanModal
        showNoLifePlanModal={asksForPlan}
        handleNoLifePlanModal={() => setAsksForPlan(false)}
        title="Progress Tracker"
        desc="Once the onboarding process is complete, you can explore the entire app!"
        imageType="progress"
      />
      <Network refresh={() => load('DAILY')} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  header: { gap: 8, paddingHorizontal: 20, paddingVertical: 16 },
  choice: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  dates: { flex: 1 },
  sheet: {
    flex: 1,
    overflow: 'hidden',
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: colorSchemes.white,
  },
  spinner: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  content: { padding: 16, paddingBottom: 50 },
});
