import { StyleSheet, View } from 'react-native';
import { Sunrise } from '@/assets/pictures/sunrise';
import { Button } from '@/components/Button';
import { coachWithRole, healthCoaches } from '@/shared/careTeam/openChat';
import { CustomText } from '@/components/CustomText';
import { colorSchemes } from '@/components/theme';
import { bookingAllowed } from '@/domain/people/contactRules';
import { useAppNavigation } from '@/routes';
import { captureEvent } from '@/services/analytics';
import type { CareTeamMember } from '@/services/records';
import { useAppSelector } from '@/store';
import { Section } from './Section';

/** Guided meditation, and a talk with the counsellor where there is one. */
export function Relaxation({ onBook }: { onBook: (coach: CareTeamMember) => void }) {
  const navigation = useAppNavigation();
  const user = useAppSelector((state) => state.auth.user);
  const isParticipant = useAppSelector((state) => state.product.profileDetails.role?.trim().toLowerCase() === 'user');
  const counsellor = coachWithRole(
    useAppSelector((state) => state.product.healthCoachDetails),
    healthCoaches,
  );
  if (!isParticipant) return null;
  return (
    <Section title="Relax and Unwind">
      <View style={styles.card}>
        <View style={styles.meditation}>
          <Sunrise size={130} />
          <Button
            label={'Guided Meditation\nLibrary'}
            accessibilityLabel="Guided Meditation Library"
            onPress={() => {
              captureEvent('Dashboard_Meditation_Library_clicked', user);
              navigation.navigate('Meditation');
            }}
            style={styles.library}
          />
        </View>
        {counsellor && bookingAllowed(counsellor.communicationTypes) && (
          <View style={styles.counsellor}>
            <CustomText
              desc="Speak to your counsellor in a confidential 1-on-1 session."
              p1
              semibold
              textColor={colorSchemes.black}
              style={styles.words}
            />
            <Button
              label={'Book an\nAppointment'}
              accessibilityLabel="Book an Appointment"
              icon="calendar"
              kind="outlined"
              onPress={() => {
                captureEvent('Dashboard_Meditation_Library_Book_an_Appt_clicked', user);
                onBook(counsellor);
              }}
              style={styles.book}
            />
          </View>
        )}
      </View>
    </Section>
  );
}

const styles = StyleSheet.create({
  card: { gap: 14, padding: 16, borderRadius: 24, backgroundColor: colorSchemes.excerciseGrey2 },
  meditation: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 10 },
  library: { flexGrow: 1, flexBasis: 110, paddingHorizontal: 10 },
  counsellor: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 10 },
  words: { flexGrow: 1, flexBasis: 90 },
  book: { paddingHorizontal: 14 },
});
