/*
 * Shows one weighing from the route parameters: a ring with the weight, boxes for the difference,
 * the previous weight and the goal, and a list of figures that open on a press. The route brings
 * the weights, while the store supplies the goal, the unit and the theme colour. Weights are
 * compared in kilograms and converted for display only. The list, its rows and the scroll view are
 * linked through `useOpenedInView`, which learns where the opened row stands.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { ButtonRow } from '@/components/ButtonRow';
import { CustomText } from '@/components/CustomText';
import { ScreenHeader } from '@/components/ScreenHeader';
import { useOpenedInView } from '@/components/lists/useOpenedInView';
import { cardShadow, colorSchemes, themeColour } from '@/components/theme';
import { useOnFocus } from '@/components/useOnFocus';
import { toTenth } from '@/domain/basics/numbers';
import { goalFigures } from '@/domain/day/planGoals';
import { instantOf } from '@/domain/time/dateWindows';
import { timeText } from '@/domain/time/timeText';
import { roundWeightTotLB } from '@/domain/basics/units';
import { ATTENTION, findColorAndCategoryOfWeight, weighingFigures } from '@/domain/weight/weighingFigures';
import { findWeightDifference } from '@/domain/weight/weighings';
import type { WeightData } from '@/domain/weight/weighings';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { useAppSelector } from '@/store';
import { isCoach, isIndigoEdition, loadGoals, regionUnits, shownLifePlan } from '@/store/selectors';
import { ParticipantName } from '@/shared/participant/ParticipantName';
import { AttentionMark } from '@/shared/weight/AttentionMark';
import { FigureRow } from './FigureRow';

const RING = 170;

/**
 * Puts a dash where `timeText` yields no text.
 */
const dated = (time: string | number | undefined, pattern: string) => timeText(time, pattern) || '-';

interface BoxProps {
  value: string;
  caption: string;
  colour?: string;
}

/**
 * `accessible` merges both texts into one element, read caption first, such as "Difference -0.7
 * kg". The test finds the box by this label, so its wording has to stay in step.
 */
const Box = ({ value, caption, colour = colorSchemes.black }: BoxProps) => (
  <View accessible accessibilityLabel={`${caption} ${value}`} style={styles.box}>
    <CustomText desc={value} h5 bold center numberOfLines={1} adjustfont textColor={colour} />
    <CustomText desc={caption} p3 regular center textColor={colorSchemes.greyBlack} />
  </View>
);

/** One weighing: its weight beside the one before and the goal, and all else that was measured. */
export default function WeighingDetails() {
  // Without a weighing only the header and a way back are drawn, so `Weighed` can rely on having
  // its data.
  const { weightData } = useRouteParameters('Details');
  const navigation = useAppNavigation();
  return (
    <View style={styles.page}>
      <DetailsHeader />
      {weightData ? (
        <Weighed weightData={weightData} />
      ) : (
        <Button label="Go Back" kind="link" onPress={navigation.goBack} />
      )}
    </View>
  );
}

/**
 * Coming from 'devices', the back button resets the navigation to 'Life' instead of returning to
 * the page where the weighing was made. From elsewhere it goes back one step.
 */
function DetailsHeader() {
  const navigation = useAppNavigation();
  const { screenFrom } = useRouteParameters('Details');
  const leave = () => (screenFrom === 'devices' ? navigation.resetTo('Life') : navigation.goBack());
  return <ScreenHeader title="Details" below={<ParticipantName />} onBack={leave} />;
}

/**
 * A previous weight or time of '-' means that there is none, so the boxes compare with '-' before
 * they convert or format anything.
 */
function Weighed({ weightData }: { weightData: WeightData }) {
  const { currentWeightValue, preivousWeightValue, preivousWeightValueTime, time, latestBodyMetricsObj } = weightData;
  const navigation = useAppNavigation();
  const coach = useAppSelector(isCoach);
  const regimes = useAppSelector(shownLifePlan).lifePlanRequests;
  const inPounds = useAppSelector((state) => regionUnits(state).isValidUSUser);
  const colour = themeColour(useAppSelector(isIndigoEdition));
  // Holds the name of the open figure. Being a single value, it lets one row at most stand open,
  // and opening another closes the first.
  const [open, setOpen] = useState<string>();
  // Coming back to this page finds the rows closed.
  useOnFocus(() => setOpen(undefined));
  // A row reports its place relative to the list, not to the page. That is why the list's own
  // layout goes to the hook too, besides the scroll view's ref and events.
  const { page, pageEvents, onListLayout, bringIntoView } = useOpenedInView();

  // Without the participant's plan a coach would read the goal of nobody.
  const goal = coach && !regimes ? undefined : loadGoals(regimes, inPounds).WeightGoal;
  // `goal` is in the displayed unit and here only tells whether there is a goal at all; the figure
  // that is compared comes from `goalFigures`. Passing `goal` itself would mix units for users of
  // pounds.
  const { diff, color } = findWeightDifference({
    preivousWeightValue,
    currentWeightValue,
    // Whole pounds would put the goal beside the kilograms that somebody has reached.
    targetWeight: goal && goalFigures(regimes).WeightGoal,
  });
  const unit = inPounds ? 'lbs' : 'kg';
  const inUnit = (weight: string | number) => (inPounds ? roundWeightTotLB(Number(weight)) : weight);
  // The difference is taken in kilograms and converted afterwards, so in pounds it need not equal
  // the gap between the two rounded weights on screen. If `diff` is '-', this holds no usable
  // number, and the box below shows the dash instead.
  const change = inPounds ? `${roundWeightTotLB(Number(diff))}` : toTenth(Number(diff));
  // May be absent: the ring then turns transparent but keeps its border width, so the layout
  // doesn't shift, and the category line is left out.
  const { weightCategory } = latestBodyMetricsObj;

  // The graph opens at the time of the weighing, or at the present moment if that time yields no
  // usable instant. `push` adds a new page even where one of that name is already in the stack.
  // For the rows, the figure's name is both the key and the mark of the open one, so names must be
  // unique within a weighing; pressing the open row closes it.
  return (
    <ScrollView ref={page} {...pageEvents} contentContainerStyle={styles.content}>
      <View style={[styles.ring, { borderColor: findColorAndCategoryOfWeight(weightCategory) ?? 'transparent' }]}>
        <CustomText desc={inUnit(currentWeightValue)} h2 bold textColor={colorSchemes.black} />
        <CustomText desc={unit} p1 regular textColor={colorSchemes.greyBlack} />
        {weightCategory && (
          <View style={styles.category}>
            <CustomText desc={weightCategory} p1 bold numberOfLines={1} adjustfont textColor={colorSchemes.black} />
            {weightCategory === ATTENTION && <AttentionMark />}
          </View>
        )}
      </View>
      <View style={styles.row}>
        <Box value={diff === '-' ? '-' : `${change} ${unit}`} caption="Difference" colour={color} />
        <Box
          value={preivousWeightValue === '-' ? '-' : `${inUnit(preivousWeightValue)} ${unit}`}
          caption={preivousWeightValueTime === '-' ? 'Last Seen' : dated(preivousWeightValueTime, 'dd/MM hh:mm aaa')}
        />
        <Box value={goal === undefined ? '-' : `${goal} ${unit}`} caption="Target weight" />
      </View>
      <ButtonRow style={styles.buttons}>
        <Button
          label="See Graph"
          kind="outlined"
          colour={colour}
          onPress={() =>
            navigation.push('GoalOverView', {
              screenName: 'Details',
              testName: 'weight',
              date: new Date(instantOf(time) || Date.now()),
              ...(coach && { patientLifePlanRequests: regimes }),
            })
          }
        />
        <Button
          label="History"
          kind="outlined"
          colour={colour}
          onPress={() => navigation.push('History', { date: new Date(), type: '' })}
        />
      </ButtonRow>
      <CustomText
        desc={dated(time, "dd-MM-yyyy  '|'  hh:mm aaa")}
        p1
        semibold
        center
        textColor={colorSchemes.greyBlack}
      />
      <View onLayout={onListLayout} style={styles.figures}>
        {weighingFigures(weightData, inPounds).map((figure) => (
          <FigureRow
            key={figure.name}
            figure={figure}
            isOpen={open === figure.name}
            onPress={() => setOpen(open === figure.name ? undefined : figure.name)}
            onOpened={bringIntoView}
          />
        ))}
      </View>
    </ScrollView>
  );
}

/**
 * The ring is a circle because its radius is half its side, 85 of 170. Rows draw only their top
 * border, so `figures` adds the line that closes the list at the bottom.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colorSchemes.white },
  content: { gap: 18, paddingTop: 22, paddingBottom: 32 },
  ring: {
    width: RING,
    height: RING,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 10,
    borderRadius: RING / 2,
  },
  category: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  row: { flexDirection: 'row', gap: 10, paddingHorizontal: 16 },
  box: {
    flex: 1,
    minHeight: 72,
    justifyContent: 'center',
    gap: 4,
    padding: 6,
    borderRadius: 14,
    backgroundColor: colorSchemes.white,
    ...cardShadow,
  },
  buttons: { paddingHorizontal: 16 },
  figures: { borderBottomWidth: 1, borderColor: colorSchemes.lightBlack },
});
