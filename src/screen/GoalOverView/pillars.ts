/*
 * Turns a day's summary into five scores, in a fixed order, each with the texts, colours and event
 * name that go with it. Sleep, nutrition and fitness carry a measured value on a scale of their
 * own, while medication and self-testing share a helper that puts their percentage on a scale from
 * 0 to 100.
 */
import type { IconName } from '@/components/Icon';
import type { DaySummary } from '@/domain/day/daySummary';
import { pentagonconvertMinutesToHours } from '@/domain/time/minutes';

/** The five pillars of the programme, as badge and as card. */
export interface PillarScore {
  name: string;
  icon: IconName;
  /**
   * Passed on as the summary gives it, fraction included; only the checks for data and some values
   * use a truncated form.
   */
  percent: number;
  subtitle: string;
  event: string;
  /** The section of the end-of-day summary. */
  section: 'Sleep' | 'Nutrition' | 'Fitness' | 'Medication' | 'SelfTest';
  /**
   * The ends of the scale, in the pillar's own unit: hours, calories, steps or percent. The goal
   * and the value are in the same unit.
   */
  range: readonly [number, number];
  base: number;
  goal: number;
  /** The average; the mark on the scale stands at 0 without data. None where nothing was due. */
  value: number | undefined;
  hasData: boolean;
  isPercent?: boolean;
  source: string;
  colour: string;
  paleColour: string;
  ground: readonly [string, string];
}

/**
 * Named as the source of medication and self-testing whenever their truncated percentage is not 0.
 */
const MANUAL = 'Manual';

export function pillarsOf(summary: DaySummary): PillarScore[] {
  const { SleepPercentage, DietPercentage, FitnessPercentage, MedicationPercentage, SelfTestPercentage } = summary;
  // The number due decides whether there is a value, the percentage whether there is data. Nothing
  // due gives undefined; 3 due at 0 percent give a value of 0, no data and an empty source.
  // Truncation turns 66.7 into 66, and 0.9 into 0, which counts as no data.
  const marks = (percent: number, due: number) => ({
    percent,
    range: [0, 100] as const,
    base: 60,
    goal: 100,
    value: due === 0 ? undefined : Math.trunc(percent),
    hasData: Math.trunc(percent) !== 0,
    isPercent: true,
    source: Math.trunc(percent) === 0 ? '' : MANUAL,
  });
  // Sleep is judged by its truncated score, so 0.9 percent counts as no data and blanks the
  // source, though the hours are still passed on. Food is judged by the calories eaten, not by its
  // score.
  const hasSleep = Math.trunc(SleepPercentage) !== 0;
  const hasFood = summary.consumedDietCal !== 0;
  return [
    {
      name: 'Sleep',
      icon: 'sleep',
      percent: SleepPercentage,
      subtitle: 'Avg Hours Slept',
      event: 'Goal_Overview_Sleep_Edit_Clicked',
      section: 'Sleep',
      range: [4, 8],
      base: 5,
      goal: 7,
      value: Number(pentagonconvertMinutesToHours(summary.AvgHoursSleptinMin)),
      hasData: hasSleep,
      source: hasSleep ? summary.sleepSource : '',
      colour: '#29bfff',
      paleColour: 'rgba(41,191,255,0.34)',
      ground: ['#f0fafd', '#dbf0fb'],
    },
    {
      name: 'Nutrition',
      icon: 'food-apple-outline',
      percent: DietPercentage,
      subtitle: 'Avg Calories consumed',
      event: 'Goal_Overview_Nutrition_Edit_Clicked',
      section: 'Nutrition',
      range: [1500, 3000],
      base: 2400,
      goal: summary.DietCalGoals,
      value: summary.consumedDietCal,
      hasData: hasFood,
      source: hasFood ? summary.calSource : '',
      colour: '#9e7efd',
      paleColour: 'rgba(158,126,253,0.34)',
      ground: ['#f8f6ff', '#ece5ff'],
    },
    {
      name: 'Fitness',
      icon: 'run',
      percent: FitnessPercentage,
      subtitle: 'Avg Steps walked',
      event: 'Goal_Overview_Fitness_Edit_Clicked',
      section: 'Fitness',
      range: [2000, 10_000],
      base: 2400,
      goal: summary.StepGoals,
      value: summary.StepsWalked,
      hasData: summary.StepsWalked !== 0,
      source: Math.trunc(summary.StepsWalked) > 0 ? summary.stepsSource : '',
      colour: '#535bff',
      paleColour: 'rgba(83,91,255,0.34)',
      ground: ['#f3f4ff', '#e1e3ff'],
    },
    {
      name: 'Medication Adherence',
      icon: 'pill',
      subtitle: 'Avg Medicine Intake',
      event: 'Goal_Overview_Medication_Edit_Clicked',
      section: 'Medication',
      ...marks(MedicationPercentage, summary.MedicationLength),
      colour: '#ffa600',
      paleColour: 'rgba(255,166,0,0.34)',
      ground: ['#fffaf0', '#fdefd3'],
    },
    {
      name: 'Self-Awareness',
      icon: 'test-tube',
      subtitle: 'Avg Self Testing',
      event: 'Goal_Overview_SelfAwarenss_Edit_Clicked',
      section: 'SelfTest',
      ...marks(SelfTestPercentage, summary.SelfTestLength),
      colour: '#ff8b3e',
      paleColour: 'rgba(255,139,62,0.34)',
      ground: ['#fff6f0', '#fde6d8'],
    },
  ];
}
