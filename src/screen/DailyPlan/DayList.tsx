import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { DeviceReading } from '@/assets/pictures/device_reading';
import { CustomText } from '@/components/CustomText';
import { EventCardView } from '@/shared/lifePlan/EventCardView';
import { logPlannedMeal } from '@/shared/lifePlan/openEvent';
import { colorSchemes } from '@/components/theme';
import { useNow } from '@/components/useNow';
import { dayGoesOn, eventDueNow, eventsOf, isOverdue, regimeOf, standingOf, timeOf } from '@/domain/lifePlanDay';
import type { LifePlanEvent, PlanEntry, Regime } from '@/domain/lifePlanDay';
import { useAppNavigation } from '@/routes';
import { captureEvent, captureFbEvent, captureFirebaseAnalyticEvent } from '@/services/analytics';
import { useAppDispatch, useAppSelector } from '@/store';
import { PlanFilters } from './PlanFilters';
import type { PlanFilter } from './PlanFilters';
import { PlanRows } from './PlanRows';
import type { RowBehaviour } from './PlanRows';

const CLOCK_STEP = 2000;

const viewed: Record<Regime, string> = {
  dietRegime: 'LifePlan_Nutrition_View_details_clicked',
  fitnessRegime: 'LifePlan_Fitness_View_details_clicked',
  rxRegime: 'LifePlan_Medication_View_details_clicked',
  smregime: 'LifePlan_SelfAwareness_View_details_clicked',
};

const testNameOf = (entry: PlanEntry) => entry.testName?.trim().toLowerCase() ?? null;

/** Today's plan as a list that follows the clock: what is due now on a card, then what comes. */
export function DayList() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const now = useNow(CLOCK_STEP);
  const plan = useAppSelector((state) => state.product.productData?.lifePlanRequests);
  const user = useAppSelector((state) => state.auth.user);
  const [filter, setFilter] = useState<PlanFilter>('all');
  const events = eventsOf(plan, now, filter);
  const due = eventDueNow(events, now);
  const showsAll = filter === 'fitnessRegime';
  const listed = events.filter((event) => showsAll || standingOf(event, now) !== 'over');

  const landed = useEffectEvent(() => {
    captureEvent('LifePlanScreen_Landed', user);
    void captureFirebaseAnalyticEvent('Daily_Plan_Clicked', user);
    captureFbEvent('Daily_Plan_Clicked', user);
  });
  useEffect(() => landed(), []);

  const openHub = () => navigation.navigate('NewDeviceReading', { screenName: '' });

  const opening: Record<Regime, (entry: PlanEntry | undefined, event: LifePlanEvent) => void> = {
    dietRegime: (entry) => logPlannedMeal(entry, new Date(), dispatch, navigation),
    fitnessRegime: () => navigation.navigate('ExerciseList'),
    rxRegime: () => navigation.navigate('EODSummary', { date: new Date(), type: 'Medication' }),
    smregime: (entry, event) =>
      entry && !isOverdue(event, new Date())
        ? navigation.navigate('DeviceReading', { testType: entry.testType, testName: testNameOf(entry) })
        : openHub(),
  };

  const behaviourOf = (event: LifePlanEvent): RowBehaviour => {
    const regime = regimeOf(event);
    const standing = standingOf(event, now);
    const open = (entry: PlanEntry) => opening[regime](entry, event);
    return {
      faded: standing === 'faded' || standing === 'over',
      upcoming: standing === 'upcoming',
      mark: regime === 'smregime' && isOverdue(event, now) ? <DeviceReading size={44} /> : undefined,
      onPress: (entry) => {
        captureEvent(viewed[regime], user);
        open(entry);
      },
      onMore: regime === 'rxRegime' ? () => navigation.navigate('MedicationScreen', { screenName: '' }) : open,
    };
  };

  const notice =
    events.length === 0
      ? "You don't have the selected event for today!"
      : showsAll || dayGoesOn(events, now)
        ? undefined
        : filter === 'all'
          ? 'Reached end of day. Please submit your EOD Summary, if not done already. Have a good night !'
          : 'Completed selected events for today!';

  return (
    <ScrollView contentContainerStyle={styles.page}>
      <PlanFilters
        chosen={filter}
        onChoose={(chosen, event) => {
          captureEvent(event, user);
          setFilter(chosen);
        }}
      />
      {due && (
        <View style={styles.now}>
          <CustomText accessibilityRole="header" desc="Now" h4 bold textColor={colorSchemes.black} />
          <EventCardView
            event={due}
            buttonLabel="View Detail"
            onOpen={() => (regimeOf(due) === 'smregime' ? openHub() : opening[regimeOf(due)](due.data[0], due))}
          />
        </View>
      )}
      <View style={styles.list}>
        {notice === undefined ? (
          <>
            {!showsAll && (
              <CustomText accessibilityRole="header" desc="Upcoming" h4 bold textColor={colorSchemes.black} />
            )}
            <PlanRows
              events={listed}
              lastTime={timeOf(events.at(-1) ?? { name: '', data: [] })}
              behaviourOf={behaviourOf}
            />
          </>
        ) : (
          <CustomText desc={notice} h5 regular center textColor={colorSchemes.greyBlack} style={styles.notice} />
        )}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: 48 },
  now: { gap: 10, paddingHorizontal: 16, paddingBottom: 16 },
  list: { gap: 8, paddingHorizontal: 16 },
  notice: { paddingVertical: 40, paddingHorizontal: 12 },
});
