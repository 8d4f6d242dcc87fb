import { pagesOf, type Catalogue } from '@/routes';

declare module '@/routes' {
  interface Routes {
    /** The day is today where none is named. */
    ExerciseList: { selectedDate?: Date | string } | undefined;
    Exercise: undefined;
    ExerciseRest: undefined;
    ExercisesComplete: undefined;
  }
}

const page = pagesOf(() => import('./pages'));

export const exerciseRoutes: Catalogue = {
  ExerciseList: page('ExerciseList'),
  Exercise: page('Exercise'),
  ExerciseRest: page('ExerciseRest'),
  ExercisesComplete: page('ExercisesComplete'),
};
