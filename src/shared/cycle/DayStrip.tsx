import { addDays } from 'date-fns/addDays';
import { format } from 'date-fns/format';
import { memo, useRef, useState } from 'react';
import { FlatList, Pressable, StyleSheet, View } from 'react-native';
import { useAppWindow } from '@/components/appWindow';
import { CustomText } from '@/components/CustomText';
import { useMouseDragging } from '@/components/handScrolling';
import { dayClasses, getDaysDiffDays, isoDate } from '@/domain/cycle/cycles';
import { useKeptPlace } from '@/components/lists/useKeptPlace';
import type { DayFacts } from '@/domain/cycle/cycles';
import { instantOf } from '@/domain/time/dateWindows';
import { spokenRoles } from '@/platform/spokenRoles';
import { Colors } from './colours';
import { DayCard, meaningOf } from './DayCard';

interface DayCellProps {
  day: string;
  /** As one text, so that a cell is drawn again only when it changes. */
  classes: string;
  /** Without it the cell takes its share of the row. */
  width?: number;
  onSelectDate: (day: string) => void;
}

const DayCell = memo(function DayCell({ day, classes, width, onSelectDate }: DayCellProps) {
  const date = instantOf(day);
  const names = classes.split(' ');
  const meaning = meaningOf(names);
  const onPink = names.includes('period') ? Colors.black : undefined;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${format(date, 'EEEE, d MMMM yyyy')}${meaning && `, ${meaning}`}`}
      {...spokenRoles.chosen(names.includes('selected'))}
      onPress={() => onSelectDate(day)}
      style={width === undefined ? styles.share : [styles.cell, { width }]}
    >
      <DayCard classes={names} style={styles.card}>
        <CustomText desc={format(date, 'EEE')} p2 semibold numberOfLines={1} textColor={onPink ?? Colors.shutleGray} />
        <CustomText desc={format(date, 'MMM')} p3 semibold numberOfLines={1} textColor={onPink ?? Colors.shutleGray} />
        <CustomText desc={format(date, 'd')} h5 bold textColor={onPink ?? Colors.shutleGray} />
      </DayCard>
    </Pressable>
  );
});

interface DayStripProps extends Omit<DayFacts, 'today'> {
  onSelectDate: (day: string) => void;
  /** Built anew for another one: give it as the key, too. */
  today: string;
  /** How many days stand on each side of today, where the selected one lies no further. */
  noOfDays: number;
}

const MARGIN = 5;
/** So many on each side of today find room without scrolling. */
const IN_VIEW = 3;

/** Days around today in a row, with what each of them is in the cycle. A long row opens at the selected day. */
export function DayStrip({ onSelectDate, noOfDays, ...facts }: DayStripProps) {
  const { width } = useAppWindow();
  const list = useRef<FlatList<string>>(null);
  const cellWidth = width / 9;
  const step = cellWidth + 2 * MARGIN;
  useMouseDragging(list);
  const scrolls = noOfDays > IN_VIEW;
  const [{ days, opensAt }] = useState(() => {
    const away = getDaysDiffDays(facts.today, facts.selectedDate);
    const reach = scrolls ? Math.max(noOfDays, Math.abs(away) + IN_VIEW) : noOfDays;
    const first = addDays(instantOf(facts.today), -reach);
    return {
      days: Array.from({ length: 2 * reach + 1 }, (_, place) => isoDate(addDays(first, place))),
      opensAt: reach + away - IN_VIEW,
    };
  });
  const keepPlace = useKeptPlace(list, step, opensAt);
  const cell = (day: string, cellWidth?: number) => (
    <DayCell
      key={day}
      day={day}
      classes={dayClasses(day, facts).join(' ')}
      width={cellWidth}
      onSelectDate={onSelectDate}
    />
  );
  if (!scrolls) return <View style={styles.row}>{days.map((day) => cell(day))}</View>;

  return (
    <FlatList
      ref={list}
      horizontal
      data={days}
      keyExtractor={(day) => day}
      renderItem={({ item }) => cell(item, cellWidth)}
      getItemLayout={(_, index) => ({ index, length: step, offset: step * index })}
      initialScrollIndex={opensAt}
      onScroll={keepPlace}
      scrollEventThrottle={32}
      initialNumToRender={2 * IN_VIEW + 2}
      windowSize={11}
      showsHorizontalScrollIndicator={false}
      style={styles.list}
    />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 4 },
  share: { flex: 1 },
  list: { flexGrow: 0, paddingTop: 4 },
  cell: { marginHorizontal: MARGIN, paddingVertical: 4 },
  card: { borderRadius: 10, paddingTop: 3, paddingBottom: 8 },
});
