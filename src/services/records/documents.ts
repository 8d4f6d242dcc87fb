export type DocumentKind =
  'LABREPORT' | 'DIETLOG' | 'PROGRAMSPECIFICFILE' | 'MISCELLANEOUS' | 'CGMREPORT' | 'PRESCRIPTION';

/** One document of a participant's health records. */
export interface HealthRecord {
  id?: string;
  fileType?: DocumentKind[];
  /** What the person calls it. */
  fileName?: string;
  /** The address of its file; the ending tells a PDF from a picture. */
  path?: string;
  uploadedAt?: string;
  /** Only then may the participant see it. */
  userAccess?: boolean;
}

/** The record of a document that is sent with its file. */
export interface HealthRecordUpload {
  description: string;
  fileType: DocumentKind[];
  fileName: string;
  participantId: string;
  uploadedByName: string;
  uploadedBy: string;
  uploadedAt: string;
  updatedBy: string;
  updatedAt: string;
  userAccess: boolean;
  fileDate: string;
  accesses: string[];
}

type ReportKind = 'ALL' | 'DIETLOGS' | 'VITALS' | 'LIFESTYLE' | 'PERIODTRACKER';

/** A wish for a report of a period, to be sent by e-mail. */
export interface ReportRequest {
  participantId: string;
  partnerShortCode?: string | null;
  reportOf: ReportKind[];
  startDate: Date | string;
  endDate: Date | string;
  /** The e-mail address that gets the report. */
  toSend: string;
}
