import { parse } from 'date-fns/parse';
import { format } from 'date-fns/format';
import type { ExerciseItem, ExerciseRoutine } from '@/services/records';
import { routineFor } from './data/routine';
import type { Person } from './people';
import { Refusal } from './refusal';

const groups = ['warmUpExercises', 'mainExercises', 'coolDownExercises'] as const;

/** The routine of a day ("DD-MM-YYYY") with what was done of it; an empty one for people whose plan asks for none. */
export function routineOn({ plan, routines }: Person, date: string): ExerciseRoutine {
  const regime = plan.lifePlanRequests?.fitnessRegime ?? [];
  if (regime.length === 0) return { warmUpExercises: [], mainExercises: [], coolDownExercises: [] };
  const day = parse(date, 'dd-MM-yyyy', new Date());
  if (Number.isNaN(day.getTime())) throw new Refusal(400, "This day couldn't be read.");
  const weekday = format(day, 'EEEE');
  return routines.get(date) ?? routineFor(regime.some(({ pkg, day }) => pkg === 'Yoga' && day === weekday));
}

/** Marks the exercises that a log lists, by their group and id, and leaves all others as they were. */
export function saveRoutineLog(person: Person, date: string, log: ExerciseRoutine | undefined) {
  const routine = routineOn(person, date);
  const marked = groups.map((group) => [
    group,
    (routine[group] ?? []).map((exercise): ExerciseItem => {
      const done = log?.[group]?.find(({ id }) => id === exercise.id);
      return done ? { ...exercise, status: done.status, completedSets: done.completedSets } : exercise;
    }),
  ]);
  person.routines.set(date, { ...routine, ...Object.fromEntries(marked) });
}
