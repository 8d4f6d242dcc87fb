import type { ClinicAppointment } from './clinics';

/** A session with a coach, or an appointment in a clinic, as it is listed and shown. */
export interface BookingItem {
  id?: string | number;
  /** 0 and 3 are booked, 1 completed, any other cancelled. */
  status?: number;
  startTime?: string | number;
  endTime?: string | number;
  /** For a participant its part after the first colon names the coach. */
  title?: string;
  /** The participant. */
  userId?: string;
  userName?: string;
  userImage?: string | null;
  /** The coach. */
  bookieName?: string;
  bookieImage?: string | null;
  bookieId?: string;
  day?: string;
  date?: string;
  type?: string;
  /** Missing until the meeting is set up. */
  meetLink?: string | null;
  meetingSummary?: string;

  /** The rest is known of appointments in a clinic alone. */
  uuid?: string;
  patientName?: string;
  patientGender?: string;
  patientAge?: string | number;
  patientIdentifier?: string;
  serviceName?: string;
  serviceId?: string | number;
  serviceUuid?: string;
  speciality?: string;
  locationName?: string;
  locationUuid?: string;
  appointmentNumber?: string | number;
  appointmentKind?: string;
  comments?: string;
  dateCreated?: string | number;
  dateScheduled?: string | number;
  durationMins?: number;
  teleconsultationLink?: string | null;
  /** What the clinics' server sent. */
  originalData?: ClinicAppointment;
}
