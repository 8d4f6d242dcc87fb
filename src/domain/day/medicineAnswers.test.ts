import {
  amountFault,
  answersOf,
  answersOnto,
  keptAmount,
  medicineEntry,
  nextQuestion,
  noAnswers,
  toldPercent,
} from './medicineAnswers';
import type { MedicineAnswers, MedicineQuestion } from './medicineAnswers';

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
  ['a reopened dosage comes first', { amount: '0', reminder: undefined }, false, 'DosageAmount'],
  ['an amount that is no number is none', { amount: '1.2.5' }, false, 'DosageAmount'],
  ['nor is one with a unit of its own', { amount: '500mcg' }, false, 'DosageAmount'],
  ['a stored medicine may lack a dosage', { amount: '' }, true, undefined],
])('%s', (_case, answers, editing, next) => expect(nextQuestion({ ...told, ...answers }, editing)).toBe(next));

test.each<[string, Partial<MedicineAnswers>, boolean, MedicineQuestion, boolean, number]>([
  ['empty at first', { ...noAnswers, daily: undefined, reminder: undefined }, false, 'DrugName', false, 0],
  ['full at the end', { another: 'No' }, false, 'AddAnother', false, 100],
  ['full at the end for some days', { daily: 'No', days: ['Monday'], another: 'No' }, false, 'AddAnother', false, 100],
  ['full when a stored medicine opens', {}, true, 'MedicationReminder', false, 100],
  ['less while its dosage is reopened', {}, true, 'DosageAmount', true, 75],
  ['not nearer the end for a reminder without its time', { reminder: 'Yes' }, false, 'ReminderOption', false, 60],
])('the ring is %s', (_case, answers, editing, open, reopened, percent) =>
  expect(toldPercent({ ...told, ...answers }, editing, open, reopened)).toBe(percent),
);

test.each([
  ['500', '500'],
  ['2.5', '2.5'],
  ['2,5', '2.5'],
  ['0,125', '0.125'],
  [',5', '0.5'],
  ['2,', '2'],
  ['1,000', '1,000'],
  ['1,000 ', '1,000'],
])('an amount of "%s" is kept as "%s"', (typed, kept) =>
  expect([amountFault(typed), keptAmount(typed)]).toEqual(['', kept]),
);

test.each(['half a tab', '1/2', '500mcg', '1,00,000'])('"%s" is told to be no amount', (typed) =>
  expect(amountFault(typed)).toBe('Value should be numeric'),
);

test('a stored dinner slot in other letters is the same slot and never a second dose', () => {
  const answers = answersOf({
    drugName: 'Metfor',
    drugType: 'Tablet',
    timings: ['Before Dinner', '', 'before dinner'],
    days: ['Monday', 'Friday'],
    shouldNotify: true,
    notificationTime: 'ON_TIME',
  });
  expect(answers).toMatchObject({
    timings: ['Before dinner'],
    daily: 'No',
    reminderTime: 'ON_TIME',
    drugForm: 'Tablet',
  });
});

test.each([
  ['IU', 'IU'],
  ['ML', 'ml'],
  [null, 'mg'],
])('an amount in %s is sent again in %s', (stored, unit) => {
  const answers = answersOf({ drugName: 'Cholecalciferol', drugMeasure: 60000, drugMeasureUnit: stored });
  expect(medicineEntry(answers, 'p1')).toMatchObject({ drugMeasure: '60000', drugMeasureUnit: unit });
});

test('a daily medicine without a reminder is sent with seven days and no reminder time', () => {
  const entry = medicineEntry({ ...told, reminderTime: 'ON_TIME' }, 'p1');
  expect(entry.days).toHaveLength(7);
  expect(entry).toMatchObject({ shouldNotify: false, notificationTime: '', drugMeasure: '500', createdBy: 'p1' });
});

const [breakfast, lunch, dinner] = ['After breakfast', 'After lunch', 'After dinner'] as const;
const days = (...list: string[]): Partial<MedicineAnswers> => ({ daily: 'No', days: list });

test.each<[string, Partial<MedicineAnswers>, Partial<MedicineAnswers>, Partial<MedicineAnswers>]>([
  ['a lowered dose stays', { amount: '250' }, { reminder: 'Yes', reminderTime: 'ON_TIME' }, { amount: '250' }],
  ['a stopped dose stays stopped', { timings: [breakfast] }, { timings: [lunch, dinner] }, { timings: [lunch] }],
  [
    'a dose that both move is taken once',
    { timings: [breakfast, lunch] },
    { timings: [breakfast, 'Before dinner'] },
    {},
  ],
  [
    'a new dose stays beside one that both have stopped',
    { timings: [breakfast, lunch] },
    { timings: [breakfast] },
    { timings: [breakfast, lunch] },
  ],
  [
    'a new dose stays beside one whose move got no answer',
    { timings: [breakfast, 'Before dinner', lunch] },
    { timings: [breakfast, 'Before dinner'] },
    { timings: [breakfast, 'Before dinner', lunch] },
  ],
  ['fewer days stay', days('Monday'), { amount: '750' }, days('Monday')],
  ['an amount takes its unit along', { amount: '1', unit: 'g' }, { amount: '750' }, { unit: 'mg' }],
])('%s when an older page is saved', (_case, theirs, own, kept) => {
  const opened = { ...told, timings: [breakfast, dinner] };
  expect(answersOnto({ ...opened, ...theirs }, opened, { ...opened, ...own })).toEqual({
    ...opened,
    ...own,
    ...kept,
  });
});
