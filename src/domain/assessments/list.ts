import { twoDigits } from '../time/minutes';
import type { AssessmentListItem } from '../records/assessments';

/** Seconds as "5:00", from an hour on as "1:02:05". */
export function fancyTimeFormat(duration: number | null | undefined): string {
  const whole = Math.trunc(duration || 0);
  const [hours, minutes, seconds] = [Math.trunc(whole / 3600), Math.trunc(whole / 60) % 60, whole % 60];
  return hours > 0 ? `${hours}:${twoDigits(minutes)}:${twoDigits(seconds)}` : `${minutes}:${twoDigits(seconds)}`;
}

/** The part of an assessment's type that names it: between the first colon and the next, or all of it. */
export function assessmentName(type = ''): string {
  const parts = type.split(':');
  return (parts[1] ?? type).replaceAll('-', ' ');
}

const titles: Partial<Record<string, string>> = {
  IDRS: 'Diabetes Risk Assessment',
  Mental: 'Stress & Wellness Scale',
  Nutrition: 'Nutrition',
};

/** What a card of the list says. */
export function cardOf({ assessmentType }: AssessmentListItem) {
  const name = assessmentName(assessmentType);
  const title = titles[name];
  return { name, title: title ?? name, kind: title ? ('mental' as const) : ('physical' as const) };
}

export type CardButton = 'Take the Assessment' | 'Retake' | 'Continue' | 'See Result';

/** What can be done next with an assessment, by the state of its card. */
export const cardButtons: readonly (readonly CardButton[])[] = [
  ['Take the Assessment'],
  ['Retake', 'See Result'],
  ['Continue'],
  ['Continue', 'See Result'],
];

/** The state of a card: never taken, finished, begun, or begun anew. */
export function getBtnStatus({ isValidContinue, isFirstTime }: AssessmentListItem): 0 | 1 | 2 | 3 {
  if (typeof isValidContinue !== 'boolean' || typeof isFirstTime !== 'boolean') return 0;
  if (isValidContinue) return isFirstTime ? 2 : 3;
  return isFirstTime ? 0 : 1;
}
