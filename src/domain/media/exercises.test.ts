/*
 * Checks a routine's way from raw record to finished workout: mapping into sections, finding the
 * next exercise, building the log request, and the moves that each tap or rest leads to. The
 * mapped routine made at the top is shared by the first tests, while the flow tests feed the
 * status from each move into the next, as moveOn keeps no state itself.
 */
import { begun, moveOn } from './exerciseFlow';
import type { Step } from './exerciseFlow';
import * as exercises from './exercises';
import type { ExerciseItem, ExerciseRoutine } from '../records/exercises';

const routine: ExerciseRoutine = {
  routineTimeInMin: 30,
  scheduleDay: true,
  mainExercises: [{ id: 'squat', name: 'Squats', sets: 3 }],
  // The same exercise ends the routine that it began, in other routines.
  coolDownExercises: [
    { id: 'squat', name: 'Squats', sets: 1 },
    { id: 'rest', name: 'Lie still' },
  ],
};
/**
 * This is 15:00 UTC, the time the log test expects; that test's day and date come from the local
 * calendar instead.
 */
const day = new Date('2026-12-23T20:30:00+05:30');
/**
 * What is left in mapped is the routine's own fields with its three groups replaced by the mapped
 * ones.
 */
const { flatListData, combinedExercises, ...mapped } = exercises.mapExerciseData(routine, day);

test('a routine becomes sections and one list in the order of doing', () => {
  // The missing warm-up still takes its place as an empty section without a title, so a section's
  // position goes on matching its group.
  expect(flatListData.map(({ section, data }) => [section, data.length])).toEqual([
    ['', 0],
    ['Main Workout', 1],
    ['Cool Down', 2],
  ]);
  expect(combinedExercises.map(({ combined }) => combined)).toEqual([
    'Squats Main Workout',
    'Squats Cool Down',
    'Lie still Cool Down',
  ]);
  expect(mapped).toMatchObject({ warmUpExercises: [], mainExercises: [{ category: 'Main Workout' }] });
  expect(exercises.mapExerciseData({}, day)).toEqual({ flatListData: [], combinedExercises: [] });
});

test('an exercise under one id in two groups is followed by its own neighbour', () => {
  // These exercises carry no place, so the lookup goes by id and category. By id alone, the squats
  // of the cool-down would be found at position 0 and be followed by themselves.
  const names = combinedExercises.map((exercise) => exercises.exerciseAfter(combinedExercises, exercise).combined);
  expect(names).toEqual(['Squats Cool Down', 'Lie still Cool Down', undefined]);
});

test('a log names its day by the phone’s calendar and holds the exercise in its group alone', () => {
  const log = exercises.createReqObjforExerciseUpdate({
    type: 'individual',
    exerciseData: combinedExercises[1]!,
    userData: { email: 'asha@tavo.example', userId: 'asha' },
    selectedDate: day,
    planId: 'plan',
  });
  expect(log).toMatchObject({ exerciseDate: '23-12-2026', createdBy: 'asha', participantExercisePlanId: 'plan' });
  // The one set comes from the exercise's planned sets, not from a count of what was done. The
  // missing routine time becomes 0.
  expect(log.exercisePlanData).toMatchObject({
    day: 'Wednesday',
    time: '2026-12-23T15:00:00.000Z',
    routineTimeInMin: 0,
    warmUpExercises: [],
    mainExercises: [],
    coolDownExercises: [{ id: 'squat', completedSets: 1 }],
  });
  // An unknown scheduleDay must leave no key at all, which toMatchObject above wouldn't notice.
  expect('scheduleDay' in log.exercisePlanData).toBe(false);
});

// Edge cases: the stopwatch drops whole hours, so 3600 seconds read as 00:00. A length is first
// rounded to five, so 33 becomes 35 and gives 30-40, and 2 becomes 0, where the lower end stops at
// 0.
test.each<[string, string]>([
  [exercises.formatTime(0), ''],
  [exercises.formatTime(45), '45 secs'],
  [exercises.formatTime(60), '1 min'],
  [exercises.formatTime(125), '2 min 5 secs'],
  [exercises.stopwatchText(75), '01:15'],
  [exercises.stopwatchText(3600), '00:00'],
  [exercises.durationRange(30), '25-35mins'],
  [exercises.durationRange(33), '30-40mins'],
  [exercises.durationRange(2), '0-5mins'],
  [exercises.durationRange(undefined), ''],
  [exercises.exerciseDetails({ sets: 1, repetitions: 10 }), '1 Set 10 Reps'],
  [exercises.exerciseDetails({ sets: 3, seconds: 45, restInterval: 30 }), '3 Sets, 45 secs (Mid-set rest:30 secs)'],
])('time texts: %s', (text, expected) => expect(text).toBe(expected));

/**
 * Both rests are above zero, so neither is passed over in the walks below.
 */
const squat: ExerciseItem = { id: 1, name: 'Squats', sets: 2, restInterval: 30, exerciseBreakTime: 60 };
const stretch: ExerciseItem = { id: 2, name: 'Stretch' };

/** Takes the steps one after another, and tells where each led and what was logged. */
function walk(from: ExerciseItem, steps: Step[]) {
  let status = begun(from, undefined, [squat, stretch]);
  return steps.map((step) => {
    const move = moveOn([squat, stretch], status, step);
    // The next step must start from the status this one left, since it carries the set count and
    // any skip.
    status = move.status;
    const log = move.log ? `, logs ${move.log.name} ${move.log.status}` : '';
    return `${move.opens ?? 'stays'}: ${status.name} ${status.completedSets}${log}`;
  });
}

// The number after the name is the set under way, not the sets finished: it starts at 1 and is
// already 2 during the rest between the sets. "stays" means that the move opens no screen.
test.each<[string, ExerciseItem, Step[], string[]]>([
  [
    'every set done, with another exercise to come',
    squat,
    ['done', 'restOver', 'done', 'restOver'],
    [
      'ExerciseRest: Squats 2',
      'Exercise: Squats 2',
      'ExerciseRest: Squats 2, logs Squats COMPLETE',
      'Exercise: Stretch 1',
    ],
  ],
  [
    'a skipped set: the exercise is never logged',
    squat,
    ['skip', 'done'],
    ['ExerciseRest: Squats 2', 'stays: Stretch 1'],
  ],
  ['the last set skipped', squat, ['done', 'skip'], ['ExerciseRest: Squats 2', 'stays: Stretch 1']],
  [
    'the last exercise, whose sets nobody has counted',
    stretch,
    ['done'],
    ['ExercisesComplete: Stretch 1, logs Stretch COMPLETE'],
  ],
  ['the last exercise skipped', stretch, ['skip'], ['ExerciseList: Stretch 1']],
])('the flow: %s', (_, from, steps, led) => expect(walk(from, steps)).toEqual(led));

test('a last exercise with a skipped set is logged as skipped', () => {
  // With no exercise to follow, the skip of set 1 of 2 is remembered through set 2, and the
  // closing "done" reaches the log instead of moving on.
  const first = moveOn([squat], begun(squat, undefined, [squat]), 'skip');
  expect(moveOn([squat], first.status, 'done')).toMatchObject({
    opens: 'ExercisesComplete',
    log: { name: 'Squats', status: 'SKIPPED' },
  });
});

test('a routine that holds an exercise twice in one group comes to its end', () => {
  // The last stretch is a copy because begun finds an exercise's place by object identity. The
  // same object twice would give place 0 again, and the squats would follow once more without end.
  const circuit = [stretch, { ...squat, sets: 1 }, { ...stretch }];
  // Stretch has no break time, so this one step passes over the rest and already begins the
  // squats; they do have one, hence the restOver further down.
  let move = moveOn(circuit, begun(stretch, undefined, circuit), 'done');
  move = moveOn(circuit, move.status, 'done');
  move = moveOn(circuit, move.status, 'restOver');
  expect(moveOn(circuit, move.status, 'done').opens).toBe('ExercisesComplete');
});
