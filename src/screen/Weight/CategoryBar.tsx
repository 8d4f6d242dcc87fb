/*
 * Draws a row of equally wide coloured segments with a marker above the place of the figure's
 * category, and the segment names below. `findIconName` supplies the marker's place, counted in
 * segments, and its colour. Screen readers get marker and bar as a single image described in
 * words, so the printed names are hidden from them.
 */
import { StyleSheet, View } from 'react-native';
import { useAppWindow } from '@/components/appWindow';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { colorSchemes } from '@/components/theme';
import { ATTENTION, findIconName } from '@/domain/weight/weighingFigures';
import type { WeighingFigure } from '@/domain/weight/weighingFigures';
import { AttentionMark, NEED_ATTENTION } from '@/shared/weight/AttentionMark';

/**
 * Serves as icon size, box width and, halved, as the shift that centres the marker.
 */
const MARKER = 28;

/** Shows on a coloured bar where a figure stands. */
export function CategoryBar({ name, value, units, category, segments }: WeighingFigure) {
  const { width } = useAppWindow();
  // The bar takes 90 percent of the window: at a width of 400 with 4 segments, each part is 90
  // wide. There has to be at least one segment, since the width is divided by their number.
  const part = (width * 0.9) / segments.length;
  // With parts of 90, a position of 1.5 gives a margin of 1.5 * 90 - 14 = 121, so the marker's
  // centre stands at 135, the middle of the second segment. Without a colour of its own the marker
  // is grey.
  const { position, colour = colorSchemes.greyBlack } = findIconName(segments, category);
  // The spoken label uses readable wording in place of the internal category value.
  const word = category === ATTENTION ? NEED_ATTENTION : category;
  return (
    <View style={[styles.bar, { width: part * segments.length }]}>
      <View accessible accessibilityRole="image" accessibilityLabel={`${name} ${value}${units}, ${word}`}>
        <View style={{ marginLeft: position * part - MARKER / 2, width: MARKER }}>
          <Icon name="map-marker" size={MARKER} colour={colour} />
        </View>
        <View style={styles.row}>
          {segments.map((segment) => (
            <View key={segment.label} style={{ width: part, height: 7, backgroundColor: segment.colour }} />
          ))}
        </View>
      </View>
      <View style={styles.row}>
        {segments.map(({ label }) => (
          <View key={label} style={[styles.label, { width: part }]}>
            <CustomText aria-hidden desc={label} p3 semibold center textColor={colorSchemes.greyBlack} />
            {label === 'NIA' && <AttentionMark />}
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * The fixed minimum height keeps the label row even whether or not a segment carries the attention
 * mark.
 */
const styles = StyleSheet.create({
  bar: { alignSelf: 'center', gap: 4 },
  row: { flexDirection: 'row' },
  label: { minHeight: 24, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 2 },
});
