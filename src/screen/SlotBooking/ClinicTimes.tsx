import { addDays } from 'date-fns/addDays';
import { format } from 'date-fns/format';
import { useState } from 'react';
import { LoadFailure } from '@/components/LoadFailure';
import { Waiting } from '@/components/Waiting';
import { useLoaded } from '@/components/useLoaded';
import { useNow } from '@/components/useNow';
import { clinicInstant, clinicTimes, hasClinicClock } from '@/domain/bookings/bookingTimes';
import { useAppNavigation, useRouteParameters } from '@/routes';
import type { ClinicSlot } from '@/services/records';
import { getClinicSlots } from '@/services/requests/clinics';
import { CLINIC_CLOCK } from './clinicClock';
import { SlotPicker } from './SlotPicker';

const MINUTE = 60_000;

const keyOf = (slot: ClinicSlot) => `${slot.appointmentSlotStartTime}-${slot.appointmentSlotEndTime}`;

const dateOf = (day: Date) => format(day, 'yyyy-MM-dd');

/** A day and a free time of a clinic's service. */
export default function ClinicTimes() {
  const navigation = useAppNavigation();
  const { uuid, name } = useRouteParameters('SlotBooking2');
  const now = useNow(MINUTE);
  const days = Array.from({ length: 7 }, (_, place) => addDays(now, place));
  const [chosenDate, setDate] = useState<string>();
  const [pickedKey, setPicked] = useState<string>();
  // A day that has ended meanwhile gives way to today.
  const day = days.find((one) => dateOf(one) === chosenDate) ?? now;
  const date = dateOf(day);
  const { value, failure, reload } = useLoaded(`${uuid}/${date}`, () => getClinicSlots(uuid ?? '', date), {
    onFocus: true,
  });
  const [shownBefore, setShownBefore] = useState(false);
  if (!shownBefore && (value !== undefined || failure !== undefined)) setShownBefore(true);
  const chosen = format(day, 'dd MMM yyyy');
  const isAhead = (slot: ClinicSlot) => clinicInstant(chosen, slot.appointmentSlotStartTime) > now;
  const picked = value?.find((slot) => keyOf(slot) === pickedKey && isAhead(slot));

  const insteadOfTimes = () => {
    if (value !== undefined) return undefined;
    if (failure === undefined) return <Waiting text="Loading available slots..." />;
    return <LoadFailure text="The free times couldn't be loaded." onRetry={reload} />;
  };

  const book = () => {
    if (!picked) return;
    navigation.navigate('SlotCart', {
      appointmentDetails: {
        bookieName: name || 'Doctor',
        serviceName: picked.serviceName,
        serviceUuid: picked.serviceUuid,
        startTime: picked.appointmentSlotStartTime,
        endTime: picked.appointmentSlotEndTime,
        date: chosen,
      },
    });
  };

  return (
    <SlotPicker
      title="Book an appointment for"
      name={name ?? ''}
      mark="red"
      instead={shownBefore ? undefined : <Waiting />}
      days={days.map((one) => ({ key: dateOf(one), label: format(one, 'dd-MM-yyyy') }))}
      day={date}
      onDay={(key) => {
        setDate(key);
        setPicked(undefined);
      }}
      note={hasClinicClock(day) ? undefined : CLINIC_CLOCK}
      times={(value ?? []).map((slot) => ({ key: keyOf(slot), free: isAhead(slot), slot }))}
      labelOf={({ slot }) => clinicTimes(slot.appointmentSlotStartTime, slot.appointmentSlotEndTime, 'h:mm a')}
      insteadOfTimes={insteadOfTimes()}
      picked={picked && pickedKey}
      onPick={setPicked}
      actions={{ label: 'Book appointment', onPress: book, onCancel: () => setPicked(undefined) }}
    />
  );
}
