/*
 * Turns fixed lists of day offsets into cycle data relative to a given `today`, so the data stays
 * equally fresh whenever it is built. One function yields the periods, the other a map of daily
 * logs keyed by date. They share no code, but their offsets have to agree: 68, 39 and 10 days ago
 * begin a period in both.
 */
import type { PeriodDayLog } from '@/services/records';
import type { NotedCycles } from '../cycles';
import { daysLater } from '../days';

/** Three cycles; the running one is in its eleventh day. */
export const threeCycles = (today: string): NotedCycles => ({
  periods: [68, 39, 10].map((daysAgo) => ({ start: daysLater(today, -daysAgo), end: daysLater(today, 4 - daysAgo) })),
  cycleLength: 29,
  periodLasts: 5,
});

/**
 * Entries with a `bloodFlowType` have to fall inside a period of `threeCycles`: the one that
 * starts 39 days ago ends 35 days ago, which covers 39 and 38 here. An offset may occur just once,
 * since a later entry would replace the earlier one in the map.
 */
const noted: [daysAgo: number, log: PeriodDayLog][] = [
  [68, { bloodFlowType: 'MEDIUM', symptoms: { abdominalCramp: 'MODERATE', lowBackache: 'MILD' } }],
  [66, { bloodFlowType: 'HEAVY', symptoms: { fatigue: 'SEVERE' }, moods: { cranky: 'MILD' } }],
  [56, { intimacy: true, intimacyProtection: 'Protected', isProtected: true }],
  [53, { vaginalDischarge: ['EGG_WHITE'] }],
  [39, { bloodFlowType: 'LIGHT', moods: { emotional: 'MODERATE' } }],
  [38, { bloodFlowType: 'HEAVY', symptoms: { abdominalCramp: 'SEVERE', pelvicPain: 'MODERATE' }, feelings: 'Stayed in bed with a hot-water bottle.' }],
  [27, { intimacy: true, intimacyProtection: 'Unprotected', isProtected: false, medicines: true }],
  [20, { symptoms: { acne: 'MILD', cravings: 'MODERATE' } }],
  [10, { bloodFlowType: 'MEDIUM', symptoms: { abdominalCramp: 'MILD' } }],
  [8, { bloodFlowType: 'LIGHT', moods: { lazy: 'MILD' } }],
  [3, { intimacy: true, intimacyProtection: 'Protected', isProtected: true, moods: { others: 'Full of plans' } }],
  [
    1,
    {
      vaginalDischarge: ['STICKY', 'CREAMY'],
      intimacy: true,
      intimacyProtection: 'Protected',
      isProtected: true,
      symptoms: { bloating: 'MILD', breastTenderness: 'MILD', acne: 'MODERATE' },
      moods: { stressed: 'MODERATE', anxious: 'MILD' },
      medicines: true,
      feelings: 'A long day at work, and a long walk home along the lake that made up for it.',
    },
  ],
];

/** What a participant noted about a dozen days; today's isn't among them. */
export const notedDays = (participantId: string, today: string) =>
  new Map(
    noted.map(([daysAgo, log]) => {
      const selectedDate = daysLater(today, -daysAgo);
      // The spread copies only the top level, so nested objects such as `symptoms` are shared by
      // the maps of all calls.
      return [selectedDate, { id: `day-${selectedDate}`, participantId, partnerShortCode: 'QV', selectedDate, ...log }];
    }),
  );
