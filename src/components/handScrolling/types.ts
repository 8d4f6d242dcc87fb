import type { RefObject } from 'react';
import type { ScrollView, View } from 'react-native';

export interface HandScrolling {
  /** The box around the scroller, which takes the keyboard's focus. */
  frame: RefObject<View | null>;
  scroller: RefObject<ScrollView | null>;
  axis: 'vertical' | 'horizontal';
  /** The length of one item. */
  step: number;
  enabled?: boolean;
  /** A key asks for so many items on; an infinite number means the end of the scale. */
  onSteps?: (steps: number) => void;
  /** A finger or the mouse begins to move it. */
  onGrasp?: () => void;
  /** A finger or the mouse has let go. */
  onRelease?: () => void;
  /** Nothing moves and nothing holds the scale any more. */
  onRest?: (offset: number) => void;
}
