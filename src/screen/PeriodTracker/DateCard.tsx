import { StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { Colors } from '@/shared/cycle/colours';

interface DateCardProps {
  date: Date;
  /** It can't be chosen. */
  closed?: boolean;
  chosen?: boolean;
  marked?: boolean;
}

/** A day to choose, with its number. */
export const DateCard = ({ date, closed = false, chosen = false, marked = false }: DateCardProps) => (
  <View style={[styles.card, closed && styles.closed, marked && styles.marked, chosen && styles.chosen]}>
    <CustomText desc={date.getDate()} p1 semibold textColor={closed ? Colors.shutleGray : Colors.shadeOfCyan} />
  </View>
);

const styles = StyleSheet.create({
  card: {
    width: '86%',
    height: '86%',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    borderWidth: 2,
    borderColor: 'transparent',
    backgroundColor: Colors.white,
  },
  closed: { backgroundColor: Colors.gray200 },
  marked: { borderColor: Colors.shadeOfCyan },
  chosen: { borderColor: Colors.newThemeBlue, backgroundColor: Colors.lavendarMist },
});
