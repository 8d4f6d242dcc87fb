/*
 * Follows one medicine through its questions: which comes next, how full the ring is, and how
 * answers are read from a stored entry and turned back into one to send.
 */
import { answersOf, medicineEntry, nextQuestion, noAnswers, questionsFor, toldPercent } from './medicineAnswers';
import type { MedicineAnswers } from './medicineAnswers';

/**
 * Everything but `another` is answered, so each case below overrides just the answer it is about.
 */
const told: MedicineAnswers = {
  ...noAnswers,
  drugName: 'Metfor',
  drugForm: 'Tablet',
  amount: '500',
  timings: ['Before breakfast'],
  daily: 'Yes',
  reminder: 'No',
};

test.each<[string, Partial<MedicineAnswers>, boolean, string | undefined]>([
  ['a daily medicine skips the weekdays', { reminder: undefined }, false, 'MedicationReminder'],
  ['one for some days asks which', { daily: 'No' }, false, 'MedicationWeekDays'],
  ['a reminder asks when', { reminder: 'Yes' }, false, 'ReminderOption'],
  ['then whether there is another', {}, false, 'AddAnother'],
  ['which a change never asks', {}, true, undefined],
  ['a reopened dosage comes first', { amount: ' ', reminder: undefined }, false, 'DosageAmount'],
])('%s', (_case, answers, editing, next) => expect(nextQuestion({ ...told, ...answers }, editing)).toBe(next));

test('the ring is full when everything is told', () => {
  // Daily is Yes and reminder No, so weekdays and reminder time are not asked: six questions, six
  // answers, 100 percent.
  expect(toldPercent({ ...told, another: 'No' }, false, undefined)).toBe(100);
  expect(toldPercent(noAnswers, false, 'DrugName')).toBe(0);
  expect(questionsFor(told, true)).not.toContain('AddAnother');
});

test('a stored dinner slot in other letters is the same slot and never a second dose', () => {
  // The blank timing is dropped and both spellings become one listed slot. Two different days are
  // not seven, hence `daily` is No.
  const answers = answersOf({
    drugName: 'Metfor',
    drugType: 'Tablet',
    timings: ['Before Dinner', '', 'before dinner'],
    days: ['Monday', 'Friday'],
    shouldNotify: true,
    notificationTime: 'ON_TIME',
  });
  expect(answers).toMatchObject({ timings: ['Before dinner'], daily: 'No', reminderTime: 'ON_TIME', drugForm: 'Tablet' });
});

test('a daily medicine without a reminder is sent with seven days and no reminder time', () => {
  // The leftover reminder time is ignored because `reminder` is No.
  const entry = medicineEntry({ ...told, reminderTime: 'ON_TIME' }, 'p1');
  expect(entry.days).toHaveLength(7);
  expect(entry).toMatchObject({ shouldNotify: false, notificationTime: '', drugMeasure: '500', createdBy: 'p1' });
});
