/*
 * Builds the exercises of a day in three parts: warm-up, main part and cool-down. Only the main
 * part and the stated length depend on the kind of day. The calf stretch is one shared object that
 * stands in the warm-up and in the cool-down, so an id can occur twice in a routine, and changing
 * that object would change both places.
 */
import type { ExerciseItem, ExerciseRoutine } from '@/services/records';

const film = (name: string) => ({ videoUrl: `/content/films/${name}.mp4` });
/**
 * Gives an id instead of an address, so the two helpers fill different fields. Slow breathing uses
 * neither and has no film.
 */
const siteFilm = (name: string) => ({ videoId: name });

/** It begins the routine and ends it. */
const calfStretch: ExerciseItem = {
  id: 'calf', name: 'Calf stretch', sets: 2, repetitions: 4, restInterval: 15, exerciseBreakTime: 15, classification: 'Mobility',
  notes: 'Keep the heel of the back foot on the floor. Stop when it hurts; a gentle pull is enough.', ...film('calf'),
};

/**
 * Poses are held for seconds, where squats count repetitions. The 38 minutes in routineFor are
 * written by hand and not summed from these entries, so another pose needs a new length there too.
 */
const yogaPoses: ExerciseItem[] = [
  { id: 'tree', name: 'Vrikshasana', sets: 2, seconds: 30, restInterval: 20, exerciseBreakTime: 30, classification: 'Balance', notes: 'Hold on to a chair if you feel unsteady.', ...siteFilm('tree') },
  { id: 'warrior', name: 'Virabhadrasana', sets: 2, seconds: 45, restInterval: 20, exerciseBreakTime: 30, classification: 'Strength', ...siteFilm('warrior') },
];

/** The exercises of a day; those days on which the plan asks for yoga have a few poses more. */
export const routineFor = (yogaDay: boolean): ExerciseRoutine => ({
  scheduleDay: true,
  routineTimeInMin: yogaDay ? 38 : 30,
  warmUpExercises: [
    { id: 'march', name: 'Marching on the spot', sets: 1, minutes: 1, seconds: 30, exerciseBreakTime: 20, classification: 'Endurance', notes: 'Lift your knees only as high as it feels easy. You should still be able to talk.', ...film('march') },
    { id: 'circles', name: 'Arm circles', sets: 1, repetitions: 12, classification: 'Mobility', ...siteFilm('circles') },
    calfStretch,
  ],
  mainExercises: [
    { id: 'squat', name: 'Chair squats', sets: 3, repetitions: 10, restInterval: 30, exerciseBreakTime: 60, classification: 'Strength', notes: 'Push your hips back as if you sat down, and touch the chair only lightly. Breathe out on the way up.', ...siteFilm('squat') },
    { id: 'press', name: 'Wall press-ups', sets: 3, repetitions: 12, restInterval: 30, exerciseBreakTime: 60, classification: 'Strength', ...film('press') },
    ...(yogaDay ? yogaPoses : []),
  ],
  coolDownExercises: [
    calfStretch,
    { id: 'breathing', name: 'Slow breathing', sets: 1, minutes: 1, seconds: 0, classification: 'Relaxation', notes: 'In through the nose for four counts, out through the mouth for six.' },
  ],
});
