import { format } from 'date-fns/format';
import type { Period } from '@/domain/readings/chartAxes';
import { dayWindow, monthWindow, weekWindow, yearWindow } from '@/domain/time/dateWindows';

const windows = { DAILY: dayWindow, WEEKLY: weekWindow, MONTHLY: monthWindow, YEARLY: yearWindow };

/** Names whose figures of which period something holds: "asha@tavo.example/WEEKLY/2026-12-21". */
export const periodKey = (email: string, period: Period, date: Date) =>
  `${email}/${period}/${format(windows[period](date)[0], 'yyyy-MM-dd')}`;

/** Figures that say whose and which period's they are, so that they never stand under another name or date. */
type Named<Figures> = Figures & { periodKey?: string };

export const rememberPeriod = <Figures extends object>(figures: Figures, key: string): Named<Figures> => ({
  ...figures,
  periodKey: key,
});

/** The record if it was loaded for this person and period, else nothing. */
export const figuresOf = <Figures extends object>(figures: Named<Figures> | undefined, key: string) =>
  figures?.periodKey === key ? figures : undefined;
