/** One document of a participant's health records. */
export interface HealthDocument {
  id?: string;
  fileType?: string;
  [detail: string]: unknown;
}

export type ReportKind = 'ALL' | 'DIETLOGS' | 'VITALS' | 'LIFESTYLE' | 'PERIODTRACKER';

/** A wish for a report of a period, to be sent by e-mail. */
export interface ReportWish {
  participantId: string;
  partnerShortCode?: string | null;
  reportOf: ReportKind[];
  startDate: Date | string;
  endDate: Date | string;
  /** The e-mail address that gets the report. */
  toSend: string;
}
