/*
 * Lays today's events out as cards one screen wide and moves an hour ruler along with them. The
 * list opens at the event due next. Each scroll event goes to keepPlace and, through cardInView,
 * sets the index of the card in view. That index picks the event whose hour and colour the ruler
 * shows. Cards, offsets and index all rely on one window width, so they must change together.
 */
import { useRef, useState } from 'react';
import { FlatList, ScrollView, StyleSheet, View } from 'react-native';
import { useAppWindow } from '@/components/appWindow';
import { EmptyState } from '@/components/EmptyState';
import { useKeptPlace } from '@/components/lists/useKeptPlace';
import { EventCardView } from '@/shared/lifePlan/EventCardView';
import { countedAs, useOpenEvent } from '@/shared/lifePlan/openEvent';
import { ScaleEnum, ScaleMeter } from '@/components/pickers/ScaleMeter';
import { eventDueNext, eventsOf, regimeOf, rulerPosition } from '@/domain/day/lifePlanDay';
import type { LifePlanEvent, Regime } from '@/domain/day/lifePlanDay';
import { captureEvent } from '@/services/analytics';
import { useAppSelector } from '@/store';
import { colorSchemes } from '@/components/theme';

/**
 * Milliseconds to wait before trying again to scroll to a card that the list couldn't reach yet.
 */
const SCROLL_AGAIN_AFTER = 500;

/**
 * The ruler's mark takes the colour of the kind of event in view.
 */
const markers: Record<Regime, string> = {
  fitnessRegime: '#535bff',
  smregime: '#ff8b3e',
  dietRegime: '#9d7fff',
  rxRegime: '#ffe056',
};

/** The card in view at a scroll offset; it changes halfway between two cards. */
export function cardInView(offset: number, width: number, count: number): number {
  // With a width of 400, offset 200 gives ceil(0) = 0 and offset 201 gives ceil(0.0025) = 1. The
  // bounds catch the bounce past either end. With no cards the result is -1, which picks no event.
  return Math.min(Math.max(Math.ceil(offset / width - 0.5), 0), count - 1);
}

/** Today's events side by side, over a ruler of the day's hours. */
export function Timeline() {
  const openEvent = useOpenEvent();
  const { width, height } = useAppWindow();
  // On a small phone the ruler stays in view below the cards.
  const cardHeight = Math.min(height * 0.4, 320);
  const plan = useAppSelector((state) => state.product.productData?.lifePlanRequests);
  const list = useRef<FlatList<LifePlanEvent>>(null);
  const events = eventsOf(plan, new Date());
  // Worked out once, on the first render, so that the passing of time doesn't move the starting
  // card. If nothing is due any more the last event is taken, and an empty day gives 0 instead of
  // -1.
  const [first] = useState(() => {
    const next = eventDueNext(events, new Date());
    return Math.max(next ? events.indexOf(next) : events.length - 1, 0);
  });
  // Starts at the same card as the list, so the ruler is right before the first scroll event.
  const [inView, setInView] = useState(first);
  const keepPlace = useKeptPlace(list, width, first);
  // Undefined on a day without events; the ruler then gets no position and a black mark.
  const shown = events[inView];
  const opening = events[first];

  const open = (event: LifePlanEvent) => {
    captureEvent(`Timeline_${countedAs[regimeOf(event)]}_View_details_clicked`);
    openEvent(event, { screenName: 'timeLine' });
  };

  // Each slot is exactly as wide as the window, with its spacing inside as padding. That makes
  // getItemLayout's offsets true, and the list can start at a later card without measuring those
  // before it: card 3 at width 400 lies at 1200.
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <FlatList
        ref={list}
        horizontal
        data={events}
        keyExtractor={({ name }) => name}
        initialScrollIndex={first}
        getItemLayout={(_data, index) => ({ length: width, offset: width * index, index })}
        onScrollToIndexFailed={({ index }) =>
          setTimeout(() => list.current?.scrollToIndex({ index, animated: true }), SCROLL_AGAIN_AFTER)
        }
        onScroll={(event) => {
          keepPlace(event);
          // Uses the same width as the slots. Another measure would let the ruler drift further
          // from the cards with each one passed.
          setInView(cardInView(event.nativeEvent.contentOffset.x, width, events.length));
        }}
        scrollEventThrottle={32}
        showsHorizontalScrollIndicator={false}
        renderItem={({ item }) => (
          <View style={[styles.slot, { width }]}>
            <EventCardView
              event={item}
              buttonLabel="View Detail"
              onOpen={() => open(item)}
              style={[styles.card, { minHeight: cardHeight }]}
            />
          </View>
        )}
        ListEmptyComponent={
          <View style={{ width }}>
            <EmptyState text="You don't have the selected event for today!" />
          </View>
        }
        style={styles.cards}
      />
      <ScaleMeter
        scaleType={ScaleEnum.sugar}
        initTime={opening && rulerPosition(opening)}
        currentScroll={shown && rulerPosition(shown)}
        currentScrollColor={shown ? markers[regimeOf(shown)] : 'black'}
        backgroundColor={colorSchemes.white}
        accessibilityLabel="Hour of the day"
      />
    </ScrollView>
  );
}

/**
 * The page grows to fill the window and centres its content, yet still scrolls when that is
 * taller. The list itself doesn't grow, or it would take the spare height from the centring.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'center' },
  cards: { flexGrow: 0 },
  slot: { paddingHorizontal: 20, paddingTop: 8 },
  card: { flexGrow: 1, paddingVertical: 12 },
});
