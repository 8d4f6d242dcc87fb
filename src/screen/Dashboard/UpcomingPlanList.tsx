/*
 * Lays out today's events in a horizontal strip that opens at the one due next and moves along as
 * the day goes on. The clock picks the day's events and the due one among them; its index sets the
 * first scroll position and triggers the later ones. The day's events are also written to the
 * store, and a pressed card is counted under its regime before the event opens.
 */
import { useEffect, useRef } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useAppWindow } from '@/components/appWindow';
import { useKeptPlace } from '@/components/lists/useKeptPlace';
import { EventCardView } from '@/shared/lifePlan/EventCardView';
import { countedAs, useOpenEvent } from '@/shared/lifePlan/openEvent';
import { useNow } from '@/components/useNow';
import { eventDueNext, eventsOf, regimeOf } from '@/domain/day/lifePlanDay';
import type { LifePlanEvent } from '@/domain/day/lifePlanDay';
import { captureEverywhere } from '@/services/captureEverywhere';
import { useAppDispatch, useAppSelector } from '@/store';
import { storeFinalLifePlanEventData } from '@/store/actions';
import { cardRow } from './Section';

const MINUTE = 60_000;
/**
 * Milliseconds to wait before a scroll that failed is tried again.
 */
const SCROLL_AGAIN_AFTER = 500;

/** Today's plan side by side, opening at what is due now or next. Nothing when the day is over. */
export function UpcomingPlanList() {
  const openEvent = useOpenEvent();
  const dispatch = useAppDispatch();
  const { width } = useAppWindow();
  const plan = useAppSelector((state) => state.product.productData?.lifePlanRequests);
  // The text sums up what the strip takes from the clock: the date and the name of the event due
  // next, such as 'Wed Mar 04 2026 Lunch'.
  const now = useNow(MINUTE, (time) => `${time.toDateString()} ${eventDueNext(eventsOf(plan, time), time)?.name}`);
  const user = useAppSelector((state) => state.auth.user);
  const list = useRef<FlatList<LifePlanEvent>>(null);
  const events = eventsOf(plan, now);
  const due = eventDueNext(events, now);
  // Four fifths of the window, so part of the next card stays in sight: a width of 400 gives slots
  // of 320.
  const slot = width * 0.8;
  // A string is compared by value, so the effect below runs for a new day or plan and not for each
  // new Date object.
  const today = now.toDateString();
  // indexOf compares by reference, so this relies on eventDueNext handing back an element of
  // events and not a copy.
  const place = due ? events.indexOf(due) : -1;

  useEffect(() => {
    dispatch(storeFinalLifePlanEventData(eventsOf(plan, new Date(today))));
  }, [dispatch, plan, today]);

  const keepPlace = useKeptPlace(list, slot, place);

  // The page stays open all day: the strip, which opens at what is due, also follows it.
  const shownPlace = useRef(-1);
  // The first run finds -1 in shownPlace and doesn't scroll, which leaves the opening to
  // initialScrollIndex. A later move from 2 to 3 scrolls to 3. When nothing is due, -1 is stored
  // again, so the next due event counts as a first one for a newly mounted list.
  useEffect(() => {
    const follows = shownPlace.current >= 0 && place >= 0 && place !== shownPlace.current;
    if (follows) list.current?.scrollToIndex({ index: place, animated: true });
    shownPlace.current = place;
  }, [place]);

  // Has to stand after the hooks, which React needs in the same order on each render. Past this
  // line place belongs to a real event.
  if (!due) return null;

  const open = (event: LifePlanEvent) => {
    captureEverywhere(`Dashboard_LifePlan_${countedAs[regimeOf(event)]}_clicked`, user);
    openEvent(event);
  };

  // getItemLayout works out positions without measuring, so index 2 with slots of 320 lies at 640.
  // That holds only while each item is exactly one slot wide with no gap between, hence the gap of
  // 0 that overrides cardRow's 12.
  return (
    <FlatList
      ref={list}
      horizontal
      data={events}
      keyExtractor={({ name }) => name}
      initialScrollIndex={place}
      getItemLayout={(_data, index) => ({ length: slot, offset: slot * index, index })}
      onScrollToIndexFailed={({ index }) =>
        setTimeout(() => list.current?.scrollToIndex({ index, animated: true }), SCROLL_AGAIN_AFTER)
      }
      onScroll={keepPlace}
      scrollEventThrottle={32}
      showsHorizontalScrollIndicator={false}
      style={cardRow.list}
      contentContainerStyle={[cardRow.content, styles.content]}
      renderItem={({ item }) => (
        <View style={{ width: slot }}>
          <EventCardView
            event={item}
            buttonLabel="View Details"
            clockGap=" "
            detail={regimeOf(item) === 'dietRegime' ? 'Time to have' : undefined}
            remark={regimeOf(item) === 'fitnessRegime' ? 'Exercise' : undefined}
            onOpen={() => open(item)}
            style={styles.card}
          />
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  // The space between two cards belongs to their slots.
  content: { gap: 0 },
  card: { minHeight: 268, marginRight: 12 },
});
