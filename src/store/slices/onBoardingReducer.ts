import type { QuestionnaireRecord, Step1Record, Step2Record, Step3Record } from '@/domain/records/questionnaire';
import type { PartnerEnquiry } from '@/services/records';
import { fieldReducer } from '../fieldReducer';

/** The questionnaire's answers, the partner's programme and the country. */
export interface OnBoardingState {
  step1Data: Partial<Step1Record>;
  step2Data: Partial<Step2Record>;
  step3Data: Partial<Step3Record>;
  /** All three steps, as they were sent. */
  step3DataMem: Partial<QuestionnaireRecord>;
  programCode: string;
  kztOnbaordingUser: PartnerEnquiry;
  /** Two letters; "US" selects that region's units. */
  userCountry: string;
}

export const initialOnBoarding: OnBoardingState = {
  step1Data: {},
  step2Data: {},
  step3Data: {},
  step3DataMem: {},
  programCode: '',
  kztOnbaordingUser: {},
  userCountry: '',
};

export const onBoardingReducer = fieldReducer(initialOnBoarding, {
  SET_STEP1_DATA: 'step1Data',
  SET_STEP2_DATA: 'step2Data',
  SET_STEP3_DATA: 'step3Data',
  SET_STEP3_DATA_MEM: 'step3DataMem',
  PROGRAMCODE: 'programCode',
  KZT_ONBOARDING_USER_DETAILS: 'kztOnbaordingUser',
  SET_USER_COUNTRY: 'userCountry',
});
