import { Pressable, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { cardShadow, colorSchemes } from '@/components/theme';
import { calculateAge, getFullName } from '@/domain/day/healthFigures';
import type { PartnerEnquiry } from '@/services/records';

function Fact({ label, value, wide }: { label: string; value?: string | null; wide?: boolean }) {
  return (
    <View style={[styles.fact, wide && styles.wide]}>
      <CustomText desc={label} p3 semibold textColor={colorSchemes.brownishGrey} />
      <CustomText desc={value ?? ''} p1 semibold textColor={colorSchemes.blackTwo} />
    </View>
  );
}

interface EnquiryCardProps {
  enquiry: PartnerEnquiry;
  chosen: boolean;
  onChoose: () => void;
}

/** One person whom the partner recorded under the number. */
export function EnquiryCard({ enquiry, chosen, onChoose }: EnquiryCardProps) {
  const name = getFullName(enquiry.Firstname ?? '', enquiry.MiddleName ?? '', enquiry.Lastname ?? '');
  const birth = enquiry.DateOfBirth ?? '';
  const age = calculateAge(birth);
  return (
    <Pressable
      accessibilityRole="radio"
      accessibilityLabel={name}
      aria-checked={chosen}
      onPress={onChoose}
      style={[styles.card, chosen && styles.chosen]}
    >
      <View style={styles.row}>
        <Fact label="FULL NAME" value={name} />
        <Icon
          name={chosen ? 'radiobox-marked' : 'radiobox-blank'}
          size={28}
          colour={chosen ? colorSchemes.appThemeblue : colorSchemes.buttonBlack}
        />
      </View>
      <View style={styles.row}>
        <Fact label="ENQUIRY ID" value={enquiry.EnquiryID} />
        <Fact label="PHONE NUMBER " value={enquiry.MobileNo} />
      </View>
      <View style={styles.row}>
        <Fact label="EMAIL ID" value={enquiry.EmailID} />
      </View>
      <View style={styles.row}>
        <Fact label="AGE" value={Number.isNaN(age) ? '' : `${age} Years`} />
        <Fact label="GENDER" value={enquiry.Gender} />
        <Fact label="DATE OF BIRTH" value={birth} wide />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: 14,
    padding: 18,
    borderRadius: 18,
    borderWidth: 2,
    borderColor: colorSchemes.white,
    backgroundColor: colorSchemes.white,
    ...cardShadow,
  },
  chosen: { borderColor: colorSchemes.appThemeblue },
  row: { flexDirection: 'row', gap: 12 },
  fact: { flexGrow: 1, flexShrink: 1, flexBasis: 0, gap: 2 },
  // A date stays on one line.
  wide: { flexGrow: 1.5 },
});
