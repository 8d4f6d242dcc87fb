import { settings } from '@/platform/settings';
import { queryValue } from '../addresses';
import { anything, ask, recordOf } from '../ask';
import type { Answer, Shape } from '../ask';
import { EndpointTable } from '../endpoints';
import { isWebPage } from '../failureTexts';
import { recordList } from '../keptRecords';
import { lookedUp } from '../lookedUp';
import type { AppointmentRequest, ClinicAppointment, ClinicService, ClinicSlot } from '../records';

/** Any of the two hundreds is a success here. The clinics' server learns nothing of the phone. */
const atClinic = { withoutTimeZone: true, success: Array.from({ length: 100 }, (_, place) => 200 + place) };

export const getClinicServices = (location: string) =>
  ask(EndpointTable.GETAPPOINTMENTSERVICESBYLOCATION + queryValue(location), recordList<ClinicService>(), atClinic);

/** What doesn't say from when to when can't be booked. */
const slots: Shape<ClinicSlot[]> = (body) =>
  recordList<ClinicSlot>()(body)?.filter((slot) => slot.appointmentSlotStartTime && slot.appointmentSlotEndTime);

/** The free times of a service on a day ("2025-01-15"), by the clinic's clock. */
export const getClinicSlots = (service: string, day: string) =>
  ask(
    `${EndpointTable.GETAPPOINTMENTSLOTS}${queryValue(service)}&appointmentBookableDate=${day}T00:00:00.000+0530`,
    slots,
    atClinic,
  );

/** Sends an appointment. Where the answer got lost, the appointments of that day tell. */
async function send<Body>(
  body: AppointmentRequest,
  shape: Shape<Body>,
  isMade: (appointment: ClinicAppointment) => boolean,
): Promise<Answer<Body | ClinicAppointment>> {
  const answer = await ask(EndpointTable.BOOKAPPOINTMENT, shape, { method: 'POST', body, ...atClinic });
  return lookedUp<Body | ClinicAppointment>(answer, async (timeout) => {
    // Clinics are open while India and Greenwich have the same date.
    const day = body.startDateTime.slice(0, 10);
    const locationUuid = settings.appointmentSearchLocationUuid;
    const { patientUuid } = body;
    const known = await searchAppointments({ patientUuid, startDate: day, endDate: day, locationUuid }, timeout);
    return known.ok ? known.body.find(isMade) : undefined;
  });
}

/** Whatever the clinics' server answers with a success, the appointment is booked. A web page comes from something in between. */
export const bookAppointment = (body: AppointmentRequest): Promise<Answer<ClinicAppointment>> =>
  send(
    body,
    (reply) => (isWebPage(reply) ? undefined : (recordOf<ClinicAppointment>()(reply) ?? {})),
    ({ status, service, startDateTime }) =>
      status === 'Scheduled' && service?.uuid === body.serviceUuid && startDateTime === Date.parse(body.startDateTime),
  );

export const cancelAppointment = (body: AppointmentRequest & { status: 'cancelled'; uuid: string }) =>
  send(body, anything, ({ uuid, status }) => uuid === body.uuid && status === 'Cancelled');

interface AppointmentSearch {
  patientUuid: string;
  /** "YYYY-MM-DD" */
  startDate: string;
  endDate: string;
  locationUuid: string;
}

export const searchAppointments = (body: AppointmentSearch, timeout?: number) =>
  ask(EndpointTable.SEARCHAPPOINTMENTS, recordList<ClinicAppointment>(), {
    method: 'POST',
    body,
    timeout,
    ...atClinic,
  });
