/*
 * Lists the weighings of the shown participant under day headings. The loaded list goes through
 * historyRows, which yields day rows and weighing rows, and Row turns each into cells of text. A
 * row that has a comparison gets a button, which passes that comparison to open and so to the
 * details page. Loading, failure and an empty list are told apart by whether history has a value
 * yet.
 */
import { StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { IconButton } from '@/components/IconButton';
import { LoadNotice } from '@/components/LoadNotice';
import { LongList } from '@/components/lists/LongList';
import { ScreenHeader } from '@/components/ScreenHeader';
import { Waiting } from '@/components/Waiting';
import { colorSchemes } from '@/components/theme';
import { useLoaded } from '@/components/useLoaded';
import { numberIn } from '@/domain/basics/numbers';
import { timeText } from '@/domain/time/timeText';
import { typedPounds } from '@/domain/basics/units';
import { historyRows } from '@/domain/weight/weighingHistory';
import type { Comparison, HistoryRow } from '@/domain/weight/weighingHistory';
import { hasWeight, weightData } from '@/domain/weight/weighings';
import { useAppNavigation } from '@/routes';
import type { Weighing } from '@/services/records';
import { getHealthDataBasedonCount } from '@/services/requests/progress';
import { useAppSelector } from '@/store';
import { loadGoals, regionUnits, shownEmail, shownLifePlan } from '@/store/selectors';
import { ParticipantName } from '@/shared/participant/ParticipantName';

/**
 * The row style and LongList both use this number, so the height that the list reckons with is the
 * height that is drawn.
 */
const ROW_HEIGHT = 52;

/**
 * A time that yields no text is shown as a dash, so the cell is never empty.
 */
const dated = (time: Weighing['time'], pattern: string) => timeText(time, pattern) || '-';

/**
 * Kilograms are shown just as they were recorded; pounds are computed from the number in the
 * reading. A weighing without a weight gets a dash in either unit.
 */
function weightText(weighing: Weighing, inPounds: boolean) {
  if (!hasWeight(weighing)) return '-';
  return inPounds ? `${typedPounds(numberIn(weighing.reading))} lbs` : `${weighing.reading} kg`;
}

interface RowProps {
  row: HistoryRow;
  inPounds: boolean;
  onOpen: (comparison: Comparison) => void;
}

/**
 * A day has a single cell and a weighing has three. Cells share the width equally, so the three
 * line up with the heads "Date", "Time" and "Weight".
 */
function Row({ row, inPounds, onOpen }: RowProps) {
  const isDay = row.kind === 'day';
  const cells = isDay
    ? [dated(row.time, 'dd/MM')]
    : [dated(row.weighing.time, 'dd, MMM'), dated(row.weighing.time, 'hh:mm a'), weightText(row.weighing, inPounds)];
  // As a constant it stays narrowed inside the onPress callback. Rows without it get an empty box
  // of the button's size, which keeps the columns in place.
  const { opens } = row;
  return (
    <View style={[styles.row, isDay && styles.day]}>
      {cells.map((text, place) => (
        <CustomText
          key={place}
          desc={text}
          p1
          bold={isDay}
          regular={!isDay}
          textColor={colorSchemes.black}
          style={styles.cell}
        />
      ))}
      {opens ? (
        <IconButton
          icon="chevron-right"
          label={`Details of ${cells.join(', ')}`}
          onPress={() => onOpen(opens)}
          style={styles.open}
        />
      ) : (
        <View style={styles.open} />
      )}
    </View>
  );
}

/** All weighings by day, each with a way to its details. */
export default function WeightHistory() {
  const navigation = useAppNavigation();
  const email = useAppSelector(shownEmail);
  const plan = useAppSelector(shownLifePlan);
  const inPounds = useAppSelector((state) => regionUnits(state).isValidUSUser);
  const history = useLoaded(email, () => getHealthDataBasedonCount(email ?? '', 0, 'BODY_WEIGHT'), { onFocus: true });
  // Before the first answer this is an empty list, but the list is drawn only once there is a
  // value. "No Records Found" therefore can't show while the first load is still running.
  const rows = historyRows(history.value?.bodyWeightList ?? []);

  // The weighing goes along with the one before it and the weight goal, so the details page gets
  // its data ready-made. No screenFrom is passed, as this way doesn't come from a weighing.
  const open = ({ weighing, before }: Comparison) =>
    navigation.push('Details', {
      weightData: weightData(weighing, before, loadGoals(plan.lifePlanRequests).WeightGoal),
    });

  // During a reload the old rows stay, with the waiting sign added to them.
  return (
    <View style={styles.page}>
      <ScreenHeader title="History" below={<ParticipantName />} onBack={navigation.goBack} />
      <View style={[styles.row, styles.heads]}>
        {['Date', 'Time', 'Weight'].map((head) => (
          <CustomText key={head} desc={head} p1 bold textColor={colorSchemes.greyBlack} style={styles.cell} />
        ))}
        <View style={styles.open} />
      </View>
      <LoadNotice load={history} failure="The history couldn't be loaded." />
      {history.value && (
        <LongList
          items={rows}
          keyOf={({ key }) => key}
          renderRow={(row) => <Row row={row} inPounds={inPounds} onOpen={open} />}
          rowHeight={ROW_HEIGHT}
          empty="No Records Found"
        />
      )}
      {history.value && history.loading && <Waiting over />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colorSchemes.white },
  heads: { borderBottomWidth: 1 },
  row: {
    height: ROW_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 20,
    paddingRight: 8,
    borderColor: colorSchemes.lightBlack,
  },
  day: { borderTopWidth: 1, backgroundColor: colorSchemes.paleGrey },
  cell: { flex: 1 },
  open: { width: 48, height: 48 },
});
