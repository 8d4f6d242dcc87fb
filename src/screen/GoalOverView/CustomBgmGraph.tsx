import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { DayChart } from '@/components/charts';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { IconButton } from '@/components/IconButton';
import { colorSchemes } from '@/components/theme';
import { valueAxis } from '@/domain/readings/chartAxes';
import { chartSentence } from '@/domain/readings/chartSentence';
import type { GlucoseChartPoint } from '@/domain/readings/charts';
import { minToHrConverterInLabel } from '@/domain/time/clocks';
import { byTime } from '@/domain/day/goalCards';
import { DayPartTabs } from './DayPartTabs';
import { FoodLibraryModal } from './FoodLibraryModal';
import { hasPhoto, mealMarks, mealsOf } from './meals';
import { useDayScroll } from './useDayScroll';

interface CustomBgmGraphProps {
  /** The day as the reader says it. */
  title: string;
  grapharray: readonly GlucoseChartPoint[];
  /** Draws a plus mark in the box of a chosen reading. */
  onLogFood?: () => void;
}

/** Low values in yellow, high ones in red, the good ones between on white. */
const ground = [
  { value: 320, colour: '#FDCBCB', opacity: 0.25 },
  { value: 192, colour: '#FDCBCB', opacity: 0.25 },
  { value: 176, colour: '#FDCBCB', opacity: 0 },
  { value: 80, colour: '#FFFCDE', opacity: 0 },
  { value: 64, colour: '#FFFCDE', opacity: 1 },
  { value: 0, colour: '#FFFCDE', opacity: 1 },
];

const MARK = 36;

/** A day of glucose from a sensor, with what was eaten. */
export function CustomBgmGraph({ title, grapharray, onLogFood }: CustomBgmGraphProps) {
  const { scroller, part, goTo, onScroll } = useDayScroll(grapharray);
  const [opened, setOpened] = useState<GlucoseChartPoint>();
  const points = byTime(grapharray);
  const measured = points.filter(({ typeOfvalue }) => typeOfvalue === undefined);
  const newest = measured.at(-1);
  const meals = mealMarks(points);

  return (
    <View style={styles.card}>
      <DayPartTabs chosen={part} onChoose={goTo} />
      <DayChart
        label={chartSentence(`Blood Sugar, ${title}`, 'mg/dL', [{ points: measured }], '70 to 180')}
        units="Units: mg/dL"
        values={valueAxis(
          [0, 320],
          80,
          points.map(({ y }) => y),
        )}
        readings={points}
        line={points.filter(({ typeOfvalue }) => typeOfvalue === undefined || typeOfvalue === 'slopeY')}
        points={newest ? [newest] : []}
        ground={ground}
        boxColour={colorSchemes.appThemeblue}
        scroller={scroller}
        onScroll={onScroll}
        sayReading={({ x, y, foodItems }) =>
          `${y} mg/dL, ${minToHrConverterInLabel(x)}${foodItems.length > 0 ? `, ${mealsOf(foodItems)}` : ''}`
        }
        over={({ x, y }) =>
          meals.map((point) => (
            <Pressable
              key={point.x}
              accessibilityRole="button"
              accessibilityLabel={`${mealsOf(point.foodItems)} at ${minToHrConverterInLabel(point.x)}`}
              onPress={() => setOpened(point)}
              style={[styles.meal, { left: x(point.x) - MARK / 2, top: y(point.y) - MARK / 2 }]}
            >
              <View style={[styles.mealMark, hasPhoto(point.foodItems) && styles.photo]}>
                <Icon name={hasPhoto(point.foodItems) ? 'camera' : 'food'} size={14} colour={colorSchemes.white} />
              </View>
            </Pressable>
          ))
        }
      >
        {({ x, y }) => (
          <>
            <CustomText desc={minToHrConverterInLabel(x).slice(0, 5)} h5 bold textColor={colorSchemes.white} />
            <CustomText
              desc={minToHrConverterInLabel(x).slice(5).toLowerCase()}
              p3
              semibold
              textColor={colorSchemes.white}
            />
            <View style={styles.divider} />
            <CustomText desc={y} h5 bold textColor={colorSchemes.white} />
            <CustomText desc="mg/dL" p3 semibold textColor={colorSchemes.white} />
            {onLogFood && (
              <IconButton
                icon="plus-circle-outline"
                label="Log food"
                size={26}
                colour={colorSchemes.white}
                onPress={onLogFood}
                style={styles.plus}
              />
            )}
          </>
        )}
      </DayChart>
      <FoodLibraryModal
        showfoodLibraryModal={opened !== undefined}
        handleFoodViewModal={() => setOpened(undefined)}
        data={opened?.foodItems ?? []}
        value={opened?.y}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10, borderRadius: 14, backgroundColor: colorSchemes.white },
  plus: { width: 36 },
  divider: { width: 1, height: 24, backgroundColor: colorSchemes.white },
  meal: { position: 'absolute', width: MARK, height: MARK, alignItems: 'center', justifyContent: 'center' },
  mealMark: {
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: colorSchemes.white,
    backgroundColor: colorSchemes.orangeishTwo,
  },
  photo: { borderColor: colorSchemes.appThemeblue },
});
