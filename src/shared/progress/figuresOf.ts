import { format } from 'date-fns/format';
import type { Period } from '@/domain/chartAxes';
import { dayWindow, monthWindow, weekWindow, yearWindow } from '@/domain/dateWindows';

const windows = { DAILY: dayWindow, WEEKLY: weekWindow, MONTHLY: monthWindow, YEARLY: yearWindow };

/** Names whose figures of which period something holds: "asha@tavo.example/WEEKLY/2026-12-21". */
export const periodKey = (email: string, period: Period, date: Date) =>
  `${email}/${period}/${format(windows[period](date)[0], 'yyyy-MM-dd')}`;

/**
 * Figures in the store carry neither person nor date. This remembers whose and which period's
 * each record is, so that it never stands under another name or date.
 */
const keys = new WeakMap<object, string>();

export function rememberPeriod<Figures extends object>(figures: Figures, key: string): Figures {
  keys.set(figures, key);
  return figures;
}

/** The record if it was loaded for this person and period, else nothing. */
export const figuresOf = <Figures extends object>(figures: Figures | undefined, key: string) =>
  figures && keys.get(figures) === key ? figures : undefined;
