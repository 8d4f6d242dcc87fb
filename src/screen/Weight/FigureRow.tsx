/*
 * Draws a pressable line with a figure's name and value, and below it the details while the row is
 * open. The row keeps no state of its own: the parent decides through `isOpen` and hears of
 * presses through `onPress`. Once an open row is laid out, it reports its place so that the parent
 * can react to it.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import type { LayoutRectangle } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { colorSchemes } from '@/components/theme';
import type { WeighingFigure } from '@/domain/weight/weighingFigures';
import { CategoryBar } from './CategoryBar';

interface FigureRowProps {
  figure: WeighingFigure;
  isOpen: boolean;
  onPress: () => void;
  /** Called with the row's place in its list once it stands there open. */
  onOpened: (place: LayoutRectangle) => void;
}

/** One figure of a weighing; open, it says what it means and how it is judged. */
export function FigureRow({ figure, isOpen, onPress, onOpened }: FigureRowProps) {
  const { name, value, units, category, segments, description } = figure;
  // Opening makes the row taller, which triggers a new layout; closed rows are laid out too, but
  // `isOpen` keeps them from reporting. The padding of the details adds height even if there is
  // neither a bar nor a description to show. The reported place is relative to the parent view,
  // not to the screen.
  return (
    <View onLayout={({ nativeEvent }) => isOpen && onOpened(nativeEvent.layout)} style={styles.figure}>
      <Pressable
        nativeID={isOpen ? `${name}-open` : undefined}
        accessibilityRole="button"
        accessibilityLabel={`${name} ${value}${units}`}
        aria-expanded={isOpen}
        onPress={onPress}
        style={styles.row}
      >
        <CustomText desc={name} h5 semibold textColor={colorSchemes.black} style={styles.name} />
        <CustomText desc={`${value}${units}`} h5 bold textColor={colorSchemes.black} />
        <Icon name={isOpen ? 'chevron-down' : 'chevron-right'} colour={colorSchemes.buttonBlack} />
      </Pressable>
      {isOpen && (
        <View style={styles.details}>
          {category && segments.length > 0 && <CategoryBar {...figure} />}
          {description !== '' && (
            <CustomText desc={description} p2 regular textColor={colorSchemes.greyBlack} style={styles.description} />
          )}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  figure: { borderTopWidth: 1, borderColor: colorSchemes.lightBlack },
  row: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 20 },
  name: { flex: 1 },
  details: { gap: 12, paddingBottom: 18 },
  description: { paddingHorizontal: 20 },
});
