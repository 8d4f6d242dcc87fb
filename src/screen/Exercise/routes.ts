import type { Catalogue } from '@/routes';

declare module '@/routes' {
  interface Routes {
    /** The day is today where none is named. */
    ExerciseList: { selectedDate?: Date | string } | undefined;
    Exercise: undefined;
    ExerciseRest: undefined;
    ExercisesComplete: undefined;
  }
}

export const exerciseRoutes: Catalogue = {
  ExerciseList: () => import('./ExerciseList'),
  Exercise: () => import('./Exercise'),
  ExerciseRest: () => import('./ExerciseRest'),
  ExercisesComplete: () => import('./ExercisesComplete'),
};
