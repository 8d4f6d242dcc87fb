/*
 * Shows one day of weighings, or the body fat measured with them, on a day chart. The chosen tab
 * decides the readings, unit, goal, axis and coloured ground, so both views share one DayChart.
 * The tabs are offered only for readings from a device, and the bands with their legend only when
 * an age is known. The scroller comes from useDayScroll, which is given the weighings on either
 * tab.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DayChart } from '@/components/charts';
import { CustomText } from '@/components/CustomText';
import { TabRow } from '@/components/lists/TabRow';
import { colorSchemes } from '@/components/theme';
import { valueAxis } from '@/domain/readings/chartAxes';
import { chartSentence } from '@/domain/readings/chartSentence';
import {
  bodyFatYAxisvalues,
  getBodyFaTIdealPercentage,
  getBodyFatHighPercentage,
  getBodyFatLowPercentage,
  getBodyFatNIApercentage,
  getdynamicWeightYvalues,
} from '@/domain/readings/charts';
import { minToHrConverterInLabel } from '@/domain/time/clocks';
import { byTime } from '@/domain/day/goalCards';
import { SOURCE_DISPLAY_NAMES } from '@/domain/day/sources';
import type { Point } from '@/domain/readings/vitalSeries';
import { AttentionMark } from '@/shared/weight/AttentionMark';
import type { Subject } from './useSubject';
import { useDayScroll } from './useDayScroll';

type DayPoint = Point<number>;

interface WeightGraphComponentProps {
  /** The day as the reader says it. */
  title: string;
  weightgrapharray: readonly DayPoint[];
  bodyFatGraphArray: readonly DayPoint[];
  source: string;
  subject: Subject;
}

const tabs = ['Weight', 'Body Fat %'] as const;

/** The bands of body fat from the top down, each with the function that knows where it ends. */
const bands = [
  { name: 'NIA', endOf: getBodyFatNIApercentage, colour: 'rgb(255, 0, 0)', opacity: 0.1, dot: '#FF0000' },
  { name: 'HIGH', endOf: getBodyFatHighPercentage, colour: 'rgb(255, 122, 0)', opacity: 0.3, dot: '#FF7A00' },
  { name: 'IDEAL', endOf: getBodyFaTIdealPercentage, colour: 'rgb(49, 185, 112)', opacity: 0.2, dot: '#31B970' },
  { name: 'LOW', endOf: getBodyFatLowPercentage, colour: 'rgb(250, 255, 0)', opacity: 0.1, dot: '#FFE600' },
] as const;

/**
 * Taken once when the module loads, since the ticks depend on no reading. The second tick also
 * serves as the step of the axis, which relies on ticks that start at 0 and are evenly spaced.
 */
const fatTicks = bodyFatYAxisvalues();
/**
 * The top tick is both the upper end of the body fat axis and the height against which the bands
 * are scaled.
 */
const MOST_FAT = fatTicks.at(-1) ?? 0;

/** What the colours behind the body fat mean. */
function Legend() {
  // The list is copied before it is reversed, because reverse works in place and would turn round
  // the shared bands from which the chart's ground is built. The legend reads LOW, IDEAL, HIGH,
  // NIA.
  return (
    <View style={styles.legend}>
      {[...bands].reverse().map(({ name, dot }) => (
        <View key={name} style={styles.band}>
          <View style={[styles.dot, { backgroundColor: dot }]} />
          <CustomText desc={name} p3 bold textColor={colorSchemes.greyBlack} />
        </View>
      ))}
      <AttentionMark />
    </View>
  );
}

/** A day of weighings by the clock, or the body fat that scales have measured with them. */
export function WeightGraphComponent({
  title,
  weightgrapharray,
  bodyFatGraphArray,
  source,
  subject: { goals, hasGoal, usesPounds, sex, age },
}: WeightGraphComponentProps) {
  const { scroller, onScroll } = useDayScroll(weightgrapharray);
  const [tab, setTab] = useState<(typeof tabs)[number]>('Weight');
  // Any source that is neither empty nor the display name of manual entry counts as a device. The
  // comparison is with the displayed text, so the source must arrive in that form.
  const fromDevice = source !== '' && source !== SOURCE_DISPLAY_NAMES.manual;
  const showsFat = tab === 'Body Fat %';
  const knowsBands = showsFat && typeof age === 'number';
  const unit = showsFat ? '%' : usesPounds ? 'lb' : 'kg';
  const goal = !showsFat && hasGoal ? goals.WeightGoal : undefined;
  // A day without weighings shows nothing on either tab, even if body fat points were passed.
  const readings = weightgrapharray.length === 0 ? [] : byTime(showsFat ? bodyFatGraphArray : weightgrapharray);
  const measured = readings.map(({ y }) => y);

  // The weight axis runs from the first tick to the fourth, and the gap between the first two is
  // its step: ticks of 60, 70, 80 and 90 would give 60 to 90 in steps of 10. The defaults stand in
  // for ticks that a shorter list lacks.
  const [low = 0, second = 0, , high = 0] = getdynamicWeightYvalues(readings, goals.WeightGoal);
  const values = showsFat
    ? valueAxis([0, MOST_FAT], fatTicks[1] ?? 1, measured)
    : valueAxis([low, high], second - low, measured);
  // The bubble and the spoken reading share this text, so they can't disagree. A point's label
  // goes before its number: a y of 70 without a label, in kilograms, begins "70 kg, ".
  const tellingOf = ({ x, y, label }: DayPoint) =>
    showsFat
      ? `${label ?? y}% , ${minToHrConverterInLabel(x)}`
      : `${label ?? y} ${unit}, ${minToHrConverterInLabel(x)}`;

  // The end of a band comes as a percentage of the axis height and is turned into a value on the
  // axis: with a top of 60, an end of 50 percent becomes 30. parseFloat takes the leading number
  // of the text and ignores what follows it.
  return (
    <View style={styles.panel}>
      {fromDevice && <TabRow names={tabs} chosen={tab} onChoose={setTab} colour={colorSchemes.qvSangria} />}
      <DayChart
        label={chartSentence(
          `${showsFat ? 'Body fat' : 'Weight'}, ${title}`,
          unit,
          [{ points: readings }],
          goal === undefined ? undefined : String(goal),
        )}
        units={showsFat ? 'Units: %' : `Units : ${usesPounds ? 'lbs' : 'Kgs'}`}
        suffix={showsFat ? '%' : ''}
        values={values}
        readings={readings}
        points={readings}
        goal={goal}
        ground={
          knowsBands
            ? bands.map(({ endOf, colour, opacity }) => ({
                value: (Number.parseFloat(endOf(sex, age)) / 100) * MOST_FAT,
                colour,
                opacity,
              }))
            : undefined
        }
        boxColour={colorSchemes.qvSangria}
        scroller={scroller}
        onScroll={onScroll}
        sayReading={tellingOf}
      >
        {(reading) => <CustomText desc={tellingOf(reading)} p1 bold textColor={colorSchemes.white} />}
      </DayChart>
      <View style={styles.foot}>
        {source !== '' && <CustomText desc={`Source: ${source}`} p3 regular textColor={colorSchemes.black} />}
        {knowsBands && <Legend />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { gap: 8 },
  foot: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  legend: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  band: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  dot: { width: 10, height: 10, borderRadius: 5 },
});
