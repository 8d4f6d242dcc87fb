import { Pressable, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { LoadFailure } from '@/components/LoadFailure';
import { cardShadow, colorSchemes } from '@/components/theme';
import type { Loaded } from '@/components/useLoaded';
import { sessionName } from '@/domain/bookings/bookingItems';
import { cardTimes } from '@/domain/bookings/bookingTimes';
import { checkNavigator, checkUser } from '@/domain/people/roles';
import type { BookingItem } from '@/services/records';
import { captureEvent } from '@/services/analytics';
import { MeetCardNew } from '@/shared/sessions/MeetCard';
import { useAppNavigation } from '@/routes';

const SHOWN = 2;

interface UpcomingSessionsProps {
  sessions: BookingItem[];
  load: Pick<Loaded<unknown>, 'failure' | 'reload'>;
  role: string | null | undefined;
  eventPrefix: string;
}

/** The next two booked sessions, and the way to all of them. */
export function UpcomingSessions({ sessions, load: { failure, reload }, role, eventPrefix }: UpcomingSessionsProps) {
  const navigation = useAppNavigation();
  if (sessions.length === 0 && failure === undefined) return null;

  const open = (item: BookingItem) => {
    captureEvent(`${eventPrefix}_Upcoming_Appt_Card_clicked`);
    const name = checkNavigator(role) ? item.userName : checkUser(role) ? item.bookieName : '';
    navigation.navigate('SlotDetail', { name: name ?? '', item });
  };

  return (
    <View style={styles.section}>
      <CustomText accessibilityRole="header" desc="Upcoming" h4 bold textColor={colorSchemes.blackTwo} />
      {failure !== undefined && <LoadFailure small text="Your appointments couldn't be loaded." onRetry={reload} />}
      {sessions.slice(0, SHOWN).map((item, place) => (
        <Pressable key={item.id ?? place} accessible={false} onPress={() => open(item)} style={styles.card}>
          <MeetCardNew
            navName={sessionName(item, role)}
            Time={cardTimes(item)}
            day={item.startTime}
            status="Booked"
            item={item}
          />
        </Pressable>
      ))}
      {sessions.length > SHOWN && (
        <Button label="See More" kind="link" onPress={() => navigation.navigate('SlotBookingManagement', {})} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 12, paddingHorizontal: 20, paddingTop: 12 },
  card: { padding: 16, borderRadius: 18, backgroundColor: colorSchemes.white, ...cardShadow },
});
