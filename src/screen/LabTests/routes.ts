import { pagesOf, type Catalogue } from '@/routes';
import type { LabBooking } from '@/services/records';

declare module '@/routes' {
  interface Routes {
    PersonalDetail: undefined;
    AssessmentPreference: undefined;
    AssessmentAddress: undefined;
    /** A new booking brings its address, one that moves its order and its present time. */
    AssessmentSlot: { reschedule: boolean; startTime: string; endTime: string; addressId?: string; orderId?: string };
    /** Without a booking at hand the latest one is shown. */
    AssessmentOrder: { bookingPresent: boolean; orderDetail?: LabBooking };
  }
}

const page = pagesOf(() => import('./pages'));

export const labTestRoutes: Catalogue = {
  PersonalDetail: page('PersonalDetail'),
  AssessmentPreference: page('AssessmentPreference'),
  AssessmentAddress: page('AssessmentAddress'),
  AssessmentSlot: page('AssessmentSlot'),
  AssessmentOrder: page('AssessmentOrder'),
};
