/*
 * Holds one card for each of four regimes, with its announcement, picture and gradient, and finds
 * a card by its regime. The gradients come from the shared `pillars`, so a colour changed there
 * changes here too.
 */
import type { ComponentType } from 'react';
import { DietLp } from '@/assets/pictures/dietLp';
import { FitnessLp } from '@/assets/pictures/fitnessLp';
import { pillars } from '@/components/pillars';
import type { Pillar } from '@/components/pillars';
import type { PictureProps } from '@/assets/pictures/frame';
import { MedicineLp } from '@/assets/pictures/medicineLp';
import { TestingLp } from '@/assets/pictures/testingLp';
import type { Regime } from '@/domain/day/lifePlanDay';

interface EventCard {
  /**
   * Equal to the card's place in the list, so both must move together.
   */
  index: number;
  type: Regime;
  detail: string;
  /** The card's gradient runs from `backgrClr` down to `backcolor`. */
  backgrClr: string;
  backcolor: string;
  src: ComponentType<PictureProps>;
}

/**
 * Takes the first two colours of the pillar's ground, in that order, under the names a card uses;
 * the result is spread into the card.
 */
function groundOf(pillar: Pillar) {
  const [backgrClr, backcolor] = pillars[pillar].ground;
  return { backgrClr, backcolor };
}

/** How the events of each regime are drawn and announced. */
export const eventsData: readonly EventCard[] = [
  {
    index: 0,
    type: 'fitnessRegime',
    detail: 'Time to workout',
    ...groundOf('Fitness'),
    src: FitnessLp,
  },
  {
    index: 1,
    type: 'smregime',
    detail: 'Time to self-test',
    ...groundOf('SelfTest'),
    src: TestingLp,
  },
  { index: 2, type: 'dietRegime', detail: 'Time to eat', ...groundOf('Nutrition'), src: DietLp },
  {
    index: 3,
    type: 'rxRegime',
    detail: 'Time to take medicines',
    ...groundOf('Medication'),
    src: MedicineLp,
  },
];

/**
 * Gives undefined for a regime that has no card, so callers have to allow for that.
 */
export const eventCardOf = (regime: Regime) => eventsData.find(({ type }) => type === regime);
