import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { SheetPage } from '@/components/SheetPage';
import { colorSchemes } from '@/components/theme';
import { useBack } from '@/components/useBack';
import { useLoaded } from '@/components/useLoaded';
import { cardTimes } from '@/domain/bookingTimes';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { captureEvent } from '@/services/analytics';
import { getLatestSession } from '@/services/requests/sessions';
import { MeetCard } from '@/shared/sessions/MeetCard';
import { useAppSelector } from '@/store';
import { isCoach } from '@/store/selectors';
import { Waiting } from './SlotPicker';

const instantOf = (time: string | number | undefined) => new Date(time ?? NaN).getTime();

/** Says that a time is booked. Only its button leads on. */
export default function FeatureSuccess() {
  const navigation = useAppNavigation();
  const { appointmentDetails: booked } = useRouteParameters('FeatureSuccess');
  const reader = useAppSelector((state) => state.product.profileDetails.id);
  const asCoach = useAppSelector(isCoach);
  const latest = useLoaded(reader, () => getLatestSession(reader ?? '', asCoach), { onFocus: true });
  useBack(() => undefined);
  useEffect(() => captureEvent('Appt_success_screen_landed'), []);

  // The latest session is another one than that of a clinic.
  const isLatest = instantOf(latest.value?.startTime) === instantOf(booked?.startTime);
  const top = (
    <View style={styles.top}>
      <Icon name="calendar-month-outline" size={56} colour={colorSchemes.white} />
      <CustomText accessibilityRole="header" desc="Booking Confirmed" h3 bold center textColor="#2AC5CC" />
      <CustomText desc="Thank you! Your payment was successful." p1 regular center textColor={colorSchemes.white} />
    </View>
  );
  return (
    <SheetPage top={top}>
      {latest.loading && latest.value === undefined ? (
        <Waiting />
      ) : (
        <ScrollView contentContainerStyle={styles.content}>
          <CustomText desc="Here are your booking details" h5 semibold center textColor={colorSchemes.black} />
          <MeetCard
            navName={booked?.bookieName ?? ''}
            Time={cardTimes(booked ?? {}, 'h.mm aaa')}
            day={booked?.startTime}
            status="booked"
            item={{ ...booked, meetLink: isLatest ? latest.value?.meetLink : undefined }}
          />
          <Button label="Done!" kind="outlined" onPress={() => navigation.resetTo('Life')} style={styles.done} />
        </ScrollView>
      )}
    </SheetPage>
  );
}

const styles = StyleSheet.create({
  top: { alignItems: 'center', gap: 10, paddingHorizontal: 24, paddingBottom: 28 },
  content: { flexGrow: 1, gap: 24, padding: 20, paddingTop: 28 },
  done: { alignSelf: 'center', minWidth: 180, marginTop: 'auto' },
});
