import { useEffect } from 'react';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { Spinner } from '@/components/Spinner';
import { colorSchemes } from '@/components/theme';
import { useLoaded } from '@/components/useLoaded';
import { cardTimes } from '@/domain/bookings/bookingTimes';
import { instantOf } from '@/domain/time/dateWindows';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { captureEvent } from '@/services/analytics';
import { getLatestSession } from '@/services/requests/sessions';
import { MeetCard } from '@/shared/sessions/MeetCard';
import { SuccessPage } from '@/shared/shop/SuccessPage';
import { useAppSelector } from '@/store';
import { isCoach } from '@/store/selectors';

/** Says that a time is booked. Only its button leads on. */
export default function TimeBooked() {
  const navigation = useAppNavigation();
  const { appointmentDetails: booked } = useRouteParameters('FeatureSuccess');
  const reader = useAppSelector((state) => state.product.profileDetails.id);
  const asCoach = useAppSelector(isCoach);
  const latest = useLoaded(reader, () => getLatestSession(reader ?? '', asCoach), { onFocus: true });
  useEffect(() => captureEvent('Appt_success_screen_landed'), []);

  // The latest session is another one than that of a clinic.
  const isLatest = instantOf(latest.value?.startTime) === instantOf(booked?.startTime);
  return (
    <SuccessPage
      picture={<Icon name="calendar-month-outline" size={56} colour={colorSchemes.white} />}
      title="Booking Confirmed"
      titleColour={colorSchemes.lightTealTwo}
      text="Thank you!"
      button={{ label: 'Done!', kind: 'outlined', onPress: () => navigation.resetTo('Life') }}
    >
      {latest.loading && latest.value === undefined ? (
        <Spinner />
      ) : (
        <>
          <CustomText desc="Here are your booking details" h5 semibold center textColor={colorSchemes.black} />
          <MeetCard
            navName={booked?.bookieName ?? ''}
            Time={cardTimes(booked ?? {}, 'h.mm aaa')}
            day={booked?.startTime}
            status="booked"
            item={{ ...booked, meetLink: isLatest ? latest.value?.meetLink : undefined }}
          />
        </>
      )}
    </SuccessPage>
  );
}
