import type { DayMedication } from './records/medication';

/** The questions about one medicine, in the order they are asked. */
export const questions = [
  'DrugName',
  'DosageAmount',
  'MedicationTime',
  'MedicationEveryDay',
  'MedicationWeekDays',
  'MedicationReminder',
  'ReminderOption',
  'AddAnother',
] as const;

export type Question = (typeof questions)[number];
export type YesNo = 'Yes' | 'No';

export const slots = [
  'On empty stomach',
  'Before breakfast',
  'After breakfast',
  'Before lunch',
  'After lunch',
  'Before dinner',
  'After dinner',
] as const;

export const weekdays = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'] as const;

const everyDay = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'];

export const reminderTimes = { ON_TIME: 'On Time', TEN_MINUTES_BEFORE: 'Ten Minutes Before' } as const;
export type ReminderTime = keyof typeof reminderTimes;

export interface MedicineAnswers {
  drugName: string;
  drugForm: string;
  amount: string;
  unit: 'mg' | 'ml';
  timings: string[];
  daily?: YesNo;
  days: string[];
  reminder?: YesNo;
  reminderTime?: ReminderTime;
  another?: YesNo;
}

export const noAnswers: MedicineAnswers = { drugName: '', drugForm: '', amount: '', unit: 'mg', timings: [], days: [] };

/** Whether a question is asked at all, given the answers so far. */
function applies(question: Question, answers: MedicineAnswers, editing: boolean): boolean {
  if (question === 'MedicationWeekDays') return answers.daily === 'No';
  if (question === 'ReminderOption') return answers.reminder === 'Yes';
  return question !== 'AddAnother' || !editing;
}

export function isAnswered(question: Question, answers: MedicineAnswers): boolean {
  switch (question) {
    case 'DrugName':
      return answers.drugName !== '';
    case 'DosageAmount':
      return answers.amount.trim() !== '';
    case 'MedicationTime':
      return answers.timings.length > 0;
    case 'MedicationEveryDay':
      return answers.daily !== undefined;
    case 'MedicationWeekDays':
      return answers.days.length > 0;
    case 'MedicationReminder':
      return answers.reminder !== undefined;
    case 'ReminderOption':
      return answers.reminderTime !== undefined;
    case 'AddAnother':
      return answers.another !== undefined;
  }
}

/** The questions of this medicine in their order. */
export const questionsFor = (answers: MedicineAnswers, editing: boolean) =>
  questions.filter((question) => applies(question, answers, editing));

/** The first question without an answer; nothing when all are answered. */
export const nextQuestion = (answers: MedicineAnswers, editing: boolean) =>
  questionsFor(answers, editing).find((question) => !isAnswered(question, answers));

/** How much of the medicine is told, in percent of a full ring. */
export function toldPercent(answers: MedicineAnswers, editing: boolean, open: Question | undefined): number {
  const asked = questionsFor(answers, editing);
  const told = asked.filter((question) => question !== open && isAnswered(question, answers));
  return (told.length / asked.length) * 100;
}

/** The stored slots as this app writes them: other letter cases are the same slot, and none counts twice. */
function knownSlots(timings: readonly string[]): string[] {
  const listed = timings
    .filter((timing) => timing.trim() !== '')
    .map((timing) => slots.find((slot) => slot.toLowerCase() === timing.trim().toLowerCase()) ?? timing);
  return [...new Set(listed)];
}

/** The answers that an entry of the day's list stands for. */
export function answersOf(entry: DayMedication): MedicineAnswers {
  const days = entry.days ?? [];
  return {
    drugName: entry.drugName ?? '',
    drugForm: entry.drugType ?? '',
    amount: String(entry.drugMeasure ?? ''),
    unit: entry.drugMeasureUnit === 'ml' ? 'ml' : 'mg',
    timings: knownSlots(entry.timings ?? []),
    daily: new Set(days).size === 7 ? 'Yes' : 'No',
    days,
    reminder: entry.shouldNotify ? 'Yes' : 'No',
    reminderTime:
      entry.shouldNotify && entry.notificationTime && entry.notificationTime in reminderTimes
        ? (entry.notificationTime as ReminderTime)
        : undefined,
  };
}

/** Adds a text to a list, or takes it out if it is there. */
export const toggled = (list: readonly string[], text: string) =>
  list.includes(text) ? list.filter((one) => one !== text) : [...list, text];

/** What the server is told about a medicine. */
export function medicineEntry(answers: MedicineAnswers, signedInId: string | undefined) {
  return {
    drugName: answers.drugName,
    timings: answers.timings,
    drugForm: answers.drugForm,
    days: answers.daily === 'Yes' ? everyDay : answers.days,
    shouldNotify: answers.reminder === 'Yes',
    notificationTime: answers.reminder === 'Yes' ? (answers.reminderTime ?? '') : '',
    dosage: answers.amount,
    drugMeasure: answers.amount,
    drugMeasureUnit: answers.unit,
    createdBy: signedInId,
    updatedBy: signedInId,
  };
}
