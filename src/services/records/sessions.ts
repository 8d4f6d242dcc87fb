import type { ClinicAppointment } from './clinics';
import type { AddToCartRequest } from './plans';

/** Asks for a coach's free slots. */
export interface SlotQuery {
  coachIds: string[];
  /** ISO date-times that bound the search. */
  startDate: string;
  endDate: string;
  participantId: string;
}

/** A time in which a coach works. */
export interface AvailableSlot {
  /** ISO date-times, sent back as they came. */
  startTime: string;
  endTime: string;
  date: string;
  /** Its day as "DD-MM-YYYY", where the phone is. */
  dateString: string;
  /** English weekday name. */
  day: string;
  /** False where somebody else has it. */
  available: boolean;
}

/** A session with a coach as the cart and its confirmation take it. */
export interface SessionCartItem extends AddToCartRequest {
  type: 'feature';
  /** What kind of coach it is. */
  featureType: string;
  startTime: string;
  endTime: string;
  /** "DD-MM-YYYY" */
  day: string;
  date: string;
  bookieID: string;
}

export interface SessionMove {
  slotId: string;
  startTime: string;
  endTime: string;
  /** English weekday name. */
  day: string;
  date: string;
  meetLink: null;
}

export interface SessionSummary {
  slotId: string;
  meetingSummary: string;
}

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
