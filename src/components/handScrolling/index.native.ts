import type { HandScrolling } from './types';

/** Phones scroll by touch and report its end themselves. */
export function useHandScrolling(_scrolling: HandScrolling) {}
