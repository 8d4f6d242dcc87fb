/*
 * Shows one participant as a card with picture, name, contact and programme. With a press handler
 * the whole card is a button that is read out as one label; without it the card is disabled and
 * carries neither role nor label. Missing details are left out instead of leaving gaps.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { cardShadow, colorSchemes } from '@/components/theme';
import { Thumbnail } from '@/components/Thumbnail';
import { fullName, initials } from '@/domain/people/names';
import type { CoachPatient } from '@/services/records';

interface PatientCardProps {
  patient: CoachPatient;
  /** Without it the card is for reading only. */
  onPress?: () => void;
}

/** A participant in a coach's lists: who it is, how to reach them, and on which programme. */
export function PatientCard({ patient, onPress }: PatientCardProps) {
  const { email = '', age, mobile, programName, profilePictureURL } = patient;
  const name = fullName(patient);
  // An email with age 54 gives the email, " | " and "54 yrs"; if one is missing, the separator
  // goes too. The age is tested for undefined and null, not for truth, so a baby's 0 still reads
  // "0 yrs".
  const mailAndAge = [email, age === undefined || age === null ? '' : `${age} yrs`].filter(Boolean).join(' | ');
  // Boolean() around the mobile number and programme matters: a bare 0 left over by && would be
  // drawn as text outside a text element, which React Native rejects.
  return (
    <Pressable
      accessibilityRole={onPress ? 'button' : undefined}
      accessibilityLabel={onPress ? [name, mailAndAge, mobile, programName].filter(Boolean).join(', ') : undefined}
      disabled={!onPress}
      onPress={onPress}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <Thumbnail source={profilePictureURL} initials={initials(patient.firstName, patient.lastName)} size={60} />
      <View style={styles.words}>
        <CustomText desc={name} h5 bold textColor={colorSchemes.blackTwo} />
        <CustomText desc={mailAndAge} p2 regular textColor={colorSchemes.greyBlack} />
        {Boolean(mobile) && <CustomText desc={String(mobile)} p2 regular textColor={colorSchemes.greyBlack} />}
        {Boolean(programName) && <CustomText desc={programName ?? ''} p2 semibold textColor={colorSchemes.qvBlue} />}
      </View>
    </Pressable>
  );
}

/**
 * The words take the width the picture leaves, so a long name or email wraps beside it instead of
 * pushing past the card's edge.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    padding: 14,
    borderRadius: 18,
    backgroundColor: colorSchemes.white,
    ...cardShadow,
  },
  pressed: { backgroundColor: colorSchemes.iceBlue },
  words: { flex: 1, gap: 2 },
});
