import { useState } from 'react';
import { useConclude } from '@/components/useConclude';
import { isAtClinic } from '@/domain/bookings/bookingItems';
import { settings } from '@/platform/settings';
import { useAppNavigation } from '@/routes';
import type { Answer } from '@/services/ask';
import { showAlert, showToast } from '@/services/notices';
import type { BookingItem } from '@/services/records';
import { cancelAppointment } from '@/services/requests/clinics';
import { cancelSession } from '@/services/requests/sessions';
import { store } from '@/store';
import { MOVED, unlessMoved } from './unlessMoved';

const FAILED = 'An error occurred. Please try again.';

const iso = (time: string | number | undefined) => new Date(time ?? NaN).toISOString();

/** Takes an appointment back at the clinic where it was made. */
async function cancelAtClinic(item: BookingItem) {
  const { originalData: kept, patientName, uuid, id } = item;
  const own = store.getState().product.profileDetails.patientUuid;
  const serviceUuid = kept?.service?.uuid || item.serviceUuid;
  return cancelAppointment({
    patientUuid: (patientName ? kept?.patient?.uuid : own) ?? '',
    ...(serviceUuid && { serviceUuid }),
    startDateTime: iso(item.startTime),
    endDateTime: iso(item.endTime),
    locationUuid: item.locationUuid || kept?.location?.uuid || settings.appointmentSearchLocationUuid,
    appointmentKind: item.appointmentKind || 'Scheduled',
    comments: item.comments || '',
    sendSms: 'true',
    status: 'cancelled',
    uuid: uuid || String(id ?? ''),
  });
}

/** Asks whether a booking is to be cancelled, and does it. */
export function useCancelling(item: BookingItem) {
  const navigation = useAppNavigation();
  const conclude = useConclude();
  const [cancelling, setCancelling] = useState(false);

  const cancel = async () => {
    setCancelling(true);
    const answer = await (
      isAtClinic(item)
        ? cancelAtClinic(item)
        : unlessMoved(item, (side) =>
            cancelSession({ slotId: String(item.id ?? ''), reason: 'Customer requested cancellation' }, side),
          )
    ).catch((): Answer<unknown> => ({ ok: false, reason: FAILED, unsent: true }));
    setCancelling(false);
    const tellSuccess = () =>
      showAlert('Success', 'Your appointment has been cancelled successfully!', [
        { text: 'Close', onPress: () => navigation.isFocused() && navigation.goBack() },
      ]);
    conclude(answer, {
      what: 'appointment',
      done: 'cancelled',
      then: tellSuccess,
      elsewhere: tellSuccess,
      otherwise: ({ status, reason }) => {
        const failed = status === undefined ? FAILED : 'Failed to cancel appointment. Please try again.';
        showToast(reason === MOVED ? MOVED : failed, 'long');
      },
    });
  };

  const ask = () =>
    showAlert('Cancel Appointment', 'Are you sure you want to cancel this appointment?', [
      { text: 'No', role: 'cancel' },
      { text: 'Yes, Cancel', role: 'destructive', onPress: () => void cancel() },
    ]);
  return { cancelling, ask };
}
