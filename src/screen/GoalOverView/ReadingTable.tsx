import { format } from 'date-fns/format';
import { StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { colorSchemes } from '@/components/theme';
import { instantOf } from '@/domain/time/dateWindows';
import type { Reading } from '@/services/records';

const LEAST_ROWS = 6;

function Row({ cells, head = false }: { cells: readonly (string | number)[]; head?: boolean }) {
  return (
    <View style={[styles.row, head && styles.head]}>
      {cells.map((text, place) => (
        <View key={place} style={[styles.cell, place === 0 && styles.first]}>
          <CustomText desc={text} p2 semibold={head} regular={!head} center textColor={colorSchemes.black} />
        </View>
      ))}
    </View>
  );
}

function cellsOf({ time, reading }: Reading): (string | number)[] {
  const instant = instantOf(time);
  const when = Number.isNaN(instant) ? ['-', '-'] : [format(instant, 'do MMM'), format(instant, 'hh:mm aaa')];
  return [...when, reading ?? ''];
}

/** The readings of a year, for tests that are done a few times in it. */
export function ReadingTable({ unit, year, readings }: { unit: string; year: number; readings: readonly Reading[] }) {
  const rows = [...readings, ...Array.from({ length: Math.max(LEAST_ROWS - readings.length, 0) }, () => ({}))];
  return (
    <View style={styles.panel}>
      <CustomText desc={year} p1 bold center textColor={colorSchemes.black} />
      <CustomText desc={`Units: ${unit}`} p2 semibold center textColor={colorSchemes.black} />
      <View style={styles.table}>
        <Row head cells={['Date', 'Time', 'Reading']} />
        {rows.map((reading, place) => (
          <Row key={place} cells={cellsOf(reading)} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { gap: 10 },
  table: { overflow: 'hidden', borderWidth: 1, borderColor: colorSchemes.bannerwhite, borderRadius: 12 },
  row: { flexDirection: 'row', minHeight: 44, borderTopWidth: 1, borderColor: colorSchemes.bannerwhite },
  head: { borderTopWidth: 0, backgroundColor: '#f5f5f5' },
  cell: { flex: 1, justifyContent: 'center', borderLeftWidth: 1, borderColor: colorSchemes.bannerwhite },
  first: { borderLeftWidth: 0, backgroundColor: '#f5f5f5' },
});
