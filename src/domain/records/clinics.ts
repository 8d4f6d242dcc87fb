/** A place or a kind of work of the clinics' server. */
interface Named {
  name?: string | null;
  uuid?: string | null;
}

/** What one can come to a clinic for. */
export interface ClinicService extends Named {
  appointmentServiceId?: string | number | null;
  durationMins?: number | null;
  speciality?: Named | null;
  location?: Named | null;
}

/** A free time of a service, by the clinic's own clock: "HH:mm". */
export interface ClinicSlot {
  serviceUuid: string;
  serviceName: string;
  serviceDurationMins?: number;
  appointmentSlotStartTime: string;
  appointmentSlotEndTime: string;
}

/** Books an appointment; with a status and a uuid it cancels one. */
export interface AppointmentRequest {
  patientUuid: string;
  serviceUuid?: string;
  /** UTC, to the millisecond. */
  startDateTime: string;
  endDateTime: string;
  locationUuid: string;
  appointmentKind: string;
  comments: string;
  sendSms: 'true';
  status?: 'cancelled';
  uuid?: string;
}

/** The chosen time of a clinic, on its way to the booking. */
export interface ChosenAppointment {
  bookieName: string;
  serviceName: string;
  serviceUuid: string;
  /** "HH:mm" */
  startTime: string;
  endTime: string;
  /** "15 Jan 2025" */
  date: string;
}

/** An appointment as the clinics' server keeps it. Any field may be missing. */
export interface ClinicAppointment {
  uuid?: string;
  appointmentNumber?: string | number;
  /** "Scheduled", "Completed", "Cancelled" or another word. */
  status?: string | null;
  /** Milliseconds since 1970. */
  startDateTime?: number;
  endDateTime?: number;
  dateAppointmentScheduled?: number;
  dateCreated?: number;
  appointmentKind?: string;
  comments?: string | null;
  teleconsultationLink?: string | null;
  service?: ClinicService | null;
  location?: Named | null;
  patient?: (Named & { gender?: string | null; age?: number | null; identifier?: string | null }) | null;
}
