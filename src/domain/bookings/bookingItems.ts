import type { BookingItem } from '../records/bookings';
import type { ClinicAppointment } from '../records/clinics';
import { checkNavigator, checkUser } from '../people/roles';

type Role = string | null | undefined;

const statuses: Partial<Record<string, number>> = { Scheduled: 0, Completed: 1, Cancelled: 2 };

/** An appointment of a clinic in the form that coaches' sessions have. */
export function transformAppointmentData(record: ClinicAppointment): BookingItem {
  const { service, patient, location, uuid } = record;
  const patientName = patient?.name || '';
  return {
    id: uuid,
    uuid,
    startTime: record.startDateTime,
    endTime: record.endDateTime,
    status: statuses[record.status ?? ''] ?? 0,
    title: service?.name || 'Appointment',
    userName: patientName,
    bookieName: patientName,
    patientName,
    patientGender: patient?.gender || '',
    patientAge: patient?.age || '',
    patientIdentifier: patient?.identifier || '',
    serviceName: service?.name || '',
    serviceId: service?.appointmentServiceId || '',
    speciality: service?.speciality?.name || '',
    locationName: location?.name || service?.location?.name || '',
    locationUuid: location?.uuid || service?.location?.uuid || '',
    appointmentNumber: record.appointmentNumber,
    appointmentKind: record.appointmentKind,
    comments: record.comments || '',
    dateCreated: record.dateCreated,
    dateScheduled: record.dateAppointmentScheduled,
    durationMins: service?.durationMins || 0,
    teleconsultationLink: record.teleconsultationLink || null,
    originalData: record,
  };
}

/** Whether it is an appointment in a clinic; all others are sessions with a coach. */
export const isAtClinic = ({ originalData }: BookingItem) => originalData !== undefined;

type BookingStatus = 'Booked' | 'Completed' | 'Cancelled';

export function statusText(status: number | undefined): BookingStatus {
  if (status === 0 || status === 3) return 'Booked';
  return status === 1 ? 'Completed' : 'Cancelled';
}

/** The part of a title behind its first colon. */
export const titleLine = (title: string | undefined) => (title ?? '').split(':').slice(1).join('').trim();

/** Whom a session is with, as lists name it: a coach reads the participant's name, a participant the coach's. */
export function sessionName({ title, userName, bookieName }: BookingItem, role: Role): string {
  if (checkNavigator(role)) return title?.trim() || userName || '';
  if (!checkUser(role)) return '';
  return title ? titleLine(title) : (bookieName ?? '');
}

/** Whom, or at a clinic what, a booking is with, seen by one of its two sides. */
export function otherSide(item: BookingItem, role: Role): { name: string; picture?: string | null } {
  if (checkUser(role)) {
    if (isAtClinic(item)) return { name: item.serviceName || item.title || '' };
    return { name: item.bookieName ?? '', picture: item.bookieImage };
  }
  return checkNavigator(role) ? { name: item.userName ?? '', picture: item.userImage } : { name: '' };
}

/** Each letter can be read in one way only, so that no text takes long. */
const meeting =
  /^(https?:\/\/)?(?:(?:[a-z\d](?:[a-z\d-]*[a-z\d])?\.)+[a-z]{2,}|\d{1,3}(?:\.\d{1,3}){3})(?::\d+)?(?:\/[-a-z\d%_.~+]*)*(?:\?[;&a-z\d%_.~+=-]*)?(?:#[-a-z\d_]*)?$/i;

/** The web address of a meeting, which may be written without its beginning; nothing for other texts. */
export function meetingAddress(link: string | null | undefined): string | undefined {
  const text = link?.trim() ?? '';
  const found = meeting.exec(text);
  return found ? `${found[1] ? '' : 'https://'}${text}` : undefined;
}
