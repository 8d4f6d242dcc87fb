/*
 * Draws the chart of one health test over one period, with filter buttons above it and a source
 * line and goal cards below. Test, period, filter and loaded readings go to chartOf, and the
 * series, boxes, goal lines, cards and source are all read from its one result. The chosen filter
 * is not kept here: a press reports the name through onFilter, and the choice comes back as a prop
 * on the next render.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { PeriodChart } from '@/components/charts';
import { CustomText } from '@/components/CustomText';
import { colorSchemes } from '@/components/theme';
import { usePresentDay } from '@/components/useNow';
import { minuteAxis, periodAxis, valueAxis } from '@/domain/readings/chartAxes';
import type { Period } from '@/domain/readings/chartAxes';
import { chartSentence } from '@/domain/readings/chartSentence';
import { kpiMinuteconvert } from '@/domain/time/clocks';
import { periodText } from '@/domain/readings/periodChoice';
import { useAppDispatch } from '@/store';
import { HealthDataGoalCoachMark } from '@/store/actions';
import { GoalCards } from './GoalCard';
import { SeriesName } from './SeriesName';
import { ALL, chartOf } from './testCharts';
import type { ChartedTest } from './testCharts';
import type { Readings } from './useFigures';
import type { Subject } from './useSubject';

/**
 * Ticks in minutes since midnight, with the day's last minute added because the steps stop short
 * of it: 4 hours give 0, 240, 480, 720, 960, 1200 and 1439. The hours must divide 24, as a
 * fractional length is cut off: with 5 the tick at 1200 would be missing.
 */
const everyHours = (hours: number) => [...Array.from({ length: 24 / hours }, (_, place) => place * hours * 60), 1439];

/** What a point of the chart stands for. */
const pointOf = { DAILY: 'reading', WEEKLY: 'day', MONTHLY: 'day', YEARLY: 'month' } as const;

interface TestChartProps {
  test: ChartedTest;
  period: Period;
  date: Date;
  readings: Readings;
  subject: Subject;
  /** The kind of reading that is looked at alone. */
  filter?: string;
  onFilter: (name: string) => void;
}

/** What was measured in a period, with the kinds of readings to choose from. */
export function TestChart({ test, period, date, readings, subject, filter = ALL, onFilter }: TestChartProps) {
  const dispatch = useAppDispatch();
  const today = usePresentDay();
  const { goals, hasGoal, usesPounds } = subject;
  // Undefined keeps the goal line and its flag out of the chart.
  const weightGoal = hasGoal ? goals.WeightGoal : undefined;
  const chart = chartOf({ test, period, readings, filter, weightGoal, usesPounds });
  const isGlucose = test === 'Blood Sugar';
  const ofDay = period === 'DAILY';
  // The goals in words for the spoken sentence: the two ends of a range are joined by "to", the
  // separate goals of blood pressure by "and". A test without goals gives an empty text, which is
  // handed on as undefined.
  const goal = chart.goals.map(({ value }) => value).join(isGlucose || chart.range ? ' to ' : ' and ');

  // Filters need more than one kind to choose from, so only blood sugar and blood pressure show
  // them. A new test, period or period text changes the chart's key, and React then mounts a fresh
  // chart; a new filter is not part of the key and leaves the mounted one in place.
  return (
    <View style={styles.panel}>
      {chart.kindNames.length > 1 && (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.filters}>
          {[{ name: ALL, symbol: 'none' as const }, ...chart.kindNames].map(({ name, symbol }) => (
            <Pressable
              key={name}
              accessibilityRole="radio"
              aria-checked={name === filter}
              onPress={() => onFilter(name)}
              style={[styles.filter, name !== filter && styles.other]}
            >
              <SeriesName symbol={symbol} />
              <CustomText desc={name} p2 bold textColor={colorSchemes.black} />
            </Pressable>
          ))}
        </ScrollView>
      )}
      <PeriodChart
        // Each chart opens at its own newest reading.
        key={`${test} ${period} ${periodText(period, date)}`}
        label={chartSentence(
          `${test}, ${periodText(period, date)}`,
          chart.unit,
          chart.shown.map(({ name, points }) => ({ name: chart.shown.length > 1 ? name : undefined, points })),
          goal || undefined,
          pointOf[period],
        )}
        units={chart.units}
        time={ofDay ? minuteAxis(everyHours(isGlucose ? 2 : 4), kpiMinuteconvert) : periodAxis(period, date, today)}
        values={valueAxis(chart.least, chart.step, chart.values)}
        series={chart.series}
        boxes={chart.boxes}
        goals={chart.goals}
        band={chart.range}
        empty="No readings"
        onGoalRead={() => dispatch(HealthDataGoalCoachMark(false))}
        wide={period === 'MONTHLY' || (isGlucose && ofDay)}
      />
      <CustomText
        desc={chart.source && `Source: ${chart.source}`}
        p3
        regular
        textColor={colorSchemes.black}
        style={styles.source}
      />
      <GoalCards cards={chart.cards} units={chart.unit} ofDay={ofDay} />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { gap: 10 },
  filters: { gap: 6 },
  filter: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44, paddingHorizontal: 8 },
  other: { opacity: 0.5 },
  source: { textAlign: 'right' },
});
