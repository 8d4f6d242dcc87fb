import type { RefObject } from 'react';
import type { ScrollView, View } from 'react-native';
import type { HandScrolling } from './types';

/** Phones scroll by touch and report its end themselves. */
export function useHandScrolling(_scrolling: HandScrolling) {}
export function useKeySteps(_frame: RefObject<View | null>, _onSteps: (steps: number) => void) {}

export function useMouseDragging(_scroller: RefObject<Pick<ScrollView, 'getScrollableNode'> | null>) {}
