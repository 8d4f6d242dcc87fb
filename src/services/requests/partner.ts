import { path } from '../addresses';
import { ask, recordOf } from '../ask';
import { EndpointTable } from '../endpoints';
import type { PartnerEnquiry } from '../records';

/** What a partner recorded of the people who asked under a mobile number. */
export const getOnboardingKZTData = (mobileNumber: string) =>
  ask(EndpointTable.KZTONBOARDING + path(mobileNumber), recordOf<{ onboardingResponse?: PartnerEnquiry[] | null }>());
