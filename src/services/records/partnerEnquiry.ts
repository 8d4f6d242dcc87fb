/** What a partner firm recorded when a person asked about its programme. */
export interface PartnerEnquiry {
  EnquiryID?: string;
  Firstname?: string | null;
  MiddleName?: string | null;
  Lastname?: string | null;
  MobileNo?: string | null;
  EmailID?: string | null;
  DateOfBirth?: string | null;
  Gender?: string | null;
  ProgramCode?: string | null;
  ClinicID?: string;
  ClinicName?: string;
  /** The partner's member of staff who looks after the person. */
  TavoFitHealthCoordinatorId?: string;
  programName?: string | null;
}
