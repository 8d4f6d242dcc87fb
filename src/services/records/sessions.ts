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
