import { settings } from '@/platform/settings';
import { queryValue } from '../addresses';
import { anything, ask, isAnswerLost, recordOf } from '../ask';
import type { Answer } from '../ask';
import { EndpointTable } from '../endpoints';
import { recordList } from '../keptRecords';
import type { AppointmentRequest, ClinicAppointment, ClinicService, ClinicSlot } from '../records';

/** Any of the two hundreds is a success here. The clinics' server learns nothing of the phone. */
const atClinic = { withoutTimeZone: true, success: Array.from({ length: 100 }, (_, place) => 200 + place) };

export const getClinicServices = (location: string) =>
  ask(EndpointTable.GETAPPOINTMENTSERVICESBYLOCATION + queryValue(location), recordList<ClinicService>(), atClinic);

/** The free times of a service on a day ("2025-01-15"), by the clinic's clock. */
export const getClinicSlots = (service: string, day: string) =>
  ask(
    `${EndpointTable.GETAPPOINTMENTSLOTS}${queryValue(service)}&appointmentBookableDate=${day}T00:00:00.000+0530`,
    recordList<ClinicSlot>(),
    atClinic,
  );

/**
 * Whatever the body of a success holds, the appointment is booked. Where the answer got lost, the
 * appointments of that day tell.
 */
export async function bookAppointment(body: AppointmentRequest): Promise<Answer<ClinicAppointment>> {
  const shape = (reply: unknown) => recordOf<ClinicAppointment>()(reply) ?? {};
  const answer = await ask(EndpointTable.BOOKAPPOINTMENT, shape, { method: 'POST', body, ...atClinic });
  if (!isAnswerLost(answer)) return answer;
  const { patientUuid, serviceUuid, startDateTime } = body;
  // Clinics are open while India and Greenwich have the same date.
  const day = startDateTime.slice(0, 10);
  const locationUuid = settings.appointmentSearchLocationUuid;
  const booked = await searchAppointments({ patientUuid, startDate: day, endDate: day, locationUuid });
  const made =
    booked.ok &&
    booked.body.find(
      ({ status, service, startDateTime: start }) =>
        status === 'Scheduled' && service?.uuid === serviceUuid && start === Date.parse(startDateTime),
    );
  return made ? { ok: true, status: booked.status ?? 200, body: made } : answer;
}

export const cancelAppointment = (body: AppointmentRequest & { status: 'cancelled'; uuid: string }) =>
  ask(EndpointTable.BOOKAPPOINTMENT, anything, { method: 'POST', body, ...atClinic });

interface AppointmentSearch {
  patientUuid: string;
  /** "YYYY-MM-DD" */
  startDate: string;
  endDate: string;
  locationUuid: string;
}

export const searchAppointments = (body: AppointmentSearch) =>
  ask(EndpointTable.SEARCHAPPOINTMENTS, recordList<ClinicAppointment>(), { method: 'POST', body, ...atClinic });
