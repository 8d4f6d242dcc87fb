/*
 * Draws today's events from the stored life plan, narrowed by the chosen filter and placed against
 * a clock that is read in half-minute steps. The plan, the day and the filter give the events; the
 * events and the clock give the card for what is due, the rows and the closing notice. PlanRows
 * draws the rows, while behaviourOf tells it how each event looks and where a tap leads.
 * Self-tests may open a device reading directly, and other events go through openEvent.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { DeviceReadingPicture } from '@/assets/pictures/device_reading';
import { CustomText } from '@/components/CustomText';
import { EventCardView } from '@/shared/lifePlan/EventCardView';
import { countedAs, useOpenEvent } from '@/shared/lifePlan/openEvent';
import { colorSchemes } from '@/components/theme';
import { usePresentDay, useNow } from '@/components/useNow';
import { dayGoesOn, eventDueNow, eventsOf, isOverdue, regimeOf, standingOf } from '@/domain/day/lifePlanDay';
import type { LifePlanEvent, PlanEntry } from '@/domain/day/lifePlanDay';
import { useAppNavigation } from '@/routes';
import { captureEvent, captureFbEvent, captureFirebaseAnalyticEvent } from '@/services/analytics';
import { useAppSelector } from '@/store';
import { PlanFilters } from './PlanFilters';
import type { PlanFilter } from './PlanFilters';
import { PlanRows } from '@/shared/lifePlan/PlanRows';
import type { RowBehaviour } from '@/shared/lifePlan/PlanRows';

/** Events become due at full or half minutes. */
const CLOCK_STEP = 30_000;

/**
 * "Blood Pressure " becomes "blood pressure"; an entry without a test name gives null.
 */
const testNameOf = (entry: PlanEntry) => entry.testName?.trim().toLowerCase() ?? null;

/** How the day's events stand to the clock, as one text. */
const shownAt = (events: readonly LifePlanEvent[], time: Date) =>
  [
    eventDueNow(events, time)?.name,
    dayGoesOn(events, time),
    ...events.map((event) => `${event.name} ${standingOf(event, time)} ${isOverdue(event, time)}`),
  ].join();

/** Today's plan as a list that follows the clock: what is due now on a card, then what comes. */
export function DayList() {
  const navigation = useAppNavigation();
  const openEvent = useOpenEvent();
  const plan = useAppSelector((state) => state.product.productData?.lifePlanRequests);
  const user = useAppSelector((state) => state.auth.user);
  const [filter, setFilter] = useState<PlanFilter>('all');
  // The day's events are worked out once a day, how they stand to the clock every half minute.
  const day = usePresentDay();
  const events = eventsOf(plan, day, filter);
  // All that is drawn from now below, namely the due event, whether the day goes on, standing and
  // overdue, is also part of the text from shownAt. A new use of now belongs in that text as well.
  const now = useNow(CLOCK_STEP, (time) => shownAt(events, time));
  // Picked from the filtered events, so the card follows the filter too: with only meals chosen, a
  // medicine due at this minute is not shown.
  const due = eventDueNow(events, now);
  // Under the fitness filter the list keeps events that are over, drops the "Upcoming" heading and
  // gives no end-of-day notice.
  const showsAll = filter === 'fitnessRegime';
  const listed = events.filter((event) => showsAll || standingOf(event, now) !== 'over');

  // An effect event reads the current user without making it a dependency, so the landing is
  // counted once per mount and not again when the user object changes.
  const landed = useEffectEvent(() => {
    captureEvent('LifePlanScreen_Landed', user);
    void captureFirebaseAnalyticEvent('Daily_Plan_Clicked', user);
    captureFbEvent('Daily_Plan_Clicked', user);
  });
  useEffect(() => landed(), []);

  /** A self-test that is not overdue leads to its own reading. */
  const openEntry = (event: LifePlanEvent, entry: PlanEntry) => {
    // Asks the real time instead of now, which can lag behind by up to a clock step: a test that
    // became overdue since the last step must not open as if it were on time.
    if (regimeOf(event) === 'smregime' && !isOverdue(event, new Date()))
      navigation.navigate('DeviceReading', { testType: entry.testType, testName: testNameOf(entry) });
    else openEvent(event, { entry });
  };

  // Standing and mark are worked out from the render's clock, whereas openEntry checks the time
  // anew when the row is tapped.
  const behaviourOf = (event: LifePlanEvent): RowBehaviour => {
    const regime = regimeOf(event);
    const standing = standingOf(event, now);
    const open = (entry: PlanEntry) => openEntry(event, entry);
    return {
      faded: standing === 'faded' || standing === 'over',
      upcoming: standing === 'upcoming',
      mark: regime === 'smregime' && isOverdue(event, now) ? <DeviceReadingPicture size={44} /> : undefined,
      // The tap is counted under the regime's name from countedAs before the entry opens. The
      // onMore path does not count it here; for medicines it leads to the medication page instead
      // of a single entry.
      onPress: (entry) => {
        captureEvent(`LifePlan_${countedAs[regime]}_View_details_clicked`, user);
        open(entry);
      },
      onMore: regime === 'rxRegime' ? () => navigation.navigate('MedicationScreen', { screenName: '' }) : open,
    };
  };

  // The order matters: an empty day is told first, whatever the filter. Otherwise rows are shown
  // while showsAll holds or the day goes on. After that 'all' gets the end-of-day text and a
  // single regime, such as 'dietRegime', gets "Completed selected events". A notice takes the
  // place of the rows, though not of the card for what is due.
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
          <EventCardView whole event={due} buttonLabel="View Detail" onOpen={() => openEvent(due)} />
        </View>
      )}
      <View style={styles.list}>
        {notice === undefined ? (
          <>
            {!showsAll && (
              <CustomText accessibilityRole="header" desc="Upcoming" h4 bold textColor={colorSchemes.black} />
            )}
            <PlanRows events={listed} behaviourOf={behaviourOf} />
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
