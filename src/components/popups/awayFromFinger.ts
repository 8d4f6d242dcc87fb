import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import type { LayoutChangeEvent, LayoutRectangle } from 'react-native';

/** At the foot of a card, where its buttons stand, also one above the other. */
const BUTTONS = 136;
const GAP = 8;

let finger = -1;

/** Told how far from the top of the screen each press comes down. */
export const noteFinger = (y: number) => void (finger = y);

/** How far down, or up where there is no room, a card moves so that no button of it stands under the finger. */
export function wayFromFinger({ y, height }: Pick<LayoutRectangle, 'y' | 'height'>, pressed: number, screen: number) {
  const foot = y + height;
  if (pressed < foot - BUTTONS || pressed > foot) return 0;
  const down = pressed - (foot - BUTTONS) + GAP;
  return foot + down + GAP <= screen ? down : -Math.min(foot - pressed + GAP, Math.max(y - GAP, 0));
}

/**
 * For a card that opens in the middle of the screen to ask something: whoever taps again, since nothing seems to
 * happen, must not confirm what they haven't read yet.
 */
export function useAwayFromFinger() {
  const { height: screen } = useWindowDimensions();
  const [pressed] = useState(finger);
  const [way, setWay] = useState(0);
  return {
    // A closing keyboard may bring the card there later. Once moved it stays, also when it tells how it went.
    onLayout: ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
      setWay((moved) => moved || wayFromFinger(layout, pressed, screen)),
    transform: [{ translateY: way }],
  };
}
