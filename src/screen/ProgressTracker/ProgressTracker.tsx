import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useBars } from '@/components/appWindow';
import { CustomText } from '@/components/CustomText';
import { LoadFailure } from '@/components/LoadFailure';
import { PeriodLetters } from '@/components/pickers/PeriodLetters';
import { figuresOf, rememberPeriod } from '@/shared/progress/figuresOf';
import { useLifePlanGate } from '@/shared/lifePlan/useLifePlanGate';
import { Waiting } from '@/components/Waiting';
import { useLoaded } from '@/components/useLoaded';
import { usePresentDay } from '@/components/useNow';
import { useSecondDraw } from '@/components/useSecondDraw';
import { useOnFocus } from '@/components/useOnFocus';
import { colorSchemes, themeColour } from '@/components/theme';
import type { DaySummary } from '@/domain/day/daySummary';
import { isKZTUser } from '@/domain/people/partners';
import { captureEvent, captureFbEvent, captureFirebaseAnalyticEvent } from '@/services/analytics';
import { useAppDispatch, useAppSelector } from '@/store';
import { progressTrackerCoachMark } from '@/store/actions';
import { isIndigoEdition, loadGoals } from '@/store/selectors';
import type { ProgressPeriod } from './periodCards';
import { periodNames, periods } from './periods';
import { PeriodView } from './PeriodView';

const LANDED = 'Progress_Tracker_screen_landed';

/** How the participant kept to the life plan: yesterday, this week and this month. */
export default function ProgressTracker() {
  // Each day has other periods.
  return <Progress key={usePresentDay().toDateString()} />;
}

function Progress() {
  const dispatch = useAppDispatch();
  const indigo = useAppSelector(isIndigoEdition);
  const email = useAppSelector((state) => state.auth.user?.email ?? '');
  const lifePlanRequests = useAppSelector((state) => state.product.productData?.lifePlanRequests);
  const activity = useAppSelector((state) => isKZTUser(state.product));
  const showsCoachMark = useAppSelector((state) => state.product.progressCoachMark ?? true);
  const [period, setPeriod] = useState<ProgressPeriod>('DAILY');
  const kept = useAppSelector((state) => state.progressTracker[periods[period].kept]);
  const { needLifePlan, popup } = useLifePlanGate();
  const scroll = useRef<ScrollView>(null);
  const { top } = useBars();
  const hasPlan = Boolean(lifePlanRequests);
  const drawn = useSecondDraw();
  const label = periods[period].label();
  const key = periods[period].key(email);

  const load = async () => {
    const answer = await periods[period].load({ email, goals: loadGoals(lifePlanRequests ?? null) });
    if (answer.ok) dispatch(periods[period].store(rememberPeriod(answer.body, key)));
    return answer;
  };
  const { value, loading, failure, reload } = useLoaded(hasPlan ? key : undefined, load, { onFocus: true });
  const shown = value ?? (figuresOf(kept, key) as DaySummary | undefined);

  useEffect(() => {
    captureEvent(LANDED);
    captureFbEvent(LANDED);
    void captureFirebaseAnalyticEvent(LANDED);
  }, []);

  useOnFocus(() => {
    setPeriod('DAILY');
    if (!hasPlan) needLifePlan({ title: 'Progress Tracker', imageType: 'progress' }, () => undefined);
  });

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
            <CustomText
              desc={periods[period].title}
              h5
              bold
              adjustfont
              numberOfLines={1}
              textColor={colorSchemes.white}
            />
            <CustomText desc={label} p1 regular adjustfont numberOfLines={1} textColor={colorSchemes.white} />
          </View>
          <PeriodLetters
            periods={periodNames.map((name) => ({ name, ...periods[name] }))}
            chosen={period}
            onChoose={setPeriod}
          />
        </View>
      </View>
      <View style={styles.sheet}>
        {!drawn || (loading && !shown) ? (
          <Waiting />
        ) : (
          <ScrollView ref={scroll} contentContainerStyle={styles.content}>
            {failure !== undefined && <LoadFailure text="Your progress couldn't be loaded." onRetry={reload} />}
            {shown && (
              <PeriodView
                summary={shown}
                period={period}
                activity={activity}
                showsCoachMark={showsCoachMark && hasPlan}
                onCoachMarkDismissed={() => dispatch(progressTrackerCoachMark(false))}
                scrollToTop={() => scroll.current?.scrollTo({ y: 0, animated: false })}
              />
            )}
          </ScrollView>
        )}
      </View>
      {popup}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  header: { gap: 8, paddingHorizontal: 20, paddingVertical: 16 },
  choice: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
  dates: { flexGrow: 1, flexBasis: 120 },
  sheet: {
    flex: 1,
    overflow: 'hidden',
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: colorSchemes.white,
  },
  content: { padding: 16, paddingBottom: 50 },
});
