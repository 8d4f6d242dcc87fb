import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { EmptyState } from '@/components/EmptyState';
import { FormPage } from '@/components/FormPage';
import { SheetPage } from '@/components/SheetPage';
import { Waiting } from '@/components/Waiting';
import { colorSchemes } from '@/components/theme';
import { useConclude } from '@/components/useConclude';
import { usePresentDay } from '@/components/useNow';
import {
  clinicInstant,
  clinicPeriod,
  clinicTimes,
  dayNamed,
  hasClinicClock,
  timeRange,
} from '@/domain/bookings/bookingTimes';
import { dayLabel } from '@/domain/time/timeText';
import { settings } from '@/platform/settings';
import { useAppNavigation, useRouteParameters } from '@/routes';
import type { Routes } from '@/routes';
import { isAnswerLost, tellFailure } from '@/services/ask';
import type { Answer, FailedAnswer } from '@/services/ask';
import { showAlert, showToast } from '@/services/notices';
import type { ChosenAppointment, SessionCartItem } from '@/services/records';
import { bookAppointment } from '@/services/requests/clinics';
import { confirmSession } from '@/services/requests/sessions';
import { store } from '@/store';
import { CLINIC_CLOCK } from './clinicClock';
import { NOT_A_PATIENT } from './notAPatient';
import { SessionCard } from './SessionCard';

const TITLE = 'Booking Details';
const TAKEN = 409;

type Booked = Routes['FeatureSuccess']['appointmentDetails'];

interface Chosen {
  appointmentDetails?: ChosenAppointment;
  session?: { item: SessionCartItem; name: string };
}

/** Shows a chosen time of a clinic or a coach, and books it. */
export default function ConfirmTime() {
  const navigation = useAppNavigation();
  const conclude = useConclude();
  const { appointmentDetails, session } = useRouteParameters('SlotCart') as Chosen;
  const [booking, setBooking] = useState(false);
  const now = usePresentDay();

  /** Where somebody was quicker, there are other times. */
  const chooseAnew = ({ status }: FailedAnswer) => {
    if (status === TAKEN) navigation.goBack();
  };
  const showBooked = (booked: Booked) => navigation.resetTo('FeatureSuccess', { appointmentDetails: booked });
  const tellSuccess = (booked: Booked) =>
    showAlert('Success', 'Your appointment has been booked successfully!', [
      { text: 'OK', onPress: () => navigation.isFocused() && showBooked(booked) },
    ]);

  /** A second appointment would be one too many. */
  const tellDoubt = () =>
    showAlert(
      'Connection lost',
      "We don't know whether your appointment is booked. Please look at your appointments before you book another one.",
      [
        { text: 'Close', role: 'cancel' },
        { text: 'My appointments', onPress: () => navigation.navigate('SlotBookingManagement', {}) },
      ],
    );

  const end = (answer: Answer<unknown>, conclusion: Omit<Parameters<typeof conclude>[1], 'what'>) => {
    if (isAnswerLost(answer)) tellDoubt();
    else conclude(answer, { what: 'appointment', done: 'booked', ...conclusion });
  };

  const bookAtClinic = async (chosen: ChosenAppointment) => {
    const { partnerSystemPrimaryId, partnerClinicId } = store.getState().product.profileDetails;
    if (!partnerSystemPrimaryId) return showToast(NOT_A_PATIENT, 'long');
    const [startDateTime, endDateTime] = clinicPeriod(chosen.date, chosen.startTime, chosen.endTime);
    const answer = await bookAppointment({
      patientUuid: partnerSystemPrimaryId,
      serviceUuid: chosen.serviceUuid,
      startDateTime,
      endDateTime,
      locationUuid: partnerClinicId || settings.defaultClinicLocationUuid,
      appointmentKind: 'WalkIn',
      comments: '',
      sendSms: 'true',
    });
    const booked = answer.ok ? answer.body : {};
    const shown =
      booked.startDateTime === undefined
        ? { bookieName: chosen.bookieName, startTime: startDateTime, endTime: endDateTime }
        : {
            bookieName: booked.location?.name ?? '',
            startTime: booked.startDateTime,
            endTime: booked.endDateTime,
          };
    const refuse = (failed: FailedAnswer) => {
      if (failed.status === undefined) return showToast('An error occurred. Please try again.', 'long');
      showToast('Failed to book appointment. Please try again.', 'long');
      chooseAnew(failed);
    };
    end(answer, { then: () => tellSuccess(shown), elsewhere: () => tellSuccess(shown), otherwise: refuse });
  };

  const bookSession = async ({ item, name }: NonNullable<Chosen['session']>) => {
    const answer = await confirmSession(item);
    const { startTime = item.startTime, endTime = item.endTime } = answer.ok ? answer.body : {};
    const booked = { bookieName: name, startTime, endTime };
    const refuse = (failed: FailedAnswer) => {
      tellFailure(failed);
      chooseAnew(failed);
    };
    end(answer, { then: () => showBooked(booked), elsewhere: () => tellSuccess(booked), otherwise: refuse });
  };

  const confirm = () =>
    showAlert('Confirm Appointment', 'Are you sure you want to book this appointment?', [
      { text: 'Cancel', role: 'cancel' },
      {
        text: 'Proceed',
        onPress: () => {
          setBooking(true);
          const work = session ? bookSession(session) : appointmentDetails && bookAtClinic(appointmentDetails);
          void work?.finally(() => setBooking(false));
        },
      },
    ]);

  if (booking) return <Waiting text="Booking your appointment..." />;
  if (!session && !appointmentDetails) {
    return (
      <SheetPage title={TITLE} onBack={navigation.goBack}>
        <EmptyState text="No time has been chosen." action={{ label: 'Go back', onPress: navigation.goBack }} />
      </SheetPage>
    );
  }
  const heading = 'Appointment for';
  return (
    <FormPage
      title={TITLE}
      onBack={navigation.goBack}
      footer={<Button label="Confirm Appointment" onPress={confirm} />}
    >
      {session && (
        <SessionCard
          Title={heading}
          navName={session.name}
          Time={`${dayLabel(dayNamed(session.item.day), now)}\n${timeRange(session.item.startTime, session.item.endTime, 'h:mm aaa')}`}
        />
      )}
      {appointmentDetails && (
        <>
          <SessionCard
            Title={heading}
            navName={appointmentDetails.bookieName}
            Time={clinicTimes(appointmentDetails.startTime, appointmentDetails.endTime, 'h:mm aaa')}
          />
          {!hasClinicClock(clinicInstant(appointmentDetails.date, appointmentDetails.startTime)) && (
            <CustomText desc={CLINIC_CLOCK} p2 regular textColor={colorSchemes.greyBlack} />
          )}
          <View style={styles.service}>
            <CustomText accessibilityRole="header" desc="Service Details" h5 bold textColor={colorSchemes.black} />
            <CustomText desc={appointmentDetails.serviceName} p1 regular textColor={colorSchemes.greyBlack} />
          </View>
        </>
      )}
    </FormPage>
  );
}

const styles = StyleSheet.create({
  service: { gap: 6, padding: 16, borderRadius: 14, backgroundColor: '#F3F4F6' },
});
