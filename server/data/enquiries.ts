import type { PartnerEnquiry } from '@/services/records';

const enquiry = (
  EnquiryID: string,
  Firstname: string,
  DateOfBirth: string,
  Gender: string,
  ProgramCode: string,
  programName: string,
  MobileNo = '9100000403',
): PartnerEnquiry => ({
  EnquiryID,
  Firstname,
  MiddleName: '',
  Lastname: 'Nair',
  MobileNo,
  EmailID: `${Firstname.toLowerCase()}@tavo.example`,
  DateOfBirth,
  Gender,
  ProgramCode,
  programName,
});

/** What people have asked a partner; a family may have done so under one number. */
export const enquiries = [
  enquiry('ENQ-1001', 'Charu', '1978-03-14', 'Female', 'KZT-DIABETES', 'Diabetes care'),
  enquiry('ENQ-1002', 'Mohan', '1974-11-02', 'Male', 'KZT-WEIGHT', 'Weight care'),
  // Nobody has signed in with this number yet.
  enquiry('ENQ-1003', 'Latha', '1981-07-23', 'Female', 'KZT-DIABETES', 'Diabetes care', '9100000444'),
];
