import { useRef, useState } from 'react';
import type { ScrollView, View } from 'react-native';
import { useSecondDraw } from '@/components/useSecondDraw';
import { storage } from '@/platform/storage';

/** A promise that is kept once a part of the page stands in its place. */
function promised() {
  let keep = () => {};
  const kept = new Promise<void>((resolve) => (keep = resolve));
  return { kept, keep };
}

/** Where the parts of the home page stand that people come back to, and the way there. */
export function usePlaces() {
  const scroll = useRef<ScrollView>(null);
  const page = useRef<View>(null);
  const nutritionView = useRef<View>(null);
  const foodTrackerView = useRef<View>(null);
  const eventsView = useRef<View>(null);
  const places = { nutritionView, foodTrackerView, eventsView };
  /** Whether also what lies below the window's edge is drawn. */
  const whole = useSecondDraw();
  const [placed] = useState(() => ({
    nutritionView: promised(),
    foodTrackerView: promised(),
    eventsView: promised(),
  }));

  /** Keeps the places; each card that arrives above moves them. */
  const rememberPlaces = () => {
    if (!page.current) return;
    for (const place of Object.keys(places) as (keyof typeof places)[]) {
      places[place].current?.measureLayout(page.current, (_left, top, _width, height) => {
        if (height === 0) return;
        void storage.setItem(place, JSON.stringify(top));
        if (whole) placed[place].keep();
      });
    }
  };

  const scrollTo = async (place: keyof typeof places, animated: boolean) => {
    await placed[place].kept;
    const offset = Number(await storage.getItem(place).catch(() => null));
    if (!offset) return false;
    scroll.current?.scrollTo({ y: offset, animated });
    return true;
  };

  return { scroll, page, ...places, whole, rememberPlaces, scrollTo };
}
