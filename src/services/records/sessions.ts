/** Asks for a coach's free slots. */
export interface SlotQuery {
  coachIds: string[];
  /** ISO date-times that bound the search. */
  startDate: string;
  endDate: string;
  participantId: string;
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
  /** Missing until the meeting is set up. */
  meetLink?: string | null;
}
