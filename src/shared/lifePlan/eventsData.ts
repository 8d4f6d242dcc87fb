import type { ComponentType } from 'react';
import { DietLp } from '@/assets/pictures/dietLp';
import { FitnessLp } from '@/assets/pictures/fitnessLp';
import type { PictureProps } from '@/assets/pictures/frame';
import { MedicineLp } from '@/assets/pictures/medicineLp';
import { TestingLp } from '@/assets/pictures/testingLp';
import type { Regime } from '@/domain/lifePlanDay';

export interface EventCard {
  index: number;
  type: Regime;
  detail: string;
  /** The card's gradient runs from `backgrClr` down to `backcolor`. */
  backgrClr: string;
  backcolor: string;
  src: ComponentType<PictureProps>;
}

/** How the events of each regime are drawn and announced. */
export const eventsData: readonly EventCard[] = [
  {
    index: 0,
    type: 'fitnessRegime',
    detail: 'Time to workout',
    backcolor: '#e6edfe',
    backgrClr: '#f2f6ff',
    src: FitnessLp,
  },
  {
    index: 1,
    type: 'smregime',
    detail: 'Time to self-test',
    backcolor: '#fde6d9',
    backgrClr: '#fff5ef',
    src: TestingLp,
  },
  { index: 2, type: 'dietRegime', detail: 'Time to eat', backcolor: '#e7e0ff', backgrClr: '#f5efff', src: DietLp },
  {
    index: 3,
    type: 'rxRegime',
    detail: 'Time to take medicines',
    backcolor: '#ffe880',
    backgrClr: '#fff2bf',
    src: MedicineLp,
  },
];

export const eventCardOf = (regime: Regime) => eventsData.find(({ type }) => type === regime);
