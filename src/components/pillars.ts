import type { IconName } from './Icon';
import { colorSchemes } from './theme';

interface PillarLook {
  name: string;
  icon: IconName;
  /** Of the ring that fills, and of the ring behind it. */
  colour: string;
  track: string;
  /** Of its cards, from top to bottom. */
  ground: readonly [string, string];
}

/** The five pillars of a life plan, as every page draws and names them. */
export const pillars = {
  Sleep: { name: 'Sleep', icon: 'sleep', colour: '#1E90FF', track: '#F0F8FF', ground: ['#f0fafd', '#dbf0fb'] },
  Nutrition: {
    name: 'Nutrition',
    icon: 'food-apple-outline',
    colour: '#7B68EE',
    track: '#ece5fd',
    ground: ['#f5efff', '#e7e0ff'],
  },
  Fitness: {
    name: 'Fitness',
    icon: 'run',
    colour: colorSchemes.appThemeblue,
    track: '#e6edfe',
    ground: ['#f2f6ff', '#e6edfe'],
  },
  Medication: { name: 'Medication', icon: 'pill', colour: '#ffe056', track: '#fff2bf', ground: ['#fff2bf', '#ffe880'] },
  SelfTest: {
    name: 'Self-Awareness',
    icon: 'test-tube',
    colour: '#ff8091',
    track: '#fde6d9',
    ground: ['#fff5ef', '#fde6d9'],
  },
} satisfies Record<string, PillarLook>;

export type Pillar = keyof typeof pillars;
