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
