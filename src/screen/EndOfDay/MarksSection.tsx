import { Pressable, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { colorSchemes } from '@/components/theme';
import { clockText } from '@/domain/time/clocks';
import { statusOf } from '@/domain/day/dayMarks';
import type { DayMark, MarkedItem, MarkStatus } from '@/domain/day/dayMarks';

const controls = [
  { status: 'Taken', icon: 'check', colour: '#17aa71', says: 'done' },
  { status: 'Ignored', icon: 'close', colour: '#d64550', says: 'not done' },
] as const;

interface MarksSectionProps {
  items: readonly MarkedItem[];
  marks: readonly DayMark[];
  onMark: (item: MarkedItem, status: MarkStatus) => void;
}

/** One row for each dose or self-test of the day, with a tick and a cross. */
export function MarksSection({ items, marks, onMark }: MarksSectionProps) {
  return items.map((item, place) => {
    const marked = statusOf(marks, item);
    return (
      <View key={`${item.title}${item.time}${place}`} style={styles.row}>
        <View style={styles.words}>
          <CustomText desc={item.title} h5 semibold textColor={colorSchemes.black} />
          <CustomText desc={clockText(item.time, ' ')} p2 regular textColor={colorSchemes.greyBlack} />
        </View>
        {controls.map(({ status, icon, colour, says }) => {
          const chosen = marked === status;
          return (
            <Pressable
              key={status}
              accessibilityRole="radio"
              accessibilityLabel={`${item.title}, ${clockText(item.time, ' ')}: ${says}`}
              aria-checked={chosen}
              onPress={() => onMark(item, status)}
              style={[
                styles.control,
                { borderColor: colour },
                chosen && { backgroundColor: colour },
                marked && !chosen && styles.faded,
              ]}
            >
              <Icon name={icon} size={24} colour={chosen ? colorSchemes.white : colour} />
            </Pressable>
          );
        })}
      </View>
    );
  });
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 56 },
  words: { flex: 1 },
  control: {
    width: 44,
    height: 44,
    borderRadius: 22,
    borderWidth: 1.5,
    alignItems: 'center',
    justifyContent: 'center',
  },
  faded: { opacity: 0.4 },
});
