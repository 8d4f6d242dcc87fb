import { StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { cardShadow, colorSchemes } from '@/components/theme';

interface SessionCardProps {
  Title: string;
  navName: string;
  Time: string;
  Amount?: string;
}

/** What is about to be booked. */
export const SessionCard = ({ Title, navName, Time, Amount }: SessionCardProps) => (
  <View style={styles.card}>
    <Icon name="calendar" size={28} colour={colorSchemes.appThemeblue} />
    <View style={styles.facts}>
      <View style={styles.words}>
        <CustomText desc={Title} h5 bold textColor={colorSchemes.black} />
        <CustomText desc={navName} p2 regular numberOfLines={3} textColor={colorSchemes.greyBlack} />
      </View>
      <View style={styles.times}>
        <CustomText desc={Time} p3 bold textColor={colorSchemes.greyBlack} style={styles.toEnd} />
        {Amount !== undefined && <CustomText desc={Amount} h5 bold textColor={colorSchemes.black} />}
      </View>
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 14,
    borderRadius: 18,
    backgroundColor: colorSchemes.white,
    ...cardShadow,
  },
  // On a narrow phone the time stands below the name.
  facts: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 10 },
  words: { flexGrow: 1, flexBasis: 110, gap: 4 },
  times: { alignItems: 'flex-end', gap: 4 },
  toEnd: { textAlign: 'right' },
});
