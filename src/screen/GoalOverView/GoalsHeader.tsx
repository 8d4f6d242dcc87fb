import { Pressable, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { PeriodLetters } from '@/components/pickers/PeriodLetters';
import { ScreenHeader } from '@/components/ScreenHeader';
import { colorSchemes } from '@/components/theme';
import type { Period } from '@/domain/readings/chartAxes';
import { periodText } from '@/domain/readings/periodChoice';
import { ParticipantName } from '@/shared/participant/ParticipantName';

const periods = [
  { name: 'DAILY', letter: 'D', title: 'Day' },
  { name: 'WEEKLY', letter: 'W', title: 'Week' },
  { name: 'MONTHLY', letter: 'M', title: 'Month' },
  { name: 'YEARLY', letter: 'Y', title: 'Year' },
] as const satisfies readonly { name: Period; letter: string; title: string }[];

interface HeaderProps {
  period: Period;
  date: Date;
  /** The periods that can be chosen. */
  offered: readonly Period[];
  onPeriod: (period: Period) => void;
  onDate: () => void;
  onBack: () => void;
}

/** The page's title, and which period it shows. */
export function GoalsHeader({ period, date, offered, onPeriod, onDate, onBack }: HeaderProps) {
  const title = periods.find(({ name }) => name === period)?.title ?? '';
  return (
    <View>
      <ScreenHeader title="Your Goal Overview" below={<ParticipantName />} onBack={onBack} />
      <View style={styles.choice}>
        <View style={styles.dates}>
          <CustomText
            desc={`${title} Selected`}
            p1
            semibold
            numberOfLines={1}
            adjustfont
            textColor={colorSchemes.white}
          />
          <Pressable accessibilityRole="button" onPress={onDate} style={styles.date}>
            <CustomText
              desc={periodText(period, date)}
              p1
              bold
              numberOfLines={2}
              textColor={colorSchemes.white}
              style={styles.text}
            />
            <Icon name="pencil-outline" size={18} colour={colorSchemes.white} />
          </Pressable>
        </View>
        {offered.length > 0 && (
          <PeriodLetters
            periods={periods.filter(({ name }) => offered.includes(name))}
            chosen={period}
            onChoose={onPeriod}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  choice: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    paddingBottom: 16,
  },
  dates: { flexGrow: 1, flexBasis: 90 },
  date: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44 },
  text: { flexShrink: 1 },
});
