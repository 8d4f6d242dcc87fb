import { pagesOf, type Catalogue } from '@/routes';
import type { BookingItem, ChosenAppointment, ClinicService, SessionCartItem } from '@/services/records';

declare module '@/routes' {
  interface Routes {
    SlotBooking: { name?: string; profilepic?: string; receiverId?: string; type: string };
    UpdateSlot: {
      item: BookingItem;
      name?: string;
      profilepic?: string | null;
      /** The coach; an appointment in a clinic has none. */
      receiverId?: string;
      slotId?: string | number;
      selectedDay?: string;
      selectedDate?: string;
      startTime?: string | number;
      endTime?: string | number;
      type?: string;
    };
    SlotDetail: { item: BookingItem; name: string; profilepic?: string | null };
    CancelSlot: { item: BookingItem; slotId?: string | number };
    SlotBookingManagement: object | undefined;
    AppointmentService: undefined;
    SlotBooking2: ClinicService;
    /** Either a clinic's time or one of a coach, whose name goes along. */
    SlotCart: { appointmentDetails: ChosenAppointment } | { session: { item: SessionCartItem; name: string } };
    FeatureSuccess: {
      appointmentDetails: { bookieName: string; startTime?: string | number; endTime?: string | number };
    };
  }
}

const page = pagesOf(() => import('./pages'));

export const slotBookingRoutes: Catalogue = {
  SlotBooking: page('SlotBooking'),
  UpdateSlot: page('UpdateSlot'),
  SlotDetail: page('SlotDetail'),
  CancelSlot: page('CancelSlot'),
  SlotBookingManagement: page('SlotBookingManagement'),
  AppointmentService: page('AppointmentService'),
  SlotBooking2: page('SlotBooking2'),
  SlotCart: page('SlotCart'),
  FeatureSuccess: page('FeatureSuccess'),
};
