import { queryValue } from '../addresses';
import { anything, ask, recordOf } from '../ask';
import { EndpointTable } from '../endpoints';
import { recordList } from '../keptRecords';
import type { AppointmentRequest, ClinicAppointment, ClinicService, ClinicSlot } from '../records';

/** Any of the two hundreds is a success here. The clinics' server learns nothing of the phone. */
const atClinic = { outside: true, success: Array.from({ length: 100 }, (_, place) => 200 + place) };

export const getClinicServices = (location: string) =>
  ask(EndpointTable.GETAPPOINTMENTSERVICESBYLOCATION + queryValue(location), recordList<ClinicService>(), atClinic);

/** The free times of a service on a day ("2025-01-15"), by the clinic's clock. */
export const getClinicSlots = (service: string, day: string) =>
  ask(
    `${EndpointTable.GETAPPOINTMENTSLOTS}${queryValue(service)}&appointmentBookableDate=${day}T00:00:00.000+0530`,
    recordList<ClinicSlot>(),
    atClinic,
  );

/** Whatever the body of a success holds, the appointment is booked. */
export const bookAppointment = (body: AppointmentRequest) =>
  ask(EndpointTable.BOOKAPPOINTMENT, (reply) => recordOf<ClinicAppointment>()(reply) ?? {}, {
    method: 'POST',
    body,
    ...atClinic,
  });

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
